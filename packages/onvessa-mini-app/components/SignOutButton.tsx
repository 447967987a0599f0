import { getUserPresent, useSelector } from '@velmora/global-store';
import { connectedSSO } from '@velmora/sso-connector';
import { getValueForLanguage, useLanguage } from '@velmora/texts';
import { SecondaryButton } from '@velmora/xnr-shared-components';

const LABEL = { 'en-US': 'Sign out', 'es-MX': 'Cerrar sesión' };

/** A candidate has no side menu, and must still be able to hand the device on. */
export function SignOutButton() {
  const label = getValueForLanguage(LABEL, useLanguage());
  if (!useSelector(getUserPresent)) return null;
  return (
    <SecondaryButton block onPress={() => connectedSSO.signOut('MainActivity', false)}>
      {label}
    </SecondaryButton>
  );
}
