// Every main screen, in English at a phone's width and in Spanish at a small handheld's.
import { type App, expect, people, test } from './support';
import { expectAccessible } from './support/accessibility';

const DEVICES = [
  { locale: 'en-US', viewport: { width: 390, height: 844 } },
  { locale: 'es-MX', viewport: { width: 320, height: 568 } },
];

async function inspect(app: App, name: string) {
  await app.look(name);
  await test.step(name, () => expectAccessible(app.page, 10_000));
}

for (const device of DEVICES) {
  test.describe(`in ${device.locale}`, () => {
    test.use(device);

    test('the screens on the way in are accessible', async ({ app, gateway }) => {
      await app.open();
      await app.text(/^(EN|ES)$/).click();
      await expect(app.element('closeButton')).toBeVisible();
      await inspect(app, 'language');
      await app.element('closeButton').click();

      const mend = gateway.faults.fail('/sign-on/token');
      await app.authenticate(people.hourly);
      await expect(app.element('errorMessage')).toBeVisible();
      await inspect(app, 'sign-in-failed');
      mend();

      await app.restart();
      await app.reachMain(people.hourly);
      await expect(app.element('GotItButton')).toBeVisible();
      await inspect(app, 'news');
      await app.dismissWhatsNew();
      await inspect(app, 'home');

      await app.page.context().setOffline(true);
      await inspect(app, 'home-offline');
      await app.page.context().setOffline(false);

      await app.chooseInMenu(/^(Settings|Ajustes)$/);
      await app.text(/^(App version|Versión)$/).click();
      await expect(app.element('section-list')).toBeVisible();
      await inspect(app, 'versions');
    });
  });
}
