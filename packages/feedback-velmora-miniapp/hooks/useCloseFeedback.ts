import {
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native';

type Navigation = NavigationProp<ParamListBase>;

const OWN_ROUTES = ['Feedback', 'FeedbackDialogScreen', 'SurveySaysDialog'];

const findMainStack = (navigation?: Navigation): Navigation | undefined =>
  !navigation || navigation.getState().routeNames.includes('Feedback')
    ? navigation
    : findMainStack(navigation.getParent());

/** Closes a survey together with the dialog that led to it. A survey that a card opened has none beneath it. */
export function useCloseFeedback() {
  const navigation = useNavigation<Navigation>();

  return () => {
    const mainStack = findMainStack(navigation);
    const routes = mainStack?.getState().routes ?? [];
    const count = routes.length - 1 - routes.findLastIndex(({ name }) => !OWN_ROUTES.includes(name));
    if (count > 0) mainStack?.dispatch(StackActions.pop(count));
  };
}
