/*
 * Serves the store map, a page with an SVG floor plan on which the app can have pins drawn. Aisles
 * are worked out from the places of the company's items, and shelves, signs and the page's script
 * are all built from that one list, so a pin lands on the shelf that is drawn. This happens once,
 * when the module loads, and requests merely pick a finished page.
 */
import { departments, findStore, items, stores } from '../../company';
import { type Desk, Refusal, Reply, SERVICES } from '../../desk';

export const STORE_MAPS = `${SERVICES}/Store-Services/Instore-Maps/v1/instore-maps/v1`;

/**
 * Sections along an aisle. The page's script divides by it to place a pin.
 */
const SECTIONS = 8;

/** Where each zone's shelves stand on a floor of 800 by 400. F is the displays in the main aisle. */
const ZONES = {
  A: { x: 20, y: 42, width: 370, length: 104, fill: '#c7dfbd' },
  B: { x: 410, y: 42, width: 370, length: 104, fill: '#cce3f8' },
  C: { x: 20, y: 240, width: 370, length: 96, fill: '#ffe7a8' },
  D: { x: 410, y: 240, width: 370, length: 96, fill: '#f9d8d9' },
  F: { x: 170, y: 182, width: 460, length: 18, fill: '#e5d4ee' },
};

const places = items.flatMap(item => item.places);

/** Every aisle by its name, as the line along its shelf. */
const aisles = Object.entries(ZONES).flatMap(([zone, { x, y, width, length, fill }]) => {
  // The highest aisle number in use sets the count, so unused numbers below it are drawn as well.
  // For a zone without items the maximum is -Infinity, which Array.from treats as length 0.
  const count = Math.max(...places.filter(place => place.zone === zone).map(({ aisle }) => aisle));
  // Aisles share the zone's width evenly, and `x` is the middle of each share. Five aisles in zone
  // A are 74 apart, at 57, 131, 205, 279 and 353.
  return Array.from({ length: count }, (_, index) => ({
    name: `${zone}${index + 1}`,
    x: Math.round(x + (width * (index + 0.5)) / count),
    y,
    length,
    width: zone === 'F' ? 56 : 13,
    fill,
  }));
});

const shelves = aisles.map(
  ({ name, x, y, length, width, fill }) =>
    `<rect x="${x - width / 2}" y="${y}" width="${width}" height="${length}" rx="2" fill="${fill}"/><text x="${x}" y="${y + length + 12}" font-size="10">${name}</text>`,
);

/**
 * A sign stands over the average x of the aisles where its department's items have their first
 * place: aisles at 57 and 131 put it at 94. Its height is taken from the first of those aisles,
 * and the name is cut before " and ".
 */
const signs = departments.map(department => {
  const names = items
    .filter(item => item.department === department)
    .map(({ places: [shelf] }) => `${shelf.zone}${shelf.aisle}`);
  const own = aisles.filter(({ name }) => names.includes(name));
  const middle = own.reduce((total, { x }) => total + x, 0) / own.length;
  return `<text x="${middle}" y="${(own[0]?.y ?? 0) - 8}" font-size="10.5" font-weight="bold">${department.name.replace(/ and .*/, '')}</text>`;
});

/**
 * The page's own script, with the aisles and sections filled in here. It joins strings with +
 * because backticks would end this literal. The app calls sendMessage with an object or JSON, and
 * answers go back through deviceBridge. Pins for unknown aisles are dropped, and the rest replace
 * those shown. Section 2 of an aisle at y 42 and 104 long lands at 42 + 104 * 2 / 8 = 68. Without
 * a section the pin goes to the middle, and one above 8 stops at the end. `newPinsRendered` is
 * true when a name was absent last time.
 */
