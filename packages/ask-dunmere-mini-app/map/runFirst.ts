import { MapMessages } from './protocol';

/** Runs in the map page once it has loaded: it gives the page a way to talk to us, and us a way to centre its pins. */
export const runFirst = String.raw`
window.deviceBridge = {};
setTimeout(function () {
  deviceBridge.postMessage = function (text) { window.ReactNativeWebView.postMessage(text); };
  deviceBridge.postMessage(JSON.stringify({ type: '${MapMessages.WINDOW_POST_MESSAGE_SET}' }));
}, 0);

window.getInitialScale = function () {
  var viewport = document.querySelector('meta[name=viewport]');
  var scale = /initial-scale=(\d.\d)/.exec(viewport ? viewport.content : '');
  return (scale && Number(scale[1])) || 1;
};

window.getPinsBoundingRect = function () {
  var all = { top: Infinity, left: Infinity, bottom: 0, right: 0 };
  document.querySelectorAll('.pin-group').forEach(function (pin) {
    var one = pin.getBoundingClientRect();
    all.top = Math.min(all.top, one.top + scrollY);
    all.left = Math.min(all.left, one.left + scrollX);
    all.bottom = Math.max(all.bottom, one.bottom + scrollY);
    all.right = Math.max(all.right, one.right + scrollX);
  });
  all.centerX = (all.left + all.right) / 2;
  all.centerY = (all.top + all.bottom) / 2;
  return all;
};

// Lays a box over the pins. For whoever debugs a map, "true" tints it and marks its middle.
window.showPinsBoundingRect = function (debug) {
  var pins = getPinsBoundingRect();
  var lay = function (id, parent, style) {
    var element = document.getElementById(id) || parent.appendChild(document.createElement('div'));
    element.id = id;
    element.style.cssText = 'position: absolute; pointer-events: none; ' + style;
    return element;
  };
  var box = lay('pinRect', document.body,
    'left: ' + pins.left + 'px; top: ' + pins.top + 'px; ' +
    'width: ' + (pins.right - pins.left) + 'px; height: ' + (pins.bottom - pins.top) + 'px; ' +
    (debug ? 'background: rgba(255, 0, 128, 0.2)' : ''));
  if (!debug) return;
  lay('pinCenterHoriz', box, 'background: red; width: 100%; height: 1px; top: ' + (pins.centerY - pins.top) + 'px');
  lay('pinCenterVert', box, 'background: red; height: 100%; width: 1px; left: ' + (pins.centerX - pins.left) + 'px');
};

window.centerAndZoomPins = function (zoom, atOnce) {
  var container = document.getElementById('map-container');
  var svg = container.querySelector('svg');

  // Behind another screen, a browser gives the map no size, and zooming would make that last.
  if (!container.getBoundingClientRect().width) {
    var waiting = new ResizeObserver(function () {
      if (!container.getBoundingClientRect().width) return;
      waiting.disconnect();
      centerAndZoomPins(zoom, true);
    });
    return waiting.observe(container);
  }

  // From the whole map each time, or a second page of pins would zoom in on the first zoom.
  window.wholeMap = window.wholeMap || [container.style.cssText, svg.style.cssText];
  container.style.cssText = wholeMap[0];
  svg.style.cssText = wholeMap[1];

  var room = container.getBoundingClientRect();
  var pins = getPinsBoundingRect();
  var scale = zoom;
  while (scale > 1 && ((pins.right - pins.left) * scale > room.width || (pins.bottom - pins.top) * scale > room.height))
    scale -= 0.5;
  if (scale <= 1) return;

  if (navigator.userAgent.indexOf('Android') >= 0) scale *= getInitialScale();
  container.style.width = room.width * scale + 'px';
  svg.style.width = '100%';
  svg.style.height = 'auto';

  // Not scrollIntoView: in a browser that would also scroll the chat around the map.
  // At once after a cover: a smooth scroll that it broke off would end this one short of the pins.
  pins = getPinsBoundingRect();
  scrollTo({
    left: pins.centerX - innerWidth / 2,
    top: pins.centerY - innerHeight / 2,
    behavior: atOnce ? 'instant' : 'smooth',
  });
  if (scale !== zoom)
    sendMessage(JSON.stringify({ type: '${MapMessages.ZOOM_LEVEL_CHANGED}', payload: { zoom: Math.ceil(scale) } }));
};
true;
`;
