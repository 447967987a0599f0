// The light door: the state and its actions, without workflows, dates or screens.
import { addReducersToStore } from './frame/timeClockState';

addReducersToStore();

export { PunchActions } from './punches/state/punch';
export type { PunchType } from './shared/punchCodes';
export { ClockAppActions, ClockAppSelectors } from './shared/state/clockApp';
