/*
 * Loads a store's map page, tells it which pins to draw, and reports loading, failure and taps to
 * its owner. Until the HTML is here, a blank page stands in. The map page then greets through the
 * script in runFirst, which sets off the zoom, version and pins. Its answers come back through
 * onMessage, where they start the centring and end the loading.
 */
import { WebView, type WebViewHandle } from '@velmora/platform/webPage';
import { useAsync } from '@velmora/ui-components/useAsync';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { getLocationBreakdown } from '../format/products';
import { dataOf } from '../services/client';
import { REMODEL_NOTICE, VelmoraApi } from '../services/VelmoraApi';
import { useTexts } from '../texts';
import { isIos } from '../theme/measures';
import { MapMessages, type MapWebViewProps, readMessage, type UnavailableReason, VERSION } from './protocol';
import { runFirst } from './runFirst';

const CENTRING_DELAY_MS = 400;
/**
 * Counted from the same message as the centring. A smooth scroll that starts at 400 ms thus has
 * 600 ms on iOS and 1100 ms elsewhere to come to rest before loading ends and a snapshot is taken.
 */
const END_OF_LOADING_DELAY_MS = isIos ? 1000 : 1500;

const getMapHtml = (storeNbr: string) => dataOf(VelmoraApi.getStoreMap(storeNbr));

/** A store's floor plan with pins on aisle locations. The page comes from the maps service and draws by itself. */
export function MapWebView({
  storeNbr,
  locations,
  selectedLocation,
  zoomLevel = 4,
  ...props
}: MapWebViewProps) {
  const t = useTexts();
  const view = useRef<WebViewHandle>(null);
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  const [loading, setLoading] = useState(true);
  const { result: html = '', error } = useAsync(() => getMapHtml(storeNbr));
  const pins = getLocationBreakdown(locations, selectedLocation);

  const run = (call: string) => view.current?.injectJavaScript(`${call}; true;`);
  // A page that has no sendMessage ignores the call instead of throwing.
  const tell = (type: string, payload: object) =>
    run(`window.sendMessage && sendMessage(${JSON.stringify({ type, payload })})`);
  const later = (delay: number, action: () => void) => timers.current.push(setTimeout(action, delay));

  function sendPins() {
    if (pins.length > 0) tell(MapMessages.RENDER_PINS_REQUESTED, { pins });
  }

  function fail(reason: UnavailableReason) {
    setLoading(false);
    props.onFailedToLoad(reason);
  }

  function onMessage(text: string) {
    const { type, payload } = readMessage(text);
    if (type === MapMessages.WINDOW_POST_MESSAGE_SET) {
      if (zoomLevel) tell(MapMessages.ZOOM_LEVEL_CHANGED, { zoom: zoomLevel });
      tell(MapMessages.VERSION_REQUESTED, { version: VERSION });
      sendPins();
      // With no pins to draw, none were sent, and waiting for word of them could last for good.
      if (!props.delayLoadForPins || pins.length === 0) setLoading(false);
    } else if (type === MapMessages.PINS_RENDERED) {
      if (payload?.newPinsRendered) later(CENTRING_DELAY_MS, () => run(`centerAndZoomPins(${zoomLevel})`));
      if (loading) later(END_OF_LOADING_DELAY_MS, () => setLoading(false));
    } else if (type === MapMessages.PIN_CLICKED && payload?.data) {
      props.onPinClicked?.(`${payload.data.zone}${payload.data.aisle}`);
    }
  }

  // An effect event calls the latest callback, yet a new function from the owner is no reason to
  // report again.
  const reportLoading = useEffectEvent(props.onLoadingChange);
  useEffect(() => void reportLoading(loading), [loading]);

  const reportFailure = useEffectEvent(fail);
  useEffect(() => {
    if (error) reportFailure('error');
    else if (html.includes(REMODEL_NOTICE)) reportFailure('remodel');
  }, [error, html]);

  // The page marks a tapped pin itself. It needs the pins again only for more of them, or to unmark one.
  const sent = useRef({ count: locations.length, selectedLocation });
  const sendPinsAgain = useEffectEvent(sendPins);
  // The first run finds nothing changed and sends nothing, as the greeting sees to that. Of the
  // locations only the count is compared, not the texts.
  useEffect(() => {
    const isCleared = sent.current.selectedLocation && !selectedLocation;
    if (isCleared || sent.current.count !== locations.length) sendPinsAgain();
    sent.current = { count: locations.length, selectedLocation };
  }, [locations.length, selectedLocation]);

  // Timers must not outlive the map, or they would act on a view that is gone.
  useEffect(() => () => timers.current.forEach(clearTimeout), []);

  return (
    <WebView
      ref={view}
      testID="MapWebView"
      title={t('labels.storeMap')}
      source={{ html }}
      // A phone also runs it in the blank page that comes first, whose greeting would end the loading.
      injectedJavaScript={html ? runFirst : undefined}
      key={html ? 'map' : 'blank'}
      onMessage={onMessage}
      onError={() => fail('error')}
      style={props.style}
    />
  );
}
