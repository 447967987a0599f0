/*
 * Maps the type of a history event to the title, glyph, color and details that its row shows, and
 * turns one event into label and value pairs. The table stores only field names, so it stays plain
 * data. detailsOf works out the text of every field first, then picks the ones that the event's
 * type lists, in that order.
 */
import { numberOf, textOf } from '@velmora/platform/http';
import type { GlyphName } from '@velmora/ui-components';
import { Colors } from '../../kit';
import type { HistoryEvent } from '../../services/wireFormats';
import { floorToHundredths } from '../../utils/values';

/**
 * The second entry is a key of the values object in detailsOf, so a new field name needs an entry
 * there too.
 */
type Detail = readonly [label: string, value: 'quantity' | 'signedQuantity' | 'location' | 'user'];

interface EventType {
  readonly title: string;
  readonly glyph: GlyphName;
  readonly color: string;
  readonly details: readonly Detail[];
}

const QUANTITY: Detail = ['Quantity: ', 'quantity'];
const CHANGE: Detail = ['Quantity: ', 'signedQuantity'];
const LOCATION: Detail = ['Location: ', 'location'];
const BY: Detail = ['By: ', 'user'];

/**
 * The order of the trailing arguments is the order on screen.
 */
const type = (title: string, glyph: GlyphName, color: string, ...details: Detail[]): EventType => ({
  title,
  glyph,
  color,
  details,
});

/** Events of other types are not shown. */
export const eventTypes = new Map<string | undefined, EventType>([
  ['SALE', type('Sales', 'money', Colors.itemHistorySaleGreen, QUANTITY)],
  ['ITEM_OUT', type('Out Scan', 'barcode', Colors.historyOutBlue, LOCATION, BY)],
  [
    'ITEM_PICKED',
    type('Back Room Pick', 'package', Colors.pink, ['Picked by: ', 'user'], QUANTITY, [
      'From bin: ',
      'location',
    ]),
  ],
  [
    'ITEM_BINNED',
    type('Scan to Bin', 'qr', Colors.lavender, ['Assigned by: ', 'user'], QUANTITY, ['To bin: ', 'location']),
  ],
  ['RECEIVED_PACK', type('Delivery', 'truck', Colors.peach, QUANTITY)],
  ['ZRA_ORDERED_CASE', type('ZRA Ordered', 'refresh', Colors.pink, QUANTITY)],
  ['ON_HAND_CHANGED', type('On Hand changed', 'edit', Colors.yellow, CHANGE, BY)],
  ['SHELF_CAP_CHANGED', type('Shelf Cap Changed', 'rectangles', Colors.historyOutBlue, CHANGE, BY, LOCATION)],
  ['GIF_NILPICK', type('Nil Pick', 'deny', Colors.red_lite, LOCATION, BY)],
]);

/** The label and value of each detail that the event has. */
export function detailsOf(event: HistoryEvent, unit: string) {
  const amount = numberOf(event.quantity);
  const quantity = amount === undefined ? '' : `${floorToHundredths(amount)} ${unit}`.trim();
  // For 3 and the unit "EA", quantity is "3 EA" and signedQuantity "+3 EA"; for -3 both are "-3
  // EA", as the number brings its own minus.
  const values = {
    quantity,
    signedQuantity: Number.parseInt(quantity, 10) > 0 ? `+${quantity}` : quantity,
    location: Array.isArray(event.locations) ? event.locations.join(', ') : '',
    user: textOf(event.user) ?? '',
  };
  const details = eventTypes.get(event.eventType)?.details ?? [];
  // Empty text drops the detail with its label. A quantity of zero stays, because "0" is a
  // non-empty string.
  return details.map(([label, field]) => ({ label, value: values[field] })).filter(({ value }) => value);
}
