/*
 * Tells why talking to an associate is blocked, in an alert whose header and message depend on the
 * reason. The hook keeps the blocked attempt in state: `onTalkBlocked` stores it, which mounts the
 * dialog, and closing the dialog clears it again.
 */
import { type ComponentProps, useCallback, useState } from 'react';
import { TalkBlockedReason } from '../shared/constants';
import { getFullName } from '../shared/people';
import type { PttAssociate } from '../shared/types';
import { useTexts } from '../texts';
import { AlertDialog } from './DialogModal';

export type OnTalkBlocked = (reason: TalkBlockedReason | undefined, associate?: PttAssociate) => void;

interface Blocked {
  readonly blockedReason?: TalkBlockedReason;
  readonly associate?: PttAssociate;
}

/**
 * Two reasons have a header of their own. The others, and a missing reason, share the one for
 * "unavailable".
 */
function headerKeyOf(reason?: TalkBlockedReason) {
  if (reason === TalkBlockedReason.NotReady) return 'blocked.header.notReady';
  return reason === TalkBlockedReason.DndSwitchedOn ? 'blocked.header.dndOn' : 'blocked.header.unavailable';
}

/**
 * The three texts are left out because they are set here; a caller gives only the rest.
 */
type Frame = Omit<ComponentProps<typeof AlertDialog>, 'headerText' | 'message' | 'buttonText'>;

export function TalkBlockedDialog({ blockedReason, associate, ...frame }: Blocked & Frame) {
  const t = useTexts();
  const name = getFullName(associate);
  // Without a reason there is no message, and the alert has just its header and button.
  return (
    <AlertDialog
      {...frame}
      headerText={t(headerKeyOf(blockedReason), { name })}
      message={blockedReason && t(`blocked.${blockedReason}`, { name })}
      buttonText={t('blocked.dismiss')}
    />
  );
}

/** Render `blockedDialog`, and hand `onTalkBlocked` to the rows: it stays the same function. */
export function useTalkBlockedDialog() {
  // An object even if the reason is undefined, so that such a call opens the dialog too.
  const [blocked, setBlocked] = useState<Blocked>();
  const onTalkBlocked = useCallback<OnTalkBlocked>(
    (blockedReason, associate) => setBlocked({ blockedReason, associate }),
    [],
  );
  const blockedDialog = blocked && (
    <TalkBlockedDialog visible {...blocked} onRequestClose={() => setBlocked(undefined)} />
  );
  return { onTalkBlocked, blockedDialog };
}
