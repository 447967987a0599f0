/*
 * Turns the associates that match a request into the neutral items of MatchingItemList, with the
 * name as first line and the job as second, and leaves all drawing to that component.
 */
import { entriesOf } from '@velmora/platform/http';
import { MatchingItemList } from '../../components/MatchingItemList';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';

interface Matches {
  readonly matchingAssociates?: readonly { assocName: string; jobName?: string; actionPhrase: string }[];
}

export function MatchingAssocList({ message }: CardProps<Matches>) {
  const items = entriesOf(message.matchingAssociates).map(({ assocName, jobName, actionPhrase }) => ({
    primaryText: assocName,
    secondaryText: jobName,
    actionPhrase,
  }));
  return <MatchingItemList message={{ items }} />;
}
MatchingAssocList.messageType = ChatMessageTypes.MATCHING_ASSOC_LIST;
