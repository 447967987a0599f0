/*
 * Adapts the shared header to the stack navigator and adds two facts from the store: whether the
 * user is being impersonated and whether there is a connection. Both are read through selectors,
 * so the header updates on an open screen when either changes.
 */
import type { StackHeaderProps } from '@react-navigation/stack';
import { getIsImpersonated, useSelector } from '@velmora/global-store';
import { Header } from '@velmora/ui-components';
import { getConnectivity } from '../state/cellularData';
import { useTexts } from '../texts';

export function SettingsHeader(props: StackHeaderProps) {
  const t = useTexts();
  const isImpersonated = useSelector(getIsImpersonated);
  const connectivity = useSelector(getConnectivity);
  // The navigator's props are spread first, so the values set here take precedence. The selector
  // tells whether there is a connection while the header asks whether there is none, hence the
  // negation.
  return (
    <Header
      {...props}
      isImpersonated={isImpersonated}
      indicatorBarTitle={t('impersonation.mode')}
      noConnectivity={!connectivity}
    />
  );
}
