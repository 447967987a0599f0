import { finishSendings } from '@velmora/global-store/outbox';
import { logEvent } from '../services/reporting';
import { candidateLogout } from '../services/signOut';

/** For a candidate who must not stay. */
export function signOutAtOnce() {
  logEvent('logout_btn_clicked');
  candidateLogout();
}

/** For one who asks for it. They may stay after all, when something that they sent has not arrived. */
export const signOutFromHome = async () => void ((await finishSendings()) && signOutAtOnce());
