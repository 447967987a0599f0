import { askDunmere } from './askDunmere';
import { core } from './core';
import { feedback } from './feedback';
import { counts, itemInfo } from './itemInfo';
import { ptt } from './ptt';
import { settings } from './settings';
import { managerApprovals, vantra } from './shelfTools';
import { home, inbox, metrics } from './tabs';
import { timeClock, tor } from './timeClock';
/** The sections of the remote configuration by name: each a record, or a function of the request. */
export const sections = {
  askDunmere,
  core,
  feedback,
  home,
  inbox,
  metrics,
  itemInfo,
  counts,
  ptt,
  settings,
  timeClock,
  tor,
  'manager-approvals': managerApprovals,
  vantra,
};
