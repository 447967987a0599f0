/*
 * Takes batches of log and telemetry records and keeps the newest in memory, one list per path.
 * The same array is served to the browser and returned to the caller, so it is changed in place
 * and never replaced.
 */
import { type Desk, Refusal } from '../desk';

export interface LogRecord {
  readonly level: string;
  readonly id?: string;
  readonly message: string;
  readonly fields: Readonly<Record<string, unknown>>;
  readonly session: string;
  readonly userInfo: Readonly<Record<string, string>>;
}

export interface TelemetryRecord {
  readonly kind: string;
  readonly appName?: string;
  readonly name?: string;
  readonly params?: Readonly<Record<string, string>>;
  readonly userId?: string;
}

const MOST_KEPT = 10_000;

function collect<Item>(desk: Desk, path: string) {
  const records: Item[] = [];
  desk.open('POST', path, ({ body }) => {
    if (!Array.isArray(body)) throw new Refusal(400, 'A collector takes a list of records');
    records.push(...body);
    // With 10,003 records the oldest 3 go; below the limit the count is negative and `splice`
    // removes nothing.
    records.splice(0, records.length - MOST_KEPT);
  });
  // For a developer to read in the browser.
  desk.open('GET', path, () => records);
  return records;
}

export const addCollectors = (desk: Desk) => ({
  logs: collect<LogRecord>(desk, '/analytics/velmora'),
  telemetry: collect<TelemetryRecord>(desk, '/telemetry'),
});
