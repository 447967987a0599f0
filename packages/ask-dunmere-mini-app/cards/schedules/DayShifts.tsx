import { Text } from '../../components/Text';
import type { ShiftLine } from '../../model/people';

export interface DayOfShifts {
  readonly scheduleDate: string;
  readonly shifts: readonly ShiftLine[];
  readonly isSelf?: boolean;
}

export const DayShifts = ({ scheduleDate }: DayOfShifts) => <Text>{scheduleDate}</Text>;
