/*
 * Builds the texts that go with a punch: the reader's name, the punch's timestamp and the extra
 * field on its circumstances. These are plain formatters, so the caller gathers location, store
 * number and server time beforehand. Store numbers share one padding rule, and times are written
 * in the zone that is passed in.
 */
import type { LocationFix } from '../../services/requestGeoLocation';
import { getMomentObject, type TimeValue } from '../../shared/dates';
import { type PunchType, punchSeconds } from '../../shared/punchCodes';
import { SEND_PUNCH_TIMESTAMP_FORMAT, TZ_SIMPLE_UPPERCASE } from '../../shared/timeFormats';

export const CLOCK_NAME = 'HBX95';

/**
 * 100 becomes 00100, while a longer number such as 123456 stays whole.
 */
const numberOfZeros = (value: string | number) => String(value).padStart(5, '0');

export const getReader = (storeNumber: string) =>
  storeNumber && `${CLOCK_NAME}.S${numberOfZeros(storeNumber)}.US`;

/**
 * The real seconds, the last two digits, give way to those set for the punch type: a clock in at
 * 09:05:37 ends in 090500.
 */
export const handleTimestamp = (punchTime: TimeValue, zone: string, punchType: PunchType) =>
  getMomentObject(punchTime, zone).format(SEND_PUNCH_TIMESTAMP_FORMAT).slice(0, -2) + punchSeconds[punchType];

function getMyLocation(location: LocationFix | null) {
  const coords = location?.position.coords;
  return coords ? { lat: String(coords.latitude), long: String(coords.longitude) } : null;
}

interface ExtraFacts {
  readonly serverTime: number;
  readonly storeNumber: string;
  readonly timeZone: string;
  readonly isDst: boolean;
  readonly parentName: string;
  readonly location: LocationFix | null;
  readonly sFlag: string;
  readonly validationFlag?: 'Y' | 'N';
  readonly isOnStoreWifi: boolean;
}

const yesOrNo = (flag: boolean) => (flag ? 'Y' : 'N');

/** The circumstances of a punch, in the one text field that the store's time clocks have for them. */
export function getExtra(facts: ExtraFacts) {
  const now = getMomentObject(facts.serverTime, facts.timeZone);
  const place = getMyLocation(facts.location);
  const fields = [
    `Dst=${facts.isDst ? 'T' : 'F'}`,
    `TZNAME=GMT${now.format(TZ_SIMPLE_UPPERCASE)}${yesOrNo(facts.isDst)}`,
    `Actiontime=${now.format(SEND_PUNCH_TIMESTAMP_FORMAT)}`,
    `DKT=${numberOfZeros(facts.storeNumber)}`,
    `S=${facts.sFlag}`,
    place && `g=${place.lat},${place.long}^`,
    `PN=${facts.parentName}^`,
    facts.validationFlag && `VL=${facts.validationFlag}`,
    `W=${yesOrNo(facts.isOnStoreWifi)}`,
  ];
  // An absent location or validation flag is null or undefined here. Unfiltered, it would join as
  // an empty text and leave a doubled ampersand.
  return fields.filter(Boolean).join('&');
}
