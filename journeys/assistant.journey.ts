/*
 * Walks through the assistant as an associate would: questions are asked in the chat, and the
 * cards that come back lead to maps, item details, documents, videos, feedback, schedules and
 * talks. Most steps are checked on the page, and the gateway's records confirm what was really
 * sent, such as print jobs or feedback. Faults are switched on just before the step they concern
 * and mended before the retry. Some tests go into the frames of maps and articles, or replace a
 * browser feature before the app loads.
 */
import type { Page } from '@playwright/test';
import { expect, people, test } from './support';
import { ask, newest, openAssistant } from './support/assistant';

const CONVERSE = '/assistant/converse';

/**
 * Several maps can be in the page at once, one for each card and one for the full screen, so the
 * last visible one is taken. The locator looks the frame up anew at each use and therefore follows
 * when another map is opened.
 */
const shownMap = (page: Page) =>
  page.getByTestId('MapWebView').filter({ visible: true }).last().contentFrame();

/** Between the two of these elements that are nearest to each other. */
function leastDistance(elements: Element[]) {
  const places = elements.map(element => element.getBoundingClientRect());
  // Pairing each element only with those after it measures every pair once: three elements give
  // 0-1, 0-2 and 1-2. Places are compared by their top left corners.
  const distances = places.flatMap((one, index) =>
    places.slice(index + 1).map(other => Math.hypot(one.x - other.x, one.y - other.y)),
  );
  // Math.min of nothing is Infinity, which would pass a "greater than" check before two pins are
  // drawn. Zero keeps the poll waiting instead.
  return distances.length > 0 ? Math.min(...distances) : 0;
}

test("from a question to an item's pin on the map, its details and the stores nearby", async ({
  app,
  page,
  gateway,
}) => {
  await openAssistant(app);
  await ask(app, 'Where are the snacks?');
  // Polls because the pins are drawn some time after the card appears. More than 10 pixels between
  // the nearest two means that no pins lie on top of each other.
  await expect
    .poll(() => shownMap(page).locator('.pin-group').evaluateAll(leastDistance))
    .toBeGreaterThan(10);
  await app.look('several items');
  await app.press('Store map');

  await expect(app.text('13 items')).toBeVisible();
  await expect(shownMap(page).getByRole('button', { name: 'A5-1' })).toBeVisible();
  await app.look('listing');
  await shownMap(page).getByRole('button', { name: 'A7-3' }).click();
  await expect(app.text('See all results')).toBeVisible();
  await expect(app.element('ChatCard.ItemCard.StoreView-0')).toContainText('Spring Water');
  await app.look('one aisle');

  await app.press('See all results');
  // Each round scrolls to the last row loaded so far and a little further, then gives the item
  // half a second to appear. The short timeout matters: a long wait inside would use up the time
  // for further scrolling.
  await expect(async () => {
    await page
      .getByTestId(/^ChatCard.ItemCard.StoreView/)
      .last()
      .scrollIntoViewIfNeeded();
    await page.mouse.wheel(0, 600);
    await expect(app.text('Sunny Porch Green Tea Bags, 40 ct')).toBeVisible({ timeout: 500 });
  }).toPass();
  await page.getByRole('tab', { name: 'korvani.example' }).click();
  await expect(app.element('ChatCard.ItemCard.OnlineView-0')).toBeInViewport();
  await app.look('online');
  await app.press('Back');

  await ask(app, 'Where are batteries?');
  await expect(page.getByTestId('MapWebView').first().contentFrame().getByLabel('C6-7')).toBeInViewport();
  await app.look('one item');
  await app.text('Voltline AA Batteries, 16 ct').click();
  await expect(app.element('ItemBarcode')).toContainText('079990050081');
  await app.look('details');
  await app.element('ItemImage').click();
  await app.look('picture');
  await app.element('DialogCloseBtn').click();

  const mend = gateway.faults.fail('/stores/nearby');
  await app.press('Check nearby stores');
  await expect(app.text('Unable to get nearby stores')).toBeVisible();
  await app.look('nearby failed');
  mend();
  await app.press('Try again');
  await expect(app.element('NearbyStoreNumber-0')).toHaveText('Supercenter #318');
  await expect(app.element('NearbyStoreInventory-0')).toContainText('in stock');
  await app.look('nearby');
  await app.press('Back');
  await app.element('ItemQrCode').scrollIntoViewIfNeeded();
  await app.look('details, further down');

  // A map that is opened before the first has arrived is asked for a second time.
  const tokens = gateway.requests('/instore-maps/').map(({ headers }) => headers.authorization);
  // One undefined in the set means that no map request carried an authorization header. An empty
  // list of requests would fail too, since it gives an empty set.
  expect(new Set(tokens)).toEqual(new Set([undefined]));
});

