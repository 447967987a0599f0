import { moment } from '@velmora/dates';

/** The age of a time in seconds or milliseconds since the epoch, such as "5m" or "1h". */
export function getMomentString(time: number | string, now = Date.now()) {
  const milliseconds = Number(time) * (String(time).length > 10 ? 1 : 1000);
  const words = moment(milliseconds).locale('en').from(now, true).split(' ');
  return `${Number(words[0]) || 1}${words.at(-1)?.[0]}`;
}
