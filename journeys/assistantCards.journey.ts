/*
 * Asks the assistant a table of questions and checks that each is answered by the expected kind of
 * card with the expected words, then walks through screens that open from such cards. The first
 * part is generated: every screen in SCREENS gives a describe block, and every family in CARDS one
 * test in it, whose questions run in a single chat so that answers pile up. The second part runs
 * on the small Spanish phone alone. It goes into a screen and back out before the next question,
 * so a step depends on the way back before it being finished.
 */
import type { Locator } from '@playwright/test';
import { expect, people, test } from './support';
import type { App } from './support/App';
import { ask, newest, openAssistant } from './support/assistant';

/** A question, the card that answers it, and words on that card. */
const CARDS: Record<string, readonly (readonly [string, string, string | RegExp])[]> = {
  'items and help': [
    ['Where are batteries?', 'ChatCard.ItemCard', 'C6-7'],
    ['Where are the snacks?', 'ChatCard.MoreItems', '+21 more'],
    ['What is the price of ice cream?', 'ChatCard.MatchingItemListCard', 'Mint Chip'],
    ['How many mugs do we have?', 'ChatCard.MatchingItemListCard', 'Travel Mug'],
    ['Help', 'ChatCard.CapabilitiesCard', 'Item info'],
    ['Dairy modulars', 'ChatCard.DepartmentModSummaryCard', 'Ready to set'],
    ['Cereal modular', 'ChatCard.CategoryModSummaryCard', '921 - Cereal and Pasta'],
    ['How do I lift a heavy box?', 'ChatCard.TrainingCard', 'Training Videos'],
    ['What do I do about a spill?', 'InfoMediaList', 'Lift safely in four steps'],
    ['I feel sick', 'InfoMediaList', 'Emergency leave'],
    ['What can you do?', 'ChatCard.CapabilitiesCard', 'Support and training'],
    ['Do I have new email?', 'ChatCard.EmailCard', /\d New/],
    ["What is the store's phone number?", 'SystemTextMessage.PhoneMessage', '555-0100'],
    ['What are the store hours?', 'SystemTextMessage', 'Alder Creek Road'],
    ['I have feedback', 'ChatCard.FeedbackPromptCard', 'Share your thoughts'],
  ],
  'schedules and people': [
    ['Do I work today?', 'ChatCard.SingleDayScheduleCard', /\d[AP]M – \d/],
    ["What's my schedule this week?", 'ChatCard.AssociateWeekScheduleCard', /\(Today\).*ZOSH[\d.]+ h/],
    ['Who works in stocking today?', 'ChatCard.DepartmentSingleDayScheduleCard', 'Ana Reyes'],
    ['Do I have overtime?', 'ChatCard.OvertimeDetailCard', 'Projected overtime'],
    ['Who had overtime last week?', 'ChatCard.OvertimeListCard', 'View all Overtime'],
    ['Birthdays this month', 'ChatCard.BirthdayCard', 'Priya Raman'],
    ['Anniversaries this week', 'ChatCard.AnniversaryCard', 'Hire Date: '],
    ['Who called in today?', 'ChatCard.CallInsCard', 'Sick'],
    ['Who has occurrences?', 'ChatCard.OccurrenceListCard', '3 points or more'],
    ['Who are the team leads?', 'ChatCard.MatchingItemListCard', 'Mei Chen'],
    ['How is my VPI doing?', 'ChatCard.VpiRankCard', 'Division Rank'],
    ['Set VPI to 570005001', 'ChatCard.VpiRankCard', 'not eligible. Learn More'],
    ['Suggest a VPI', 'ChatCard.VpiSuggestedListCard', 'Estimated Points:'],
    ['VPI leaderboard', 'ChatCard.VpiTop10Card', 'View full leaderboard'],
  ],
  figures: [
    ['Store sales today', 'ChatCard.StoreSalesCard', 'LY to EoD'],
    ['Store sales yesterday', 'ChatCard.StoreSalesCard', /Yesterday this year \(TY\)\$[1-9]/],
    ['Dairy sales last week', 'ChatCard.DepartmentSalesCard', 'Dept. 90 sales'],
    ['Top items yesterday', 'ChatCard.TopItemsCard', 'Qty sold: '],
    ['Top categories last week', 'ChatCard.TopCategoriesCard', 'Sales: $'],
    ['Store availability', 'ChatCard.ElvoCard', /ELVO:[\d.]+%/],
    ['Outs in frozen foods', 'ChatCard.OutsCard', 'Frozen Foods outs'],
    ['Customer experience', 'ChatCard.JxtMetricsCard', /\d\/7Targets/],
    ['Online sales', 'ChatCard.QglSalesCard', /%TY from LY/],
    ['Pickup wait times', 'ChatCard.QglWaitTimeCard', 'Versus yesterday'],
    ['Pick rate', 'ChatCard.QglOperationalEfficiencyCard', 'First Time Pick Rate'],
    ['Check-in adoption', 'ChatCard.QglCheckinAdoptionCard', 'Customer adoption'],
    ['Grocery delivery', 'ChatCard.QglGroceryDeliveryCard', /[\d.]mins/],
  ],
};

