/*
 * Shows one day's shifts in a chat card, passing the message on as the props of a schedule view
 * behind a lazy import.
 */
import { lazyScreen } from '@velmora/shared-navigation';
import { ChatCard } from '../../components/ChatCard';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import type { DayOfShifts } from './DayShifts';

// It brings the calendar kit and the schedule's texts.
const DayShifts = lazyScreen(async () => (await import('./DayShifts')).DayShifts);

export function SingleDaySchedule({ message }: CardProps<DayOfShifts>) {
  // The minimum height keeps the card from collapsing while the view inside it is still loading.
  return (
    <ChatCard testID="SingleDayScheduleCard" noPadding style={{ minHeight: 72 }}>
      <DayShifts {...message} />
    </ChatCard>
  );
}
SingleDaySchedule.messageType = ChatMessageTypes.SINGLE_DAY_SCHEDULE;
