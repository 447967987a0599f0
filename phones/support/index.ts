import { test as journey } from '../../journeys/support';
import { PHONES_FOLDER } from '../../scripts/lib/bundle';
import { Device } from '../native/Device';
import { type Offers, readOffers, type System } from '../offers';
import { Phone } from './Phone';

export { expect, people, stores } from '../../journeys/support';

/** The test runner would end all walks of the process for one rejected promise of the app. */
function takeRejections(report: (reason: unknown) => void) {
  const others = process.listeners('unhandledRejection');
  process.removeAllListeners('unhandledRejection').on('unhandledRejection', report);
  return () => {
    process.off('unhandledRejection', report);
    for (const other of others) process.on('unhandledRejection', other);
  };
}

export interface PhoneOptions {
  readonly system: System;
}

/** Each walk has a company and a phone of its own. Whatever goes wrong in the app fails it. */
export const test = journey.extend<{ phone: Phone }, PhoneOptions & { offers: Offers }>({
  system: ['android', { option: true, scope: 'worker' }],

  offers: [async ({ system }, use) => use(await readOffers(system)), { scope: 'worker' }],

  phone: async ({ gateway, offers, system }, use) => {
    const device = new Device({
      system,
      offers,
      bundle: `${process.env.VELMORA_PHONES ?? PHONES_FOLDER}/${system}.js`,
      gatewayUrl: gateway.url,
      now: gateway.clock.now,
    });
    const giveBackRejections = takeRejections(reason => device.engine.faults.report(reason));
    const phone = new Phone(device, system);
    await use(phone);
    device.close();
    giveBackRejections();
    phone.checkApp();
  },
});