/**
 * The keys become titles of describe blocks, and the second one is also looked up by name further
 * down. The words in CARDS have no variant per language, so they have to hold under both locales.
 */
const SCREENS = {
  'a phone': { locale: 'en-US', viewport: { width: 390, height: 844 } },
  'a small phone in Spanish': { locale: 'es-MX', viewport: { width: 320, height: 640 } },
};

// Two screens and three families make six tests. The screen in the describe title keeps equal test
// titles apart, because Playwright refuses two tests with the same full title in a file.
for (const [screen, options] of Object.entries(SCREENS)) {
  test.describe(`on ${screen}`, () => {
    test.use(options);

    for (const [family, cards] of Object.entries(CARDS)) {
      test(`every card of ${family}`, async ({ app, gateway }) => {
        // Triples the timeout, as up to fifteen questions are asked and answered within one test.
        test.slow();
        // The en-CA format writes year-month-day, which is the form the schedule takes. The zone
        // matters around midnight: at 03:00 UTC on 2 March it is still 21:00 on 1 March in
        // Chicago, and the shift has to lie on that day.
        const today = new Date().toLocaleDateString('en-CA', { timeZone: 'America/Chicago' });
        gateway.time.setSchedule(people.hourly, [{ start: `${today} 09:00`, end: `${today} 17:30` }]);
        await openAssistant(app);
        await app.look('00 welcome');

        for (const [index, [question, card, words]] of cards.entries()) {
          await ask(app, question);
          // Some kinds of card come more than once in a chat. "Set VPI to 570005001" must be
          // answered by a second VpiRankCard, so the check goes to the newest one and keeps trying
          // until the words have arrived.
          await expect(newest(app, card)).toContainText(words);
          // Starting at 10 keeps the numbers at two digits, so the names sort in the order of the
          // chat and after "00 welcome". The second schedule question becomes "11 What s my
          // schedule this week": signs turn into spaces, and the one left by the question mark is
          // trimmed.
          await app.look(`${10 + index} ${question.replace(/\W+/g, ' ').trim()}`);
        }
        // One check at the end covers the whole chat, since earlier answers are still in it. It
        // must come after the loop: a count of zero would pass at once while an answer is on its
        // way.
        await expect(app.page.getByTestId('ChatCard.FallbackMessageCard')).toHaveCount(0);
      });
    }
  });
}

