/*
 * Draws a page of shelves, displays and printers whose barcodes can be scanned from a screen. A
 * request picks one department; `page` groups its items by the aisle of their first place and
 * builds each card from `code`, which in turn draws through `barcode`. The same address also takes
 * a POST that joins or leaves a store's Wi-Fi by changing `desk.wifi`, which the page reads when
 * it is next drawn.
 */
import JsBarcode from 'jsbarcode';
import {
  type Department,
  departments,
  findDepartment,
  type Item,
  items,
  nth,
  type Place,
  pictureUrl,
  type Store,
  stores,
} from '../../company';
import { type Desk, Reply } from '../../desk';
import { aisleLabelOf } from '../itemInfo/shelves';
import { exceptionItems } from './exceptions';
import { aisleLocationOf, modLocationOf } from './inventoryGateway';
import { PRINTERS } from './print';

export const SHELF_PAGE = '/shelf';

/**
 * Blank modules left and right of the bars, without which a scanner may not find where the code
 * begins and ends.
 */
const QUIET_ZONE = 12;

/**
 * An open popover fills the screen and its button takes the full height, so a tap nearly anywhere
 * closes it.
 */
const STYLE = `
body{margin:0;font:15px system-ui;color:#2e2f32;background:#f1f1f2}
header{padding:16px;background:#0071dc;color:#fff}h1{margin:0;font-size:22px}header p{margin:4px 0 12px}
nav{display:flex;flex-wrap:wrap;gap:6px}nav a{padding:8px 12px;border-radius:18px;background:#004f9a;color:#fff;text-decoration:none}
nav a[aria-current]{background:#fff;color:#004f9a}h2{margin:24px 16px 8px;font-size:18px}
section{display:grid;grid-template-columns:repeat(auto-fill,minmax(170px,1fr));gap:24px 0;margin:0 16px}
article{display:grid;grid-template-rows:1fr auto auto;background:#fff}article>*{padding:10px}
.goods{display:grid;justify-items:center;align-content:end;gap:6px;text-align:center}.edge{background:#002d58}
mark{padding:2px 8px;border-radius:10px;background:#b72882;color:#fff;font-size:12px}
button{display:block;box-sizing:border-box;width:100%;padding:6px;border:1px solid #c7c8cb;border-radius:4px;background:#fff;color:#000;font:12px system-ui;cursor:zoom-in}
.edge button{background:#fff200}button b{font-size:22px}svg{display:block;width:100%;margin:4px 0;background:#fff}
[popover]{box-sizing:border-box;width:100%;height:100%;padding:16px;border:0;background:#fff}
[popover] button{height:100%;border:0;background:#fff;font-size:18px;cursor:zoom-out}[popover] svg{max-width:520px;margin:16px auto}`;

/**
 * Given a plain object in place of an element, JsBarcode writes the encodings into it and draws
 * nothing, so no DOM is needed. `flat` leaves out the taller guard bars of a UPC, so its bars can
 * all be drawn at one height.
 */
function barcode(value: string, format: 'UPC' | 'CODE128') {
  const result: { encodings?: { data: string }[] } = {};
  JsBarcode(result, value, { format, flat: true });
  const modules = (result.encodings ?? []).map(({ data }) => data).join('');
  // Measured in modules, the narrowest bar being 1 wide. A UPC has 95 of them, so the drawing is
  // 95 + 24 = 119 wide and 40 high.
  const width = modules.length + 2 * QUIET_ZONE;
  const height = Math.round(width / 3);
  // Each run of ones becomes one rectangle, so no seams show inside a wide bar. For 1101 the runs
  // start at 0 and 3, which puts bars at x = 12, 2 wide, and at x = 15, 1 wide.
  const bars = [...modules.matchAll(/1+/g)].map(
    ({ 0: run, index }) => `M${QUIET_ZONE + index} 0h${run.length}v${height}h-${run.length}z`,
  );
  return `<svg viewBox="0 0 ${width} ${height}" aria-hidden="true"><path d="${bars.join('')}"/></svg>`;
}

