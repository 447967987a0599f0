/*
 * Turns a push-to-talk answer into a line of text and the talk card of the push-to-talk package,
 * for a colleague, a group or the leaving of a group. The feature flag and the message's own
 * conversationOver decide together whether the talk opens by itself. Once it has been opened, an
 * effect writes conversationOver back to the chat store, and that stored mark is what keeps a
 * later mount of the same message quiet.
 */
import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { Components, type PttAssociate, type PttGroup, Selectors } from '@velmora/push-to-talk-mini-app';
import { useEffect } from 'react';
import { SystemMessage } from '../../components/bubbles';
import { ChatCard } from '../../components/ChatCard';
import { phrase } from '../../format/words';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { ChatActions } from '../../state/chat';

interface Colleague extends Pick<PttAssociate, 'userId' | 'qin' | 'clockedIn'> {
  readonly fullName: string;
  readonly jobDesc: string;
  readonly imPresence?: { readonly status?: string; readonly groups?: readonly number[] };
}

interface Talk {
  readonly id: string;
  readonly type: string;
  readonly associate?: Colleague;
  readonly group?: Omit<PttGroup, 'isStoreGroup'> & { readonly storeGroup?: boolean };
  /** Ours: the talk has been had, and must not open again. */
  readonly conversationOver?: boolean;
}

/**
 * Reshapes the service's flat colleague into the nested form of the talk package. Missing presence
 * gives an undefined status and an empty list of groups, and nobody starts out as speaking.
 */
const toPttAssociate = ({
  userId,
  qin,
  clockedIn,
  fullName,
  jobDesc,
  imPresence,
}: Colleague): PttAssociate => ({
  userId,
  qin,
  clockedIn,
  essentialData: { imStatus: imPresence?.status, fullName, jobDesc },
  groups: imPresence?.groups ?? [],
  isSpeaking: false,
});

export function PushToTalk({ message: { id, type, associate, group, conversationOver } }: CardProps<Talk>) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isEnabled = useSelector(Selectors.enablePushToTalkFlag);
  const isLeaveGroup = type === ChatMessageTypes.PUSH_TO_TALK_LEAVE_GROUP;
  // False when the feature is off or the talk is over; the talk card is still drawn then, but does
  // not start anything.
  const autoOpen = isEnabled && !conversationOver;

  useEffect(() => {
    if (!autoOpen) return;
    // Marks the message by its id in the store, so the mark outlives this component. It may run
    // more than once for one talk, which does no harm because it writes the same value.
    const end = () => void dispatch(ChatActions.updateChatMessage(id, { conversationOver: true }));
    const stopListening = navigation.addListener('focus', end);
    return () => {
      stopListening();
      // A card that is shown anew, as when the assistant is opened again, would talk or leave a second time.
      end();
    };
  }, [autoOpen, dispatch, id, navigation]);

  // An associate wins over a group when both are sent, here and in the props of the talk card
  // below.
  const whom = associate ? associate.fullName : group?.groupName;
  const connecting = phrase`Okay. Connecting you to ${whom}` ?? 'Okay. Connecting you';
  // Leaving a group reads as ended from the start, since there is nobody to connect to. With the
  // flag off neither text is used.
  const whenEnabled = conversationOver || isLeaveGroup ? 'Conversation ended' : connecting;
  const talkCard = (
    <Components.ConverseTalkCard
      associate={associate && toPttAssociate(associate)}
      group={
        group && !associate
          ? { ...group, groupName: group.groupName || 'Group', isStoreGroup: !!group.storeGroup }
          : undefined
      }
      autoOpen={autoOpen}
      isLeaveGroup={isLeaveGroup}
    />
  );

  return (
    <>
      <SystemMessage
        message={{ displayText: isEnabled ? whenEnabled : 'Sorry. This is not available yet.' }}
      />
      {isLeaveGroup ? (
        talkCard
      ) : (
        <ChatCard testID="PushToTalkCard" style={{ paddingVertical: 0 }}>
          {talkCard}
        </ChatCard>
      )}
    </>
  );
}
PushToTalk.messageTypes = [
  ChatMessageTypes.PUSH_TO_TALK,
  ChatMessageTypes.PUSH_TO_TALK_GROUP,
  ChatMessageTypes.PUSH_TO_TALK_LEAVE_GROUP,
];
