/*
 * Tidies the two item lists of an answer and shows a single ItemCard with a map when one of them
 * holds exactly one item, otherwise an ItemList.
 */
import { entriesOf } from '@velmora/platform/http';
import { joined } from '../../format/words';
import type { ItemAnswer } from '../../model/items';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { ItemCard } from './ItemCard';
import { ItemList } from './ItemList';

export function ProductLookupList({ message }: CardProps<ItemAnswer>) {
  // Empty entries go first, so that the lengths below count real items.
  const items = message.items.filter(Boolean);
  const onlineGmItems = entriesOf(message.onlineGmItems);
  // Without the store's number there is no map.
  const storeNbr = joined('', message.storeNbr);
  // The in-store list is looked at first, so with one item in each list the in-store one is shown.
  const [only] = [items, onlineGmItems].find(({ length }) => length === 1) ?? [];
  if (!only) return <ItemList message={{ ...message, items, onlineGmItems, storeNbr }} />;
  return <ItemCard includeMap item={{ ...only, storeNbr }} />;
}
ProductLookupList.messageType = ChatMessageTypes.ITEM_LOCATION;
