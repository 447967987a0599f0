import { getIsImpersonated, useSelector } from '@velmora/global-store';
import { Header } from '@velmora/ui-components';
import type { ComponentProps } from 'react';
import { useTexts } from '../../texts';

/** The kit's header, with the strip that tells a support user whose app this is. */
export function ImpersonationHeader(props: ComponentProps<typeof Header>) {
  const t = useTexts();
  const isImpersonated = useSelector(getIsImpersonated);
  return <Header isImpersonated={isImpersonated} indicatorBarTitle={t('impersonation.mode')} {...props} />;
}
