/*
 * Serves a PNG for each catalogue item, drawn from its shape in a colour chosen by its item
 * number, and answers 404 for an unknown code.
 */
import { findItem, ITEM_PICTURES, nth } from '../company';
import { pictureOf } from '../company/pictures';
import { type Desk, Refusal, Reply } from '../desk';

const COLOURS = [
  [226, 84, 72],
  [244, 166, 42],
  [82, 168, 96],
  [44, 132, 220],
  [142, 98, 196],
  [32, 168, 172],
  [232, 112, 156],
];

/** The catalogue's image server. */
export function addItemPictures(desk: Desk) {
  desk.open('GET', `${ITEM_PICTURES}/:code.png`, ({ params }) => {
    const item = findItem(params.code ?? '');
    if (!item) throw new Refusal(404, 'No such item');
    // Clients may reuse the picture for 86,400 seconds, which is a day.
    return new Reply(200, pictureOf(item.shape, nth(COLOURS, item.itemNumber)), {
      'content-type': 'image/png',
      'cache-control': 'max-age=86400',
    });
  });
}
