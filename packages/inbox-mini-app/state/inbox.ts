/*
 * Keeps in the store whether the inbox has focus, and reads from it what the inbox needs from
 * elsewhere: the age limits for listing messages, taken from remote configuration with fixed
 * fallbacks, and the push profile's id.
 */
import { defineAction, type GlobalState, remoteSection } from '@velmora/global-store';

export const REDUX_STORE_KEY = 'inbox';

const NOTIFICATION_THRESHHOLD_DAYS = 21;
const TIMESHEET_EDIT_NOTIFICATION_THRESHHOLD_DAYS = 180;

interface InboxState {
  readonly inboxFocus: boolean;
}

declare module '@velmora/global-store' {
  interface GlobalState {
    /**
     * Optional, so readers must allow for a state without this slice.
     */
    readonly inbox?: { readonly inboxReducer: InboxState };
  }
}

export const inboxFocus = defineAction('INBOX_FOCUS', (payload: boolean) => ({ payload }));

export const inboxReducer = (
  state: InboxState = { inboxFocus: false },
  action: ReturnType<typeof inboxFocus>,
) => (action.type === inboxFocus.type ? { inboxFocus: action.payload } : state);

/**
 * Zero here means that no limit is configured.
 */
const getInboxConfig = remoteSection('inbox', { localCacheInterval: 0, timeSheetEditCacheInterval: 0 });

/** For how many days messages are listed. */
export function getAgeLimits(state: GlobalState) {
  // Numeric text works too: "30" gives 30 days. Zero, a missing value or text that is no number
  // falls back to 21 days, or 180 for time-sheet edits.
  const { localCacheInterval, timeSheetEditCacheInterval } = getInboxConfig(state);
  return {
    general: Number(localCacheInterval) || NOTIFICATION_THRESHHOLD_DAYS,
    timeSheet: Number(timeSheetEditCacheInterval) || TIMESHEET_EDIT_NOTIFICATION_THRESHHOLD_DAYS,
  };
}

/** The shell's slice: it has an id once the device is registered for the user's push messages. */
export const getProfileId = (state: GlobalState) =>
  (state as { pelko?: { profileId?: string | null } }).pelko?.profileId;
