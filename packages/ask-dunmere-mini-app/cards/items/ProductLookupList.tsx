import type { ItemAnswer } from '../../model/items';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { ItemCard } from './ItemCard';
import { ItemList } from './ItemList';

export function ProductLookupList({ message }: CardProps<ItemAnswer>) {
  const [only] = [message.items, message.onlineGmItems ?? []].find(({ length }) => length === 1) ?? [];
  if (!only) return <ItemList message={message} />;
  return <ItemCard includeMap item={{ ...only, storeNbr: String(message.storeNbr) }} />;
}
ProductLookupList.messageType = ChatMessageTypes.ITEM_LOCATION;