/** A tap shows the code alone, so that the camera cannot read its neighbour. */
function code(caption: string, value: string, format: 'UPC' | 'CODE128') {
  // The same button stands on the card and inside the popover. Both name the same target and
  // toggle it, so the first opens it and the second closes it.
  const face = `<button popovertarget="code-${value}">${caption}${barcode(value, format)}${value}</button>`;
  return `${face}<div popover id="code-${value}">${face}</div>`;
}

const aisleLabel = (place: Place) =>
  code(`Aisle label ${aisleLocationOf(place)}-${place.section}`, aisleLabelOf(place), 'CODE128');

/**
 * Shows the item's own UPC above and the shelf's label below, as two different codes: the shelf
 * tools ask for both scans. Only the first place counts as the shelf.
 */
function facing(item: Item) {
  const [shelf] = item.places;
  const label = `<b>$${item.price.toFixed(2)}</b><br>Shelf label ${modLocationOf(item, shelf)}`;
  return `<article><div class="goods">${exceptionItems.includes(item) ? '<mark>Vantra</mark>' : ''}
<img src="${pictureUrl('', item)}" alt="" width="96" height="96">${item.name}${code('Item', item.upc, 'UPC')}</div>
<div class="edge">${code(label, item.shelfLabel, 'UPC')}</div><div>${aisleLabel(shelf)}</div></article>`;
}

/** On a store's Wi-Fi some tools listen to a handheld's scanner only, which a laptop lacks. */
const wifiSwitch = (isOnWifi: boolean) =>
  `<form method="post"><p>${isOnWifi ? 'You are on a store’s Wi-Fi, where Shelf Availability wants a handheld’s scanner.' : 'You are outside the store network, where every tool uses the camera.'}
<input type="submit" value="${isOnWifi ? 'Leave' : 'Join'} the Wi-Fi"> Then reload the app.</p></form>`;

function page(shown: Department, isOnWifi: boolean) {
  const goods = items.filter(({ department }) => department === shown);
  const aisles = [...new Set(goods.map(({ places }) => aisleLocationOf(places[0])))];
  // Keyed by aisle label, so a display that several items share is shown once.
  const displays = new Map(
    goods.flatMap(({ places }) => places.slice(1).map(place => [aisleLabelOf(place), place])),
  );
  const link = (department: Department) =>
    `<a href="?department=${department.number}"${department === shown ? ' aria-current="page"' : ''}>D${department.number} ${department.name}</a>`;
  const block = (title: string, parts: readonly string[]) =>
    `<h2>${title}</h2><section>${parts.join('')}</section>`;
  const alone = (part: string) => `<article><div>${part}</div></article>`;
  const shelfOf = (aisle: string) =>
    goods.filter(({ places }) => aisleLocationOf(places[0]) === aisle).map(facing);

  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Shelves to scan</title><style>${STYLE}</style>
<header><h1>Shelves to scan</h1><p>Tap a code to show it alone, and hold it before the camera.</p>${wifiSwitch(isOnWifi)}<nav>${departments.map(link).join('')}</nav></header>
<main>${aisles.map(aisle => block(`Aisle ${aisle}`, shelfOf(aisle))).join('')}
${block('Displays', [...displays.values()].map(aisleLabel).map(alone))}
${block('Label printers', PRINTERS.map(printer => code('Printer', printer, 'CODE128')).map(alone))}</main><br></html>`;
}

/** A store to scan for whoever has none at hand. */
export function addShelfPage(desk: Desk) {
  // The store whose Wi-Fi was last left, so that joining again returns to it.
  let wifiLeft: Store | undefined;

  // An unknown or missing department falls back to the first one.
  desk.open('GET', SHELF_PAGE, ({ query }) =>
    Reply.html(page(findDepartment(query.department ?? '') ?? nth(departments, 0), Boolean(desk.wifi.store))),
  );

  desk.open('POST', SHELF_PAGE, () => {
    const { store } = desk.wifi;
    // Uses `wifiLeft` before the next line overwrites it. Leaving store 100 clears the Wi-Fi and
    // remembers 100; the next POST puts 100 back and clears the memory. If no store was left
    // before, the supercenter is joined.
    desk.wifi.store = store ? undefined : (wifiLeft ?? stores.supercenter);
    wifiLeft = store;
    return Reply.redirect(SHELF_PAGE);
  });
}
