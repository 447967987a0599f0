import type { StackHeaderProps } from '@react-navigation/stack';
import { getConnectivity, getIsImpersonated, useSelector } from '@velmora/global-store';
import { Header } from './Header';

interface MiniAppHeaderProps extends StackHeaderProps {
  /** The words of the impersonation strip. A header without them shows no strip. */
  readonly impersonationTitle?: string;
}

/** The header of a mini app's stack. It tells when the app may not use the network, and when it shows another associate. */
export function MiniAppHeader({ impersonationTitle, ...props }: MiniAppHeaderProps) {
  const isImpersonated = useSelector(getIsImpersonated);
  const mayUseNetwork = useSelector(getConnectivity);
  return (
    <Header
      {...props}
      isImpersonated={isImpersonated && !!impersonationTitle}
      indicatorBarTitle={impersonationTitle}
      noConnectivity={!mayUseNetwork}
    />
  );
}
