import { logEvent } from '../services/reporting';
import { candidateLogout } from '../services/signOut';

export function signOutFromHome() {
  logEvent('logout_btn_clicked');
  candidateLogout();
}
