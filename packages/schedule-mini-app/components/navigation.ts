import type { StackNavigationProp } from '@react-navigation/stack';
import { formatDate } from '@velmora/wfm-ui/dates';
import type { ScheduleShift } from '../library/records';
import type { ScheduleParams, ScheduleRoutes } from '../routes';

export const DAY_TITLE = 'dddd, MMMM D';

export function shiftDetailsParams(shift: ScheduleShift) {
  const date = shift.startTime.slice(0, 10);
  return { title: formatDate(date, DAY_TITLE), shift, date };
}

/** Ends an errand on the schedule, so that "back" never leads to a form that has been sent. */
export function returnToSchedule(
  navigation: Pick<StackNavigationProp<ScheduleRoutes>, 'getState' | 'popTo' | 'reset'>,
  params: ScheduleParams,
) {
  const name = 'scheduleNav.schedule';
  if (navigation.getState().routes.some(route => route.name === name)) navigation.popTo(name, params);
  else navigation.reset({ routes: [{ name, params }] });
}
