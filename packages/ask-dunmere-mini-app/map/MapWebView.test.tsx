/*
 * Tests the live map and its picture by playing the page's part: pageSays fires the messages that
 * a page would send, and sentTypes tells what the app injected in reply. showMap renders
 * MapWebView in a host whose props a test can change; the last test renders InStoreMap instead,
 * since that is what takes the picture.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { fakeMedia, fakeServer } from '@velmora/platform/testing';
import { renderMiniApp } from '@velmora/ui-components/testing';
import { useState } from 'react';
import { InStoreMap } from './InStoreMap';
import { MapWebView } from './MapWebView';
import type { MapWebViewProps } from './protocol';

const MAP = '<div id="map-container"></div>';

/**
 * A string goes out as it is, so that text other than JSON can be tried. Hidden elements count, as
 * a snapshot hides its live map from accessibility.
 */
const pageSays = (message: object | string) =>
  fireEvent(
    screen.getByTestId('MapWebView', { includeHiddenElements: true }),
    'message',
    typeof message === 'string' ? message : JSON.stringify(message),
  );
const bridgeIsReady = () => pageSays({ type: 'WINDOW_POST_MESSAGE_SET' });
/**
 * Splicing empties the list, so each call tells only what was sent since the one before.
 */
const sentTypes = () => fakeMedia.scripts.splice(0).map(script => /"type":"(\w+)"/.exec(script)?.[1]);

async function showMap(given: Partial<MapWebViewProps>, page: Parameters<typeof fakeServer.answer>[1] = MAP) {
  fakeServer.answer('/instore-maps/', page);
  const heard = { onLoadingChange: jest.fn(), onFailedToLoad: jest.fn(), onPinClicked: jest.fn() };
  let setProps: (props: Partial<MapWebViewProps>) => void;
  function Host() {
    const [props, set] = useState(given);
    setProps = set;
    return <MapWebView storeNbr="100" locations={['A12-5']} {...heard} {...props} />;
  }
  await renderMiniApp(Host);
  return { ...heard, change: (props: Partial<MapWebViewProps>) => act(() => setProps(props)) };
}

afterEach(() => jest.useRealTimers());

test('pins go out when the page is ready, when there are more, and when the selection is cleared', async () => {
  const map = await showMap({});
  pageSays('not JSON');
  bridgeIsReady();
  expect(sentTypes()).toEqual(['ZOOM_LEVEL_CHANGED', 'VERSION_REQUESTED', 'RENDER_PINS_REQUESTED']);
  expect(map.onLoadingChange.mock.calls).toEqual([[true], [false]]);

  pageSays({ type: 'PIN_CLICKED', payload: { data: { zone: 'A', aisle: '12' } } });
  map.change({ selectedLocation: 'A12' });
  expect(map.onPinClicked).toHaveBeenCalledWith('A12');
  expect(sentTypes()).toEqual([]);

  // New props replace the earlier ones, so this clears the selection and sends the pins. Going
  // from one location to two then sends them again.
  map.change({});
  map.change({ locations: ['A12-5', 'B1-1'] });
  expect(sentTypes()).toEqual(['RENDER_PINS_REQUESTED', 'RENDER_PINS_REQUESTED']);
});

test('a map that waits for its pins does not wait when it has none', async () => {
  // Zoom 0 skips the zoom message and "Backroom" yields no pin, so only the version goes out.
  const map = await showMap({ delayLoadForPins: true, zoomLevel: 0, locations: ['Backroom'] });

  bridgeIsReady();

  expect(sentTypes()).toEqual(['VERSION_REQUESTED']);
  expect(map.onLoadingChange).toHaveBeenLastCalledWith(false);
});

test.each([
  ['remodel', '<h1>Pardon the dust</h1>'],
  ['error', fakeServer.reply(500)],
])('a map is unavailable for "%s"', async (reason, page) => {
  const map = await showMap({}, page);

  expect(map.onFailedToLoad.mock.calls).toEqual([[reason]]);
  expect(map.onLoadingChange).toHaveBeenLastCalledWith(false);
});

test("a card's map becomes a picture once its pins are drawn, which goes with the card", async () => {
  fakeServer.answer('/instore-maps/', MAP);
  await renderMiniApp(() => <InStoreMap snapshot storeNbr="100" locations={['A1-1']} />);
  jest.useFakeTimers();

  await act(async () => bridgeIsReady());
  // The greeting alone does not end the loading here, since a pin is still to be drawn.
  expect(fakeMedia.pictures.size).toBe(0);
  pageSays({ type: 'PINS_RENDERED', payload: { newPinsRendered: true } });
  // Long enough for both delays: centring after 400 ms, the end of loading after 1000 or 1500 by
  // platform.
  await act(() => jest.advanceTimersByTimeAsync(1500));

  expect(fakeMedia.scripts.at(-1)).toContain('centerAndZoomPins(4)');
  expect(fakeMedia.pictures.size).toBe(1);
  expect(screen.queryByTestId('MapWebView', { includeHiddenElements: true })).toBeNull();
  await act(async () => screen.unmount());
  expect(fakeMedia.pictures.size).toBe(0);
});
