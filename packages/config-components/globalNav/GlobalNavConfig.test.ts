/*
 * Runs the menu service against a fake server, a fake remote configuration and fake timers,
 * covering requests, caching, retries, fallback and pushed changes. Each test starts with a new
 * service whose menus stay fresh for five minutes. The default answer puts the user id from the
 * request header into the title, so a test can tell whose menu it received.
 */
import { fakeRemoteConfig, fakeServer } from '@velmora/platform/testing';
import { GlobalNavConfigService } from './GlobalNavConfig';

const ana = {
  userId: 'ana',
  country: 'US',
  siteId: '100',
  division: '1',
  env: 'prod',
  market: '311',
  bundleId: 'app',
  state: 'IL',
  deviceType: 'COPE',
  appVersion: '1.0.0',
  domain: 'distribution center',
};
const ben = { ...ana, userId: 'ben' };

const menuOf = (title: string) => ({ globalNavs: [{ title }] });

let service: GlobalNavConfigService;

beforeEach(async () => {
  jest.useFakeTimers();
  fakeServer.answer('/globalnav/', ({ headers }) => menuOf(`for ${headers['x-userid']}`));
  service = new GlobalNavConfigService();
  await service.initialize({
    baseURL: 'https://gateway.example',
    forceRefreshInterval: 300_000,
    refreshTokenCallback: request => request,
  });
});
afterEach(() => jest.useRealTimers());

test('the request says whose menu it wants', async () => {
  await service.fetchConfig(ana);

  expect(fakeServer.requests()).toMatchObject([
    {
      url: 'https://gateway.example/globalnav/v2?division=1&environment=prod&market=311&bundleId=app&state=IL&deviceType=COPE&os=ios&siteId=100&domain=distribution+center',
      headers: {
        'x-appid': 'globalnav',
        'x-countrycode': 'US',
        'x-storenumber': '100',
        'x-appversion': '1.0.0',
      },
    },
  ]);
});

test('a menu is reused for five minutes, and only for the same person', async () => {
  await service.fetchConfig(ana);
  // This is one millisecond short of the 300,000 ms interval. The next millisecond makes the age
  // equal to the interval, which no longer counts as fresh.
  jest.advanceTimersByTime(299_999);
  await service.fetchConfig(ana);
  expect(fakeServer.requests()).toHaveLength(1);

  jest.advanceTimersByTime(1);
  await service.fetchConfig(ana);
  expect(fakeServer.requests()).toHaveLength(2);
  expect(await service.fetchConfig(ben)).toEqual(menuOf('for ben'));
});

test("a menu that came while the device's clock was ahead is fetched again", async () => {
  const now = Date.now();
  // The menu is saved with a time three hours ahead. Once the clock is set back, that time lies in
  // the future, and the entry must not pass as fresh.
  jest.setSystemTime(now + 3 * 60 * 60_000);
  await service.fetchConfig(ana);
  jest.setSystemTime(now);
  await service.fetchConfig(ana);

  expect(fakeServer.requests()).toHaveLength(2);
});

test('a busy server is asked twice more, 15 seconds apart', async () => {
  // The request being answered is already counted, so the first two get a 503 and the third, the
  // last that the service makes, gets the menu.
  fakeServer.answer('/globalnav/', () =>
    fakeServer.requests().length < 3 ? fakeServer.reply(503) : menuOf('at last'),
  );
  const menu = service.fetchConfig(ana);

  // Requests went out at 0 and 15 seconds. The third is due at 30 seconds, which the remaining
  // 1000 ms reach.
  await jest.advanceTimersByTimeAsync(29_000);
  expect(fakeServer.requests()).toHaveLength(2);
  await jest.advanceTimersByTimeAsync(1000);
  expect(await menu).toEqual(menuOf('at last'));
});

test.each([
  ['no content', fakeServer.reply(204)],
  ['an error', fakeServer.reply(500)],
  ['a web page', '<h1>Accept our terms</h1>'],
])('after %s the last menu on the device stands in', async (_, answer) => {
  // Fills the one cache entry with Ana's menu. It is not fresh for Ben, but it is all there is
  // when his request brings nothing.
  await service.fetchConfig(ana);
  fakeServer.answer('/globalnav/', answer);

  expect(await service.fetchConfig(ben)).toEqual(menuOf('for ana'));
});

// In the second row two values are missing, and the complaint is about the division because its
// rule comes before that of the market.
test.each([
  [{ siteId: '1234567' }, 'Site id should be a valid string.'],
  [{ division: undefined, market: undefined }, 'Division should be a valid string.'],
])('the parameters %j are refused', (wrong, complaint) =>
  expect(service.fetchConfig({ ...ana, ...wrong })).rejects.toThrow(complaint),
);

describe('a reported change', () => {
  const listener = jest.fn();

  async function report(change: { scopeChanges?: string[]; changeUpdateTime?: number } = {}) {
    fakeRemoteConfig.push('GLOBAL_NAV', change);
    // Moves the clock by nothing but lets the promises of the change handler settle.
    await jest.advanceTimersByTimeAsync(0);
  }

  beforeEach(async () => {
    listener.mockClear();
    await service.fetchConfig(ana);
    service.addListener(listener);
  });

  // "PROD/us/" matches because case and empty segments are ignored. "prod/CA" hides the matching
  // "prod" behind it, since only the first entry counts. "prod/US/1/311" is deeper than the menu's
  // scope, an empty list makes the scope check throw, and an update time of 1 is older than the
  // cached menu.
  test.each([
    [{}, 1],
    [{ scopeChanges: ['PROD/us/'] }, 1],
    [{ scopeChanges: ['prod/CA', 'prod'] }, 0],
    [{ scopeChanges: ['prod/US/1/311'] }, 0],
    [{ scopeChanges: [] }, 0],
    [{ changeUpdateTime: 1 }, 0],
  ])('%j brings %i new menus', async (change, count) => {
    await report(change);

    expect(listener).toHaveBeenCalledTimes(count);
  });

  test('is dropped within two minutes of the last', async () => {
    await report();
    jest.advanceTimersByTime(60_000);
    await report();
    expect(listener).toHaveBeenCalledTimes(1);

    // 60 and 61 seconds make 121 since the first report, just past the pause of 120. The report
    // dropped in between did not prolong it.
    jest.advanceTimersByTime(61_000);
    await report();
    expect(listener).toHaveBeenCalledTimes(2);
  });

  test('does not hand one person’s menu to the next', async () => {
    // Ana's refresh hangs for a second, during which Ben's fetch becomes the latest request. When
    // her menu arrives, the user ids differ and the listener is skipped.
    fakeServer.answer('/globalnav/', () => new Promise(resolve => setTimeout(resolve, 1000, menuOf('late'))));
    await report();
    fakeServer.answer('/globalnav/', menuOf('for ben'));
    await service.fetchConfig(ben);
    await jest.advanceTimersByTimeAsync(1000);

    expect(listener).not.toHaveBeenCalled();
  });
});
