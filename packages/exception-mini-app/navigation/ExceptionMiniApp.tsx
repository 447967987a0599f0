/*
 * Adds the reducer and the onboarding saga to the global store as the module loads, then renders
 * the tool once it is known whether to welcome the user. Mounting with a user session dispatches
 * the check; the saga's answer arrives through the selector and decides which first screens the
 * stack offers.
 */
import {
  addReducerIfAbsent,
  addSagas,
  getUserPresent,
  getUserSession,
  resetOnUserChange,
  useDispatch,
  useSelector,
} from '@velmora/global-store';
import { useEffect } from 'react';
import { REDUX_STORE_KEY } from '../constants';
import { onBoardingSaga } from '../onboarding/onBoardingSaga';
import { checkOnboardingAck, setNetworkErrorFlag, showPrinterModal } from '../state/actions';
import { vantraReducer } from '../state/reducer';
import { getShowWelcomeScreen } from '../state/selectors';
import { ExceptionStackNav } from './ExceptionStackNav';
import { NetworkErrorToast } from './NetworkErrorToast';

addReducerIfAbsent(REDUX_STORE_KEY, resetOnUserChange(vantraReducer));
addSagas(onBoardingSaga);

export function ExceptionMiniApp() {
  const dispatch = useDispatch();
  // Unknown at first, and again for each new user: their screens start afresh.
  const showWelcomeScreen = useSelector(getShowWelcomeScreen);
  // The session is read only while a user is present; without one it stays undefined, which holds
  // the check back.
  const userSession = useSelector(state => (getUserPresent(state) ? getUserSession(state) : undefined));
  const isKnown = showWelcomeScreen !== undefined;

  useEffect(() => {
    if (!isKnown && userSession !== undefined) dispatch(checkOnboardingAck());
  }, [isKnown, userSession, dispatch]);

  // What the last visit left open must not greet this one.
  useEffect(() => {
    dispatch(setNetworkErrorFlag(false));
    dispatch(showPrinterModal(false));
  }, [dispatch]);

  // Nothing is drawn before the answer, so a wrong first screen never flashes up.
  if (!isKnown) return null;
  return (
    <>
      <ExceptionStackNav showWelcomeScreen={showWelcomeScreen} />
      <NetworkErrorToast />
    </>
  );
}
