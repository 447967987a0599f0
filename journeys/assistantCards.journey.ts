import { expect, people, test } from './support';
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

const SCREENS = {
  'a phone': { locale: 'en-US', viewport: { width: 390, height: 844 } },
  'a small phone in Spanish': { locale: 'es-MX', viewport: { width: 320, height: 640 } },
};

for (const [screen, options] of Object.entries(SCREENS)) {
  test.describe(`on ${screen}`, () => {
    test.use(options);

    for (const [family, cards] of Object.entries(CARDS)) {
      test(`every card of ${family}`, async ({ app, gateway }) => {
        test.slow();
        const today = new Date().toLocaleDateString('en-CA', { timeZone: 'America/Chicago' });
        gateway.time.setSchedule(people.hourly, [{ start: `${today} 09:00`, end: `${today} 17:30` }]);
        await openAssistant(app);
        await app.look('00 welcome');

        for (const [index, [question, card, words]] of cards.entries()) {
          await ask(app, question);
          await expect(newest(app, card)).toContainText(words);
          await app.look(`${10 + index} ${question.replace(/\W+/g, ' ').trim()}`);
        }
        await expect(app.page.getByTestId('ChatCard.FallbackMessageCard')).toHaveCount(0);
      });
    }
  });
}
