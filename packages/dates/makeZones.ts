// Writes zones.json. Run it after updating moment-timezone: npx tsx packages/dates/makeZones.ts
import { writeFileSync } from 'node:fs';
import moment from 'moment-timezone';
import 'moment-timezone/moment-timezone-utils';

/**
 * Matches 'America/Chicago', 'Etc/UTC' and 'CST6CDT', but not 'Europe/Paris'.
 */
const OURS =
  /^(America|Pacific|US|Canada|Mexico)\/|^(Etc\/)?(UTC|GMT)$|^Europe\/London$|^[ECMP]ST\d[ECMP]DT$/;

const zones = moment.tz
  .names()
  .filter(name => OURS.test(name))
  .map(name => moment.tz.zone(name));
const bundle = { version: moment.tz.dataVersion, zones, links: [], countries: [] };
/**
 * Keeps the rules for 2010 to 2060 only and turns zones with identical rules into links, which
 * makes the file smaller.
 */
const packed = moment.tz.filterLinkPack(bundle as never, 2010, 2060);

writeFileSync(new URL('zones.json', import.meta.url), `${JSON.stringify(packed, null, 2)}\n`);
