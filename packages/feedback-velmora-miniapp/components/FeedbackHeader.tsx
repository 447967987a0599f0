import type { StackHeaderProps } from '@react-navigation/stack';
import { getIsImpersonated, useSelector } from '@velmora/global-store';
import { Header } from '@velmora/ui-components';
import { useTexts } from '../texts';

export function FeedbackHeader(props: StackHeaderProps) {
  const t = useTexts();
  const isImpersonated = useSelector(getIsImpersonated);
  const noConnectivity = useSelector(state => state.settings?.cellularData.connectivity === false);
  return (
    <Header
      {...props}
      isImpersonated={isImpersonated}
      indicatorBarTitle={t('common.impersonation')}
      noConnectivity={noConnectivity}
    />
  );
}
