/*
 * Gives the shapes of the messages exchanged with the store search, the tracking service and the
 * two punch services. They bind the compiler only, so an answer of another shape passes unnoticed
 * at run time. The same punch has two forms: all text for the transporter, typed values for the
 * punch service.
 */
import type { Moment } from '@velmora/dates';
import type { ShiftTimes } from '@velmora/schedule-mini-app/data';
import type { PunchType } from '../shared/punchCodes';
import type { Shifts } from '../shared/shifts';

export interface NearbyStoresRequest {
  readonly latitude: number;
  readonly longitude: number;
  readonly country: string;
  readonly distance: number;
  readonly numOfLocations: number;
}

/**
 * Every field is optional because the marker entry has no number; look at `status` before using
 * one.
 */
interface NearbyLocation {
  readonly number?: number | string;
  readonly locationTypeCode?: string;
  /** Ours, not the service's: stands in place of the locations when none is near. */
  readonly status?: 'proximityError';
}

export interface NearbyStores {
  readonly geoLocations: readonly NearbyLocation[];
}

export interface TrackingRequest {
  /**
   * A tuple of one: a second position in the same request would not compile.
   */
  readonly payload: readonly [
    {
      readonly trackingId: string;
      readonly latitude: number;
      readonly longitude: number;
      readonly additionalInfo: {
        readonly stores: readonly { readonly id?: number | string; readonly code?: string }[];
      };
    },
  ];
}

interface TrackingError {
  readonly statusCode?: number;
  readonly error?: string;
  readonly message?: string;
}

/**
 * Compare `status` first; that is what lets the compiler offer `payload` or `errors`.
 */
export type TrackingAnswer =
  | {
      readonly status: 'OK';
      readonly payload: { readonly stores: readonly [{ readonly id: number | string }] };
    }
  | { readonly status: 'ERROR'; readonly errors: readonly [TrackingError] };

/** A punch in the form of the store's time clocks. The fields travel in this order. */
export interface TransporterPunch {
  /**
   * `JSON.stringify` follows the order in which the object's keys were set, which this interface
   * cannot enforce, so whoever builds the punch must set them in this order.
   */
  readonly qinNbr: string;
  readonly deptNbr: string;
  readonly punchType: PunchType;
  readonly extraData: string;
  readonly storeNbr: string;
  readonly divNbr: string;
  readonly jobNbr: string;
  readonly timeCode: string;
  readonly clockName: string;
  readonly punchDateTime: string;
}

export type TransporterAnswer = readonly { readonly respCode?: number; readonly respMsg?: string }[];

/** A punch for the punch service. Times travel as ISO 8601 in UTC, and what is undefined is left out. */
export interface ServicePunchRequest {
  readonly actionTime?: Moment;
  readonly businessUnit?: string;
  readonly clockName: string;
  readonly countryCode: string;
  /**
   * Either true or left out, never false.
   */
  readonly isMinor?: true;
  readonly lastPunchTime?: Moment;
  readonly lastPunchType?: PunchType;
  readonly latitude?: number;
  readonly longitude?: number;
  readonly isGeoVal: boolean;
  readonly parentName: string;
  readonly punchButtonState?: string;
  readonly punchTime: Moment;
  readonly punchType: PunchType;
  readonly reasonName?: string;
  /**
   * Unlike undefined, null survives `JSON.stringify` and reaches the service as null.
   */
  readonly schedules: readonly ShiftTimes[] | null;
  readonly shifts: Shifts;
  readonly siteNumber: number;
  readonly timeZone: string;
  readonly isConnectedToStoreWifi: boolean;
}
