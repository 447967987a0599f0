// The lightest entry point: the state and its actions, without workflows, dates or screens.
import { addReducersToStore } from './state/timeClockState';

addReducersToStore();

export { Environment } from './shared/enums';
export type { PunchType } from './shared/punchCodes';
export { ClockAppActions, ClockAppSelectors } from './state/clockApp';
export { PunchActions, PunchTypes } from './state/punch';