test("pages cannot reach the app's storage, and only the map's own messages count", async ({ app, page }) => {
  // Runs inside the frame under test. In a sandboxed frame without an origin of its own, merely
  // touching localStorage throws, so "refused" is the wanted result and a number means that
  // storage was within reach.
  const readStorage = () => {
    try {
      return localStorage.length;
    } catch {
      return 'refused';
    }
  };
  await openAssistant(app);
  await ask(app, 'Where are the snacks?');
  await app.press('Store map');
  await expect(shownMap(page).getByRole('button', { name: 'A5-1' })).toBeVisible();
  expect(await shownMap(page).locator('body').evaluate(readStorage)).toBe('refused');

  // Messages arrive in order, so the second shows that the first has been passed over.
  const click = (aisle: string) =>
    JSON.stringify({ type: 'PIN_CLICKED', payload: { data: { zone: 'A', aisle } } });
  // Sends what a tapped pin in aisle 7 would send, but from the app's own window instead of the
  // map's frame. A real tap brings up "See all results", so that button must stay hidden here.
  await page.evaluate(
    webView =>
      new Promise(resolve => {
        // The timeout lets the other listeners of the same message finish before the page is
        // checked.
        addEventListener('message', ({ data }) => data === 'done' && setTimeout(resolve));
        postMessage({ webView }, '*');
        postMessage('done', '*');
      }),
    click('7'),
  );
  await expect(app.element('SeeAllBtn')).toBeHidden();
  await app.press('Back');

  await ask(app, 'How do I lift a heavy box?');
  await app.press('How to lift safely');
  const article = page.getByTestId('browserPage').contentFrame();
  await expect(article.getByRole('heading')).toHaveText('How to lift safely');
  expect(await article.locator('body').evaluate(readStorage)).toBe('refused');
  await app.look('browser');
});

test('a map that was to zoom in while another screen covered it does so when it is shown again', async ({
  app,
  page,
}) => {
  await openAssistant(app);
  await ask(app, 'Where are batteries?');
  const map = shownMap(page);
  const container = map.locator('#map-container');
  // A width that begins with 1 to 9 shows that the map has been laid out. Hiding it earlier would
  // test a map that had never been drawn.
  await expect(container).toHaveAttribute('style', /width: [1-9]/);

  // A covered frame keeps its own size, while all that is in it has none.
  await map.locator('body').evaluate((body: HTMLElement) => {
    body.hidden = true;
    // The function belongs to the map's page and is unknown to the types, hence Reflect.get. It is
    // called while the body has no size, where a zoom worked out from the measured width would
    // come to nothing.
    Reflect.get(window, 'centerAndZoomPins')(2);
    body.hidden = false;
  });

  await expect(container).toHaveAttribute('style', /width: [1-9]/);
  await expect(map.getByLabel('C6-7')).toBeInViewport();
});

test('a store that is being remodelled has no map, and the rest of the card works', async ({ app }) => {
  await openAssistant(app, people.otherStore);
  await ask(app, 'Where is the science kit?');
  await expect(app.text('Store maps are unavailable during remodels.')).toBeVisible();
  await app.look('remodel');
  await ask(app, 'Where is the milk?');
  await app.look('remodel, several');
});

