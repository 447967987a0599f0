/*
 * Decides whether the user sees the weekly schedule link, from the user's domain, the loaded
 * permissions and the remote flags.
 */
import type { GlobalState } from '@velmora/global-store';
import { getUser, isSalaried } from '../state/coreState';
import { getPvqAppId, isWeeklyScheduleHOUsers, isWeeklyScheduleSalariedUsers } from '../state/remoteConfig';

export const PvqPermissionEnum = { WeeklyScheduleLink: '/ptt/weekly_schedule_link' } as const;
export const PvqActionEnum = { View: 'VIEW' } as const;

function isWeeklyScheduleVisible(state: GlobalState) {
  if (getUser(state)?.domain?.toLowerCase() === 'homeoffice') return isWeeklyScheduleHOUsers(state);

  const { rbac } = state;
  const permissions = rbac?.loaded ? rbac.data[getPvqAppId(state)]?.permissions : undefined;
  // A non-empty list without the link's entry settles it as no. An entry with another action falls
  // through to the last line.
  if (permissions?.length) {
    const permission = permissions.find(({ rn }) => rn === PvqPermissionEnum.WeeklyScheduleLink);
    if (!permission) return false;
    if (permission.a === PvqActionEnum.View) return true;
  }
  // The flag for salaried users counts only after the permissions have failed to load.
  return !!rbac?.error && isWeeklyScheduleSalariedUsers(state) && isSalaried(state);
}

export const RbacSelectors = { isWeeklyScheduleVisible };
