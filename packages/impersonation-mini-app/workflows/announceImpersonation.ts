import '../register';
import { getStore, type SSOUser, ssoActions } from '@velmora/global-store';
import { ClockAppActions } from '@velmora/time-clock-mini-app/data';
import type { ImpersonationSession } from '../services/storedImpersonation';
import { setImpersonateeData, setImpersonatorData } from '../state/impersonation';

/** Makes the associate the current user of the whole app. */
export function announceImpersonation(
  user: SSOUser,
  clockStatus: string | undefined,
  session: ImpersonationSession,
) {
  const { dispatch } = getStore();
  ssoActions.startImpersonation(user);
  ssoActions.clockCheckSuccess({ clockStatus });
  dispatch(setImpersonatorData(session.impersonator));
  dispatch(setImpersonateeData(session.impersonatee));
  dispatch(ClockAppActions.setDisableGeoValidation(!!session.isGeoValidationDisabled));
}