test('a spoken question is asked, and a browser that cannot listen says so', async ({
  app,
  page,
  gateway,
}) => {
  // An init script runs before the page's own scripts, so it has to be added before the assistant
  // is opened. The app then finds this recogniser under both the standard and the prefixed name.
  await page.addInitScript(() => {
    class Recogniser extends EventTarget {
      start() {
        const tell = (type: string, fields = {}) =>
          this.dispatchEvent(Object.assign(new Event(type), fields));
        // The functions say and fail exist only once listening has started, and they speak for the
        // recogniser started last. The test therefore waits for "Stop listening" before it calls
        // either.
        Object.assign(window, {
          say(transcript: string) {
            // Has the shape of a browser's result event: a list of results, each a list of
            // alternatives that also carries isFinal. The end event follows, as it does when a
            // speaker stops.
            tell('result', {
              resultIndex: 0,
              results: [Object.assign([{ transcript, confidence: 1 }], { isFinal: true })],
            });
            tell('end');
          },
          fail: (error: string) => tell('error', { error }),
        });
        tell('start');
      }
      abort() {}
    }
    Object.assign(window, { SpeechRecognition: Recogniser, webkitSpeechRecognition: Recogniser });
  });
  await openAssistant(app);

  await app.element('SpeakInputButton').click();
  await expect(app.button('Stop listening')).toBeVisible();
  await app.look('listening');
  await page.evaluate('say("store sales yesterday")');
  await expect(newest(app, 'ChatCard.StoreSalesCard')).toBeVisible();
  // A final result and the end event both arrive for one sentence, and together they may send the
  // question only once.
  expect(gateway.requests(CONVERSE)).toHaveLength(1);

  await app.press('Speak');
  await expect(app.button('Stop listening')).toBeVisible();
  await page.evaluate('fail("audio-capture")');
  await expect(app.text(/^Voice input isn't available/)).toBeVisible();
  await app.look('no microphone');
  await app.press('OK');
  await expect(app.button('Speak')).toBeVisible();
});

test('a modular is opened and printed, and a print that fails is told', async ({ app, page, gateway }) => {
  // Starts from an open document. The print button must be disabled until a printer has been
  // selected, also the second time, when one was chosen before.
  async function printOn(printer: string) {
    await app.element('PrintModPdfBtn').click();
    await expect(app.element('printButton')).toBeDisabled();
    await app.look('print');
    await app.element('dropDownContainer').click();
    await page.getByRole('radio', { name: printer }).click();
    await app.look('printers');
    await app.press('Select Printer');
    await app.element('printButton').click();
  }

  await openAssistant(app);
  await ask(app, 'Dairy modulars');
  await app.element('ListItem.Current').click();
  await app.element('SortSelect').click();
  await page.getByRole('menuitem', { name: 'Category Name' }).click();
  await expect(page.getByTestId(/^ListItem\.90/).first()).toContainText('Cheese and Butter');
  await app.look('list');

  // Set before the document is opened, so that its very first load fails and "Try again" has
  // something to mend.
  const mend = gateway.faults.fail('/assistant/stream');
  await app.text('901 - Milk').click();
  await expect(app.text('There was an error getting the modular PDF.')).toBeVisible();
  await app.look('document failed');
  mend();
  await app.press('Try again');
  await expect(page.getByRole('document', { name: '901 - Milk' }).locator('canvas')).toHaveCount(2);
  await app.look('document');

  await printOn('Backroom');
  await expect(app.text('Documents sent to printer')).toBeVisible();
  await app.look('sent');
  await expect
    .poll(() => gateway.assistant.printJobs)
    .toMatchObject([{ planId: 90101, storeNbr: '100', printerInfo: { hostName: 'Backroom' } }]);

  await printOn('Claims (offline)');
  await expect(app.element('unsentNotice')).toContainText('Claims (offline)');
  // The message of the first, successful print must not be showing beside the notice about the
  // second.
  await expect(app.text('Documents sent to printer')).toBeHidden();
  await app.look('print failed');
});

test('a long modular holds pixels only for the pages near the screen', async ({ app, page }) => {
  // Readers mend a missing table of contents, so forty empty pages need no more than this.
  const kids = Array.from({ length: 40 }, (_, index) => index + 3);
  // Objects 1 and 2 are the catalog and the page tree, so the pages take the numbers 3 to 42. The
  // Kids entry must list exactly these, beginning with "3 0 R 4 0 R".
  const body = [
    '%PDF-1.4',
    '1 0 obj << /Type /Catalog /Pages 2 0 R >> endobj',
    `2 0 obj << /Type /Pages /Count 40 /Kids [${kids.map(id => `${id} 0 R`).join(' ')}] >> endobj`,
    ...kids.map(id => `${id} 0 obj << /Type /Page /Parent 2 0 R /MediaBox [0 0 612 792] >> endobj`),
    'trailer << /Root 1 0 R >>',
  ].join('\n');
  // Answers in place of the gateway, and has to be in force before the modular is opened.
  await page.route('**/assistant/stream?*', route => route.fulfill({ body, contentType: 'application/pdf' }));
  const pages = page.getByRole('document').locator('canvas');
  await openAssistant(app);
  await ask(app, 'Cereal modular');
  await app.element('ModularDetailItem0').click();

  // A canvas of width 0 holds no pixels. At first the second page is drawn and the fortieth, index
  // 39, is not; after scrolling to the end it is the other way round, so pages left behind give
  // their pixels back.
  await expect(pages.nth(1)).not.toHaveJSProperty('width', 0);
  await expect(pages.nth(39)).toHaveJSProperty('width', 0);

  await pages.last().scrollIntoViewIfNeeded();
  await expect(pages.last()).not.toHaveJSProperty('width', 0);
  await expect(pages.first()).toHaveJSProperty('width', 0);
  await expect(app.text('There was an error getting the modular PDF.')).toBeHidden();
});

test('feedback arrives with the drawing on its screenshot', async ({ app, page, gateway }) => {
  await openAssistant(app);
  await ask(app, 'Where are batteries?');
  // Measured while the chat is still showing, because the screenshot pictures the chat and the
  // form covers it later. The place is used at the end to find the bar in the picture.
  const whiteBar = await app.element('SearchButton').boundingBox();
  await app.press('Not helpful');
  await expect(app.element('submitButton')).toBeDisabled();
  await page.getByRole('checkbox', { name: 'The information is wrong' }).click();
  await page.getByLabel('How can we improve?').fill('They moved to the checkouts');

  await app.element('editScreenshot').click();
  await page.getByRole('radio', { name: 'green' }).click();
  // Hovering puts the pointer in the middle of the canvas, where the line then begins. The steps
  // produce moves in between, as a finger would.
  await app.element('drawingCanvas').hover();
  await page.mouse.down();
  await page.mouse.move(300, 300, { steps: 5 });
  await page.mouse.up();
  await expect(app.element('undoButton')).toBeVisible();
  await app.look('drawing');
  await app.press('Save');
  await expect(app.element('drawingCanvas')).toBeHidden();
  await app.look('form');
  await app.press('Submit feedback');

  await expect(app.text('Thanks for the feedback.')).toBeVisible();
  await app.look('thanks');
  await expect.poll(() => gateway.assistant.feedback).toHaveLength(1);
  const [{ screenshot, ...verdict } = {}] = gateway.assistant.feedback;
  expect(verdict).toMatchObject({
    subject: 'item_location: Not Helpful',
    body: 'Complaint: The information is wrong | Feedback: They moved to the checkouts',
    like: false,
  });
  // Decodes the JPEG in the page, where the browser offers a canvas for it, and returns red,
  // green, blue and alpha of one pixel. The coordinates are pixels of the picture.
  const colorAt = (x = 0, y = 0) =>
    page.evaluate(
      async ([base64, ...place]) => {
        const picture = await createImageBitmap(
          await (await fetch(`data:image/jpeg;base64,${base64}`)).blob(),
        );
        const canvas = new OffscreenCanvas(picture.width, picture.height).getContext('2d');
        canvas?.drawImage(picture, 0, 0);
        return [...(canvas?.getImageData(...place, 1, 1).data ?? [])];
      },
      [screenshot?.toString('base64'), x, y] as const,
    );
  const [red = 0, green = 0, blue = 0] = await colorAt(195, 422);
  // JPEG alters colours slightly, so green only has to lead clearly. A pixel of 60, 180, 70 gives
  // 110 and passes, while white or grey gives 0.
  expect(green - Math.max(red, blue)).toBeGreaterThan(40);
  // The bar floats over its soft shadow, which must not turn into a grey plate.
  expect(Math.min(...(await colorAt(whiteBar?.x, whiteBar?.y)))).toBeGreaterThan(240);
});

test('a video plays, pauses and closes', async ({ app, page }) => {
  await openAssistant(app);
  await ask(app, 'How do I lift a heavy box?');
  await app.press('Play Lift safely in four steps 0:12');

  // A time from 00:01 to 00:09 proves that the video is running; 00:00 would also be shown by one
  // that never started.
  await expect(app.text(/^00:0[1-9] \/ 00:12$/)).toBeVisible();
  await app.look('playing');
  // On a busy machine the two taps can come too far apart to count as one.
  await expect(async () => {
    await app.element('videoSurface').dblclick({ position: { x: 40, y: 200 } });
    await expect(page.locator('video')).toHaveJSProperty('paused', true, { timeout: 1000 });
  }).toPass();
  await page.keyboard.press('Escape');
  await expect(page.locator('video')).toHaveCount(0);
  await expect(app.button('Search')).toBeVisible();
});

test('the overview leads to questions, and cards to their screens and to other apps', async ({ app }) => {
  await openAssistant(app);
  await app.press('What you can ask');
  await app.look('overview');
  await app.press('Associate info and metrics');
  await app.look('topic');
  await app.press('Who called in today?');

  await app.element('CallInItem0').click();
  await expect(app.text('Absence Reason')).toBeVisible();
  await app.look('call-in');
  await app.press('Back');

  await ask(app, 'Who had overtime last week?');
  await app.press('View all Overtime');
  await expect(app.text('Last week Overtime')).toBeVisible();
  await app.look('overtime');
  await app.press('Back');

  await ask(app, 'Who works in stocking today?');
  await app.press("View tomorrow's schedule");
  await expect(app.text(/^Tomorrow: /)).toBeVisible();

  await ask(app, 'Do I have new email?');
  await app.press('Open email');
  await expect(app.text('Viewing email on your phone')).toBeVisible();
  await app.look('no managed browser');
  await app.element('DialogCloseBtn').click();

  await ask(app, 'How do I clock in?');
  await app.press('Open the time clock');
  await expect(app.button('Clock in')).toBeVisible();
});

test('a question that fails can be asked again, and the next person sees nothing of the chat', async ({
  app,
  context,
  gateway,
}) => {
  await openAssistant(app);
  const mend = gateway.faults.fail(CONVERSE);
  await ask(app, 'Store availability');
  await expect(app.text(/^Sorry, there was an issue processing your request/)).toBeVisible();
  await app.look('failed');
  mend();
  await app.press('Try again');
  await expect(newest(app, 'ChatCard.ElvoCard')).toBeVisible();

  await context.setOffline(true);
  await ask(app, 'My attendance points');
  await expect(app.text('Connection lost')).toBeVisible();
  await app.look('offline');
  await context.setOffline(false);
  // The first attempt after the connection returns may still fail, so each round presses the
  // button again and waits up to three seconds for the answer.
  await expect(async () => {
    await app.page.getByRole('button', { name: 'Try again' }).first().click();
    await expect(app.text('Your points in the last six months')).toBeVisible({ timeout: 3000 });
  }).toPass();

  await app.press('Close');
  await app.signOut();
  await app.signIn(people.colleague);
  await app.element('askDunmere').click();
  await expect(app.text('Hi Ben, how can I help?')).toBeVisible();
  // Checked after the greeting, since a chat that has not been drawn yet would also contain no
  // messages.
  await expect(app.page.getByTestId('UserTextMessage')).toHaveCount(0);
});

test('the home tab downloads no card, and the chat no document viewer', async ({ app, page }) => {
  const scripts: Promise<string>[] = [];
  // Keeps the promise of each script's text rather than the text itself, so that downloaded can
  // wait for whatever has been requested up to that moment.
  page.on('response', response => response.url().endsWith('.js') && scripts.push(response.text()));
  const downloaded = async () => (await Promise.all(scripts)).join();

  await app.open();
  await app.signIn(people.hourly);
  expect((await downloaded()).includes('ChatCardAction')).toBe(false);

  await app.element('askDunmere').click();
  await expect(app.element('WelcomeMessage')).toBeVisible();
  const withChat = await downloaded();
  const marks = ['ChatCardAction', 'pdfjsWorker', 'Video Unavailable', 'html2canvas-container'];
  // Filtering leaves the marks that were found, so a failure names the part that was downloaded
  // too early. The first mark must be present, which also shows that searching the scripts works.
  expect(marks.filter(mark => withChat.includes(mark))).toEqual(['ChatCardAction']);
});

test('an item leads into item information and back, and a shift to its swaps', async ({ app, gateway }) => {
  gateway.remoteConfig.change('askDunmere', { itemInfoCardLinkEnabled: true });
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn');
  const inThreeDays = new Date(Date.now() + 3 * 86_400_000);
  const atTheStore = { timeZone: 'America/Chicago' };
  // The Canadian format gives year, month and day as the schedule needs them. The store's time
  // zone matters: at 03:00 UTC it is still the evening before in Chicago, and the shift would land
  // on the wrong day.
  const date = inThreeDays.toLocaleDateString('en-CA', atTheStore);
  gateway.time.setSchedule(people.hourly, [{ start: `${date} 09:00`, end: `${date} 17:00` }]);
  await openAssistant(app);

  await ask(app, 'Where are batteries?');
  await app.text('Voltline AA Batteries, 16 ct').click();
  await expect(app.element('item-name')).toContainText(/AA Batteries/i);
  await app.look('item information');
  await app.press(/Back ?Button$|^Back$/);
  await expect(app.button('View modular')).toBeVisible();

  // The weekday comes from the same moment and time zone as the shift. Three days ahead is less
  // than a week, so its name can mean only one coming day.
  await ask(
    app,
    `Do I work on ${inThreeDays.toLocaleDateString('en-US', { ...atTheStore, weekday: 'long' })}?`,
  );
  await app.press('Shift options');
  await app.look('shift actions');
  await app.press('Swap Shift');
  await expect(app.text('Available Swaps')).toBeVisible();
  await app.look('swaps');
});

/**
 * Must be the number under which the gateway keeps the front end group, because the test joins by
 * number and leaves by name.
 */
const FRONT_END_GROUP = 2;

test('the assistant connects to a colleague and to a group, and leaves the group', async ({
  app,
  gateway,
}) => {
  gateway.time.punchAtStoreClock(people.colleague, 'clockIn');
  gateway.walkie.setGroups(people.colleague, [FRONT_END_GROUP]);
  await openAssistant(app, people.colleague);

  for (const [index, whom] of ['Grace Nowak', 'the front end'].entries()) {
    await ask(app, `Talk to ${whom}`);
    await expect(app.element('talkButton')).toBeVisible();
    await app.look(`talking to ${whom}`);
    await app.press('Close');
    // An ended talk leaves its card in the chat, so the count is 1 after the colleague and 2 after
    // the group.
    await expect(app.page.getByText('Conversation ended')).toHaveCount(index + 1);
    await expect(app.element('talkButton')).toBeHidden();
  }
  await app.look('talk cards');

  await ask(app, 'Leave the front end group');
  // The colleague was put into the group at the start, so an empty list shows that the request to
  // leave has arrived.
  await expect.poll(() => gateway.walkie.groupsOf(people.colleague)).toEqual([]);
});
