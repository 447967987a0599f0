/*
 * A ready-made link action for card footers that opens the schedule screen.
 */
import { navigate } from '@velmora/shared-navigation';
import type { FooterAction } from '../../components/ChatCard';

export const viewFullSchedule: FooterAction = {
  title: 'View full schedule',
  link: true,
  onPress: () => navigate('scheduleScreen'),
};
