import { moment } from '@velmora/dates';

export const DEFAULT_NOTIFICATION_TILE = 'DefaultNotificationTile';
export const TIMESHEET_EDIT = 'timesheetedit';

/** The tiles read further fields. */
interface CustomPayload {
  readonly category?: string;
  /** "r" waits for this associate's answer, "a" was accepted. */
  readonly swappeeStatusCode?: string;
  readonly lastUpdatedTimestamp?: string;
  readonly lostShift?: { readonly shiftId?: string | number };
  readonly [field: string]: unknown;
}

export interface MetaData {
  readonly alertId: string | number;
  readonly createTs: string;
  readonly readInd?: boolean;
  readonly deleteInd?: boolean;
  /** Whatever a tile notes on its message. */
  readonly state?: unknown;
  readonly alertTitle?: string;
  readonly alertText?: string;
  readonly customPayload?: CustomPayload | null;
  /** Its place among the messages of its kind, and among all. */
  readonly componentOrder?: number;
  readonly index?: number;
}

export interface InboxMessage {
  /** Which tile shows it. */
  readonly component: string;
  readonly metaData: MetaData;
}

/** By message id. */
export type InboxCache = Readonly<Record<string, readonly [InboxMessage]>>;

export const isMessage = (value: unknown): value is InboxMessage =>
  typeof (value as InboxMessage | null)?.component === 'string' &&
  (value as InboxMessage).metaData?.alertId != null;

export const idOf = ({ metaData }: InboxMessage) => String(metaData.alertId);
export const messagesIn = (cache: InboxCache) => Object.values(cache).map(([message]) => message);

/** The service sends such a message once, and keeps its flags. */
export const hasServiceId = (message: InboxMessage) => idOf(message).includes('-');

export const isTimeSheetEdit = ({ metaData }: InboxMessage) =>
  metaData.customPayload?.category === TIMESHEET_EDIT;

export const withFields = (message: InboxMessage, fields?: Partial<MetaData>): InboxMessage => ({
  ...message,
  metaData: { ...message.metaData, ...fields },
});

/** The kinds of message that have a tile: their layout keys, in lower case. */
export const TILE_KEYS = [
  'defaultnotificationtile',
  'torwidget',
  'ssraccept',
  'ssrdeny',
  'ssrclose',
  'ssrpending',
  'schedmod',
] as const;

function hasTile({ component, metaData }: InboxMessage) {
  const key = component.toLowerCase();
  // The tile of a request shows nothing once that has been answered.
  if (key === 'ssrpending') return metaData.customPayload?.swappeeStatusCode === 'r';
  return (TILE_KEYS as readonly string[]).includes(key);
}

export const isListed = (message: InboxMessage) =>
  !message.metaData.deleteInd &&
  hasTile(message) &&
  (message.component !== DEFAULT_NOTIFICATION_TILE || !!message.metaData.alertTitle);

export const timeOf = ({ metaData }: InboxMessage) => new Date(metaData.createTs).getTime() || 0;

export function filterOldNotification(
  messages: readonly InboxMessage[],
  generalDays: number,
  timeSheetDays: number,
) {
  const daysAgo = (days: number) => moment().subtract(days, 'days').valueOf();
  const [general, timeSheet] = [daysAgo(generalDays), daysAgo(timeSheetDays)];
  return messages.filter(message => timeOf(message) >= (isTimeSheetEdit(message) ? timeSheet : general));
}

/** What the inbox lists, in no order. */
export const findListed = (
  cache: InboxCache,
  limits: { readonly general: number; readonly timeSheet: number },
) => filterOldNotification(messagesIn(cache).filter(isListed), limits.general, limits.timeSheet);

/** Newest first, each told its place. */
export function sortNotificationByTime(messages: readonly InboxMessage[]) {
  const seen = new Map<string, number>();
  return [...messages]
    .sort((one, other) => timeOf(other) - timeOf(one))
    .map((message, index) => {
      const componentOrder = seen.get(message.component) ?? 0;
      seen.set(message.component, componentOrder + 1);
      return withFields(message, { componentOrder, index });
    });
}

export const getNotificationLoggerInfo = (cache: InboxCache) =>
  Object.entries(cache).map(([alertId, [{ component, metaData }]]) => ({
    alertId,
    widgetId: component,
    createTs: metaData.createTs,
    readInd: metaData.readInd,
  }));
