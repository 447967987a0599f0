// The door for packages that need the assigned shifts and none of the schedule's screens.
import { addReducerIfAbsent } from '@velmora/global-store';
import { REDUX_KEY, scheduleReducer } from './state/schedule';

addReducerIfAbsent(REDUX_KEY, scheduleReducer);

export type { Schedule, ScheduleShift } from './state/schedule';
export { loadAssignedShifts } from './workflows/loadAssignedShifts';
