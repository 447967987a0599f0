/**
 * Builds the assistant's configuration: a few switches, some new phrases and a catalogue of sample
 * questions by topic. One table feeds the catalogue twice, first as a list of categories with id
 * and title, then as one property per topic that holds its sections. Both come from the same keys,
 * so a category's id is also the name of the property with its questions. Everything is computed
 * once, when the module loads.
 */
const section = (title: string, ...questions: string[]) => ({
  title,
  data: questions.map(text => ({ text })),
});

/**
 * Each value is a tuple: the title first, then one or more sections. `as const` keeps that order
 * in the types, so the destructuring below gets a string for the title and sections for the rest.
 * For example, `discoverStoreInfo` becomes the category with the title "Store and company info",
 * and a property of the same name with one section of two questions. The order of the keys is the
 * order of the categories. The topics are spread last, so a key named like one of the switches
 * would replace it.
 */
const TOPICS = {
  discoverItemInfo: [
    'Item info',
    section('Find an item', 'Where are tortillas?', 'Where is the milk?', 'Where are the snacks?'),
    section('Price and stock', 'How much is peanut butter?', 'What is the price of ice cream?'),
  ],
  discoverScheduling: [
    'Scheduling',
    section('Your schedule', 'Do I work tomorrow?', "What's my schedule next week?"),
    section(
      'Your team',
      'When does Ben Okafor work?',
      'Who works in stocking today?',
      'Who is the CSM today?',
    ),
  ],
  discoverMetrics: [
    'My store metrics',
    section(
      'Sales',
      'Store sales today',
      'Dairy sales last week',
      'Top items yesterday',
      'Top categories last week',
    ),
    section('Shelves and customers', 'Store availability', 'Outs in frozen foods', 'Customer experience'),
    section(
      'Online grocery',
      'Online sales',
      'Pickup wait times',
      'Pick rate',
      'Check-in adoption',
      'Grocery delivery',
    ),
  ],
  discoverPersonalInfo: [
    'Personal info',
    section('About you', 'What is my associate number?', 'Do I have overtime?', 'My attendance points'),
    section('Your VPI', 'How is my VPI doing?', 'Suggest a VPI', 'VPI leaderboard'),
  ],
  discoverCommunication: [
    'Communication',
    section('Walkie-talkie', 'Talk to Grace Nowak', 'Talk to the front end', 'Leave the front end group'),
    section('Email', 'Do I have new email?'),
  ],
  discoverPeople: [
    'Associate info and metrics',
    section('Celebrations', 'Birthdays this month', 'Anniversaries this week'),
    section('Attendance', 'Who called in today?', 'Who had overtime last week?', 'Who has occurrences?'),
    section('Who is who', 'Who are the team leads?'),
  ],
  discoverStoreInfo: [
    'Store and company info',
    section('Your store', "What is the store's phone number?", 'What are the store hours?'),
  ],
  discoverSupportAndTraining: [
    'Support and training',
    section('Learn', 'How do I lift a heavy box?', 'What do I do about a spill?'),
    section('Get help', 'I feel sick', 'I have feedback'),
  ],
  discoverActivitiesAndTasks: [
    'Activities and tasks',
    section('Modulars', 'Dairy modulars', 'Cereal modular'),
    section('Other tools', 'How do I clock in?', 'Open the inventory app'),
  ],
} as const;

/** The assistant's switches, and the questions that its overview offers. Its addresses are the build's own. */
export const askDunmere = {
  microphone: true,
  // Item cards open the assistant's own details, from where item information is one more tap.
  itemInfoCardLinkEnabled: false,
  discoverQuestionsTappable: true,
  discoverNewPhrases: [
    { text: 'Birthdays today' },
    { text: 'My VPI', chatText: 'How is my VPI doing?' },
    { text: 'Pickup wait times' },
  ],
  discoverCategories: Object.entries(TOPICS).map(([id, [title]]) => ({ id, title })),
  ...Object.fromEntries(Object.entries(TOPICS).map(([id, [, ...sections]]) => [id, sections])),
};
