import {
  type GlobalState,
  getOriginalSite,
  getOriginalUser,
  getOriginalUserId,
  takeLeadingPerUser,
} from '@velmora/global-store';
import type { Workflow } from '@velmora/global-store/effects';

/** Nobody while signed out, and for the moment between the start of an impersonation and its impersonator. */
const getOwner = (state: GlobalState) =>
  getOriginalUser(state) ? `${getOriginalUserId(state)}/${getOriginalSite(state)}` : undefined;

/** The configuration belongs to the person who signed in, not to an associate whom they view. */
export const takeLeadingPerOriginalUser = (triggers: readonly string[], worker: () => Workflow) =>
  takeLeadingPerUser(triggers, worker, getOwner);
