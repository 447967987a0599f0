import type { ScheduleItems } from './records';

let count = 0;
const changes = new Map<string, number>();

/** Numbers the requests and the changes of schedules in their order. Answers come in any order. */
export const nextNumber = () => ++count;

/** For a change that this device knows of. */
export const noteChange = (qin: string) => void changes.set(qin, nextNumber());

export const hasChangedSince = (qin: string, request: number) => (changes.get(qin) ?? 0) > request;

/** For one place that keeps answers: leaves out the days for which it has the answer to a later request. */
export function createLatestFilter() {
  const latest = new Map<string, number>();
  return (qin: string, request: number, items: ScheduleItems): ScheduleItems => {
    const days = Object.entries(items).filter(([date]) => (latest.get(`${qin} ${date}`) ?? 0) <= request);
    for (const [date] of days) latest.set(`${qin} ${date}`, request);
    return Object.fromEntries(days);
  };
}
