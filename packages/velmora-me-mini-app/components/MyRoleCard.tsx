/*
 * Shows the signed-in user's job title in a titled card. The selector gives undefined for a title
 * that isn't valid, and the "not available" text then takes its place.
 */
import { useSelector } from '@velmora/global-store';
import { Body } from '@velmora/xnr-shared-components';
import type { ViewProps } from 'react-native';
import { getUserRole } from '../state/selectors';
import { useTexts } from '../texts';
import { TitledCard } from './TitledCard';

export function MyRoleCard(props: ViewProps) {
  const t = useTexts();
  const role = useSelector(getUserRole);
  return (
    <TitledCard {...props} title={t('myRole.title')}>
      <Body>{role ? t('myRole.role', { role }) : t('emptyState')}</Body>
    </TitledCard>
  );
}
