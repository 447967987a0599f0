import { StackActions, useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { dispatch as dispatchNavigation } from '@velmora/shared-navigation';
import { ExceptionErrorMessage } from '../components/ExceptionErrorMessage';
import { ScreenName } from '../constants';
import { setNetworkErrorFlag } from '../state/actions';
import { getDepartment } from '../state/selectors';
import { useTexts } from '../texts';

/** Over whichever screen is on top when a request fails. Closing it leads back to the departments. */
export function NetworkErrorToast() {
  const t = useTexts();
  const dispatch = useDispatch();
  const isVisible = useSelector(state => Boolean(getDepartment(state).networkError));
  const isToolOnTop = useIsFocused();

  function close() {
    dispatch(setNetworkErrorFlag(false));
    // Item information may lie above the tool, and has no such route.
    if (isToolOnTop) dispatchNavigation(StackActions.popTo(ScreenName.departments));
  }

  return (
    <ExceptionErrorMessage
      testID="network-error"
      variant="Toast"
      openErrorToast={isVisible}
      handleToast={close}
      subtitle={t('checkNetwork')}
      showCta
      ctaTitle={t('okay')}
      onPress={close}
    />
  );
}