const SCRIPT = `
const AISLES = ${JSON.stringify(Object.fromEntries(aisles.map(({ name, x, y, length }) => [name, { x, y, length }])))};
const svg = document.querySelector('svg');
const floor = document.getElementById('floor');
const layer = document.getElementById('pins');
let drawn = [];

const tell = (type, payload) => deviceBridge.postMessage(JSON.stringify({ type, payload }));

function select(pin) {
  for (const other of layer.children) other.classList.toggle('selected', other === pin);
}

function drawPin({ zone, aisle, section, selected }) {
  const { x, y, length } = AISLES[zone + aisle];
  const pin = document.createElementNS(svg.namespaceURI, 'g');
  pin.setAttribute('class', selected ? 'pin-group selected' : 'pin-group');
  pin.setAttribute('role', 'button');
  pin.setAttribute('aria-label', zone + aisle + '-' + section);
  pin.setAttribute('transform', 'translate(' + x + ' ' + (y + length * Math.min((section || 4) / ${SECTIONS}, 1)) + ')');
  pin.innerHTML = '<g><path d="M0 0C-5-6-8-10-8-14a8 8 0 0 1 16 0C8-10 5-6 0 0Z"/><circle cy="-14" r="3" fill="#fff"/></g>';
  pin.onclick = () => {
    select(pin);
    tell('PIN_CLICKED', { data: { zone, aisle } });
  };
  return pin;
}

function sendMessage(given) {
  const { type, payload } = typeof given === 'string' ? JSON.parse(given) : given;
  if (type !== 'RENDER_PINS_REQUESTED') return;
  const known = payload.pins.filter(pin => AISLES[pin.zone + pin.aisle]);
  const names = known.map(pin => pin.zone + pin.aisle + '-' + pin.section);
  layer.replaceChildren(...known.map(drawPin));
  tell('PINS_RENDERED', { newPinsRendered: names.some(name => !drawn.includes(name)) });
  drawn = names;
}

// In a frame that stands on end the floor does too. Its pins stay upright, and are small enough to tell apart.
// Otherwise pins keep their size on the screen however far the map is zoomed, but shrink on a map too small to read.
new ResizeObserver(() => {
  const isOnEnd = innerHeight > innerWidth;
  svg.setAttribute('viewBox', isOnEnd ? '0 0 400 800' : '0 0 800 400');
  floor.setAttribute('transform', isOnEnd ? 'translate(400 0) rotate(90)' : '');
  const scale = svg.getScreenCTM().a;
  if (scale) svg.style.setProperty('--pin', isOnEnd ? 0.6 / scale : Math.min(1.1 / scale, 2.2));
  svg.style.setProperty('--turn', isOnEnd ? '-90deg' : '0deg');
}).observe(svg);
`;

/**
 * The pins' group comes last in the floor, so pins lie over shelves and signs. The style turns and
 * scales the inner group of a pin, because the outer one carries the translation to its place.
 */
const MAP = `<!doctype html>
<html lang="en"><meta name="viewport" content="width=device-width, initial-scale=1.0"><title>Store map</title>
<style>html{scrollbar-width:none}body{margin:0;background:#f1f1f2}#map-container{width:100%;height:100vh}
svg{display:block;width:100%;height:100%;min-height:100vh}text{font-family:system-ui,sans-serif;fill:#46474a;text-anchor:middle}
.pin-group{cursor:pointer;fill:#0071dc}.pin-group>g{transform:rotate(var(--turn,0deg)) scale(var(--pin,1))}.pin-group path{stroke:#fff}.selected{fill:#de1c24}</style>
<div id="map-container"><svg viewBox="0 0 800 400"><g id="floor">
<rect x="6" y="8" width="788" height="384" rx="8" fill="#fff" stroke="#babbbe" stroke-width="2"/>
${shelves.join('')}${signs.join('')}
<rect x="230" y="362" width="340" height="20" rx="3" fill="#e3e4e5"/><text x="400" y="376" font-size="11">Checkouts</text>
<path d="M70 392h90M640 392h90" stroke="#2a8703" stroke-width="5"/>
<text x="115" y="382" font-size="11">Entrance</text><text x="685" y="382" font-size="11">Entrance</text>
<g id="pins"></g></g></svg></div>
<script>${SCRIPT}</script></html>`;

/**
 * This page has no script, so it takes no messages and reports no pins.
 */
const REMODEL =
  '<!doctype html><title>Store map</title><h1>Pardon the dust</h1><p>We are remodeling this store.</p>';

/** All stores share one floor plan, with the aisles of the company's items. One is being remodelled. */
export function addStoreMaps(desk: Desk) {
  desk.open('GET', `${STORE_MAPS}/:store`, ({ params }) => {
    const store = findStore(params.store ?? '');
    // The optional chaining lets this one test refuse both an unknown number and a site that is
    // not a store.
    if (store?.kind !== 'store') throw new Refusal(404, 'There is no map of that site');
    return Reply.html(store === stores.market ? REMODEL : MAP);
  });
}
