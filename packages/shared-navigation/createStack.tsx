import type { ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentProps, ComponentType } from 'react';
import { Platform } from 'react-native';
import { InertWhenCovered } from './InertWhenCovered';

type NavigatorProps = ComponentProps<ReturnType<typeof createStackNavigator<ParamListBase>>['Navigator']>;

/** Given a stack's router, gives the operations that take the place of its own. */
export type StackRouterOverride = NonNullable<NavigatorProps['UNSTABLE_router']>;

const returnToOpenRoute: StackRouterOverride = original => ({
  getStateForAction(state, action, options) {
    const popping =
      action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action;
    return original.getStateForAction(state, popping, options);
  },
});

type ScreenLayout = NavigatorProps['screenLayout'];

const withInertCards =
  (layout: ScreenLayout): ScreenLayout =>
  props => (
    <>
      {layout ? layout(props) : props.children}
      {Platform.OS === 'web' && <InertWhenCovered routeKey={props.route.key} />}
    </>
  );

/** Our stack navigator: navigating to a route that is open goes back to it instead of opening a second copy. */
export function createStack<Routes extends ParamListBase>(override?: StackRouterOverride) {
  const Stack = createStackNavigator<Routes>();
  const Inner = Stack.Navigator as ComponentType<NavigatorProps>;
  const router: StackRouterOverride = original => {
    const ours = { ...original, ...returnToOpenRoute(original) };
    return { ...ours, ...override?.(ours) };
  };
  const Navigator = (props: NavigatorProps) => (
    <Inner UNSTABLE_router={router} {...props} screenLayout={withInertCards(props.screenLayout)} />
  );
  return { ...Stack, Navigator: Navigator as typeof Stack.Navigator };
}
