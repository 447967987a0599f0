/*
 * A footer with one link to the schedule screen; it needs no props, so any card can add it.
 */
import { navigate } from '@velmora/shared-navigation';
import { ChatCard } from '../../components/ChatCard';

const viewAll = { title: 'View full schedule', link: true, onPress: () => navigate('scheduleScreen') };

/** Under a person's own hours. */
export const FullScheduleFooter = () => (
  <ChatCard.Footer bordered>
    <ChatCard.FooterActions actions={[viewAll]} />
  </ChatCard.Footer>
);