test.describe('on a small phone in Spanish', () => {
  test.use(SCREENS['a small phone in Spanish']);

  /** Waits until a screen has slid in, with this part of it inside the phone's width. */
  async function see(app: App, name: string, landmark: Locator) {
    await expect(landmark).toBeVisible();
    // An element counts as visible even while its screen is still to the right of the window, so
    // the right edge is polled until it is within the 320 pixels of this phone. Rounding down
    // forgives a fraction: 320.4 still passes.
    await expect
      .poll(() => landmark.evaluate(element => Math.floor(element.getBoundingClientRect().right)))
      .toBeLessThanOrEqual(320);
    await app.look(name);
  }

  // The label is the Spanish one, so this works only under the locale of this describe block.
  const back = (app: App) => app.press('Atrás');

  test('the screens behind the cards of items and modulars', async ({ app, page }) => {
    test.slow();
    await openAssistant(app);
    await ask(app, 'Where are the snacks?');
    await app.element('ChatCardBtn.StoreMap').click();
    await see(app, '1 listing', app.element('ChatCard.ItemCard.StoreView-0'));
    await page.getByRole('tab', { name: 'korvani.example' }).click();
    // Nine tenths of the entry must be on the screen. Visibility alone would also pass for a tab
    // page that is still off to the side.
    await expect(app.element('ChatCard.ItemCard.OnlineView-0')).toBeInViewport({ ratio: 0.9 });
    await app.look('2 online');
    await app.element('ChatCard.ItemCard.OnlineView-0').click();
    await see(app, '3 online item', app.element('ItemShipping'));
    await back(app);
    // The first screen has to be gone before the second press, or that press could land on the one
    // that is just closing.
    await expect(app.element('ItemShipping')).toBeHidden();
    await back(app);

    await ask(app, 'Where are batteries?');
    await app.text('Voltline AA Batteries, 16 ct').click();
    await see(app, '4 details', app.element('ItemBarcode'));
    await app.element('ItemImage').click();
    await see(app, '5 picture', app.element('DialogCloseBtn'));
    await app.element('DialogCloseBtn').click();
    await app.text('Backroom locations').scrollIntoViewIfNeeded();
    await app.look('6 inventory');
    await app.press('Check nearby stores');
    await see(app, '7 nearby', app.element('NearbyStoreHours-0'));
    await back(app);
    await expect(app.element('NearbyStoresList')).toBeHidden();
    await back(app);

    await ask(app, 'Dairy modulars');
    await app.element('ListItem.Current').click();
    await see(app, '8 modulars', app.element('SortSelect'));
    await app.text('903 - Cheese and Butter').click();
    await see(app, '9 document', page.getByRole('document').locator('canvas').first());
    await app.element('PrintModPdfBtn').click();
    await see(app, '10 print', app.element('dropDownContainer'));
    await app.element('dropDownContainer').click();
    await see(app, '11 printers', app.button('Select Printer'));
  });

  test('the screens behind the other cards', async ({ app }) => {
    test.slow();
    await openAssistant(app);
    await ask(app, 'What can you do?');
    await app.press('Associate info and metrics');
    await see(app, '1 topic', app.button('Who called in today?'));
    await app.press('Who called in today?');
    await app.element('CallInItem0').click();
    await see(app, '2 call-in', app.text('Absence Reason'));
    await back(app);

    await ask(app, 'Who had overtime last week?');
    await app.press('View all Overtime');
    await see(app, '3 overtime', app.text('Last week Overtime'));
    await back(app);

    await ask(app, 'How do I lift a heavy box?');
    await app.press('Play Lift safely in four steps 0:12');
    await see(app, '4 video', app.element('trackView'));
    // A window hears the key only once it has finished opening.
    await expect(async () => {
      // The press is repeated together with the check. If a key came too early, the video is still
      // there after two seconds, and the next round presses again.
      await app.page.keyboard.press('Escape');
      await expect(app.page.locator('video')).toHaveCount(0, { timeout: 2000 });
    }).toPass();

    await app.press('Not helpful');
    await see(app, '5 feedback', app.element('submitButton'));
    await app.element('editScreenshot').click();
    await see(app, '6 drawing', app.element('saveButton'));
  });
});
