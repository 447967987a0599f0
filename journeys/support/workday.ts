import type { Gateway, Person } from '@velmora/gateway';
import { type App, people, stores } from './index';

/** Friday, 12 March 2027, at the store: Wednesday lacks its clock out, and Tuesday has been adjusted. */
export async function beginFriday(app: App, gateway: Gateway, person: Person = people.hourly) {
  gateway.clock.set('2027-03-12T16:00:00-06:00');
  gateway.wifi.store = stores.supercenter;
  gateway.time.punchAtStoreClock(person, 'clockIn', '2027-03-12 09:00');
  gateway.time.timeOff.holdAnswers();
  await app.page.clock.install({ time: gateway.clock.now() });
  await app.open();
  await app.standAt(stores.supercenter);
  await app.signIn(person);
}
