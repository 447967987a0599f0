import type { StyleProp, ViewStyle } from 'react-native';

export const VERSION = '201906';

/** All that the app and the map page can tell each other. */
export const MapMessages = {
  WINDOW_POST_MESSAGE_SET: 'WINDOW_POST_MESSAGE_SET',
  ZOOM_LEVEL_CHANGED: 'ZOOM_LEVEL_CHANGED',
  VERSION_REQUESTED: 'VERSION_REQUESTED',
  RENDER_PINS_REQUESTED: 'RENDER_PINS_REQUESTED',
  PINS_RENDERED: 'PINS_RENDERED',
  PIN_CLICKED: 'PIN_CLICKED',
  // The app neither sends nor hears the others.
  POI_CLICKED: 'POI_CLICKED',
  MAP_LOADED: 'MAP_LOADED',
  NOTIFICATION: 'NOTIFICATION',
  MAP_DATA_REQUESTED: 'MAP_DATA_REQUESTED',
  MAP_DATA_READY: 'MAP_DATA_READY',
  AISLE_DATA_REQUESTED: 'AISLE_DATA_REQUESTED',
  AISLE_DATA_READY: 'AISLE_DATA_READY',
  STYLE_CHANGE_REQUESTED: 'STYLE_CHANGE_REQUESTED',
  DEPARTMENT_TITLE_CHANGE_REQUESTED: 'DEPARTMENT_TITLE_CHANGE_REQUESTED',
  ALTER_RENDERED_PINS_REQUESTED: 'ALTER_RENDERED_PINS_REQUESTED',
  ZOOM_COMPLETE: 'ZOOM_COMPLETE',
} as const;

export interface MapMessage {
  readonly type?: string;
  readonly payload?: {
    readonly newPinsRendered?: boolean;
    readonly data?: { readonly zone: string; readonly aisle: string };
  };
}

export function readMessage(text: string): MapMessage {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}

export type UnavailableReason = 'error' | 'remodel';

export interface MapWebViewProps {
  /** Read once. */
  readonly storeNbr: string;
  /** A pin for each text such as "A12-5". */
  readonly locations: readonly string[];
  readonly onLoadingChange: (loading: boolean) => void;
  readonly onFailedToLoad: (reason: UnavailableReason) => void;
  /** The most that the map zooms in on its pins: 4 unless given. 0 leaves it as it is. */
  readonly zoomLevel?: number;
  /** Loading lasts until the pins are drawn and the map has come to rest. */
  readonly delayLoadForPins?: boolean;
  readonly selectedLocation?: string;
  /** With zone and aisle: "A12". */
  readonly onPinClicked?: (zoneAndAisle: string) => void;
  readonly style?: StyleProp<ViewStyle>;
}
