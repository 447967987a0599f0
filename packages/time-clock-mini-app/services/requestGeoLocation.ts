/*
 * Asks for the location permission, takes one position and turns each outcome into a value whose
 * `code` the caller branches on. A refusal returns before a position is requested, and an error
 * thrown by either platform call ends as 'api-error'.
 */
import { errorMessage } from '@velmora/logger';
import { geolocation, type Position } from '@velmora/platform/location';

const FIX_TIMEOUT_MS = 15_000;

export interface LocationFix {
  readonly code: 'success';
  readonly position: Position;
}

export interface LocationFailure {
  readonly code: 'mocked' | 'api-error' | 'user-declined' | 'location-disabled';
  readonly message: string;
}

/**
 * Keyed by the authorization answers other than 'granted'. A lasting refusal shares its code with
 * a single one, so only the message tells them apart.
 */
const REFUSALS = {
  denied: { code: 'user-declined', message: 'User declined' },
  never_ask_again: { code: 'user-declined', message: 'Location Disabled' },
  disabled: { code: 'location-disabled', message: 'Location Disabled' },
} as const;

/** One fresh fix, after asking for the permission where it is missing. Never fails. */
export async function requestGeoLocation(): Promise<LocationFix | LocationFailure> {
  try {
    const authorization = await geolocation.requestAuthorization();
    if (authorization !== 'granted') return REFUSALS[authorization];

    const position = await geolocation.getCurrentPosition({ timeout: FIX_TIMEOUT_MS });
    // A mocked position counts as a failure, and its coordinates survive only inside the message
    // text.
    return position.mocked
      ? { code: 'mocked', message: `Using mocked location ${JSON.stringify(position.coords)}` }
      : { code: 'success', position };
  } catch (error) {
    return { code: 'api-error', message: errorMessage(error) };
  }
}
