import { useCallback, useState } from 'react';
import { TalkBlockedReason } from '../shared/constants';
import { getFullName } from '../shared/people';
import type { PttAssociate } from '../shared/types';
import { useTexts } from '../texts';
import { DialogModal, DialogText } from './DialogModal';

export type OnTalkBlocked = (reason: TalkBlockedReason | undefined, associate?: PttAssociate) => void;

interface Blocked {
  readonly blockedReason?: TalkBlockedReason;
  readonly associate?: PttAssociate;
}

function headerKeyOf(reason?: TalkBlockedReason) {
  if (reason === TalkBlockedReason.NotReady) return 'blocked.header.notReady';
  return reason === TalkBlockedReason.DndSwitchedOn ? 'blocked.header.dndOn' : 'blocked.header.unavailable';
}

function TalkBlockedDialog({
  blockedReason,
  associate,
  onRequestClose,
}: Blocked & { onRequestClose(): void }) {
  const t = useTexts();
  const name = getFullName(associate);
  return (
    <DialogModal
      visible
      headerText={t(headerKeyOf(blockedReason), { name })}
      buttons={[{ text: t('blocked.dismiss'), onPress: onRequestClose }]}
      onRequestClose={onRequestClose}
    >
      {blockedReason && <DialogText>{t(`blocked.${blockedReason}`, { name })}</DialogText>}
    </DialogModal>
  );
}

/** Render `blockedDialog`, and hand `onTalkBlocked` to the rows: it stays the same function. */
export function useTalkBlockedDialog() {
  const [blocked, setBlocked] = useState<Blocked>();
  const onTalkBlocked = useCallback<OnTalkBlocked>(
    (blockedReason, associate) => setBlocked({ blockedReason, associate }),
    [],
  );
  const blockedDialog = blocked && (
    <TalkBlockedDialog {...blocked} onRequestClose={() => setBlocked(undefined)} />
  );
  return { onTalkBlocked, blockedDialog };
}
