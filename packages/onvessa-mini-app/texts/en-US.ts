export const enUS = {
  navigation: {
    benefitsHeaderTitle: 'Benefits',
    ourHistoryHeaderTitle: 'Our History',
    cultureHeaderTitle: 'Culture & Values',
    whatToWearHeaderTitle: 'What to Wear',
    whatToBringHeaderTitle: 'What to Bring on Day 1',
    feedBackHeaderTitle: 'Feedback',
    profileHeaderTitle: 'My Profile',
    customizeGear: 'Customize',
    faqHeaderTitle: 'FAQs',
    tipsDay1Title: 'Helpful Tips from Associates ',
    exploreTitle: 'Explore',
    covidTitle: 'COVID-19: vaccine + mask FAQs',
  },
  home: {
    welcome: 'Welcome',
    applyNow: 'Apply now',
    whyKorvani: 'Why start at Korvani?',
    makeImpact: 'How we make an impact',
    chooseLangTitle: 'Choose your preferred language',
    futureOfRetail:
      'We began by driving the store to people who had none nearby. Today we do it with pickup, delivery and tools that make every shift easier.',
    opportunityDesc:
      'You don’t need experience to start here: we train you on paid time, and we look to our own teams first when a leadership role opens up.',
    benefitsDesc:
      'Health coverage, paid time off and help with saving, so you can take care of yourself and the people who count on you.',
    historyDesc:
      'Our first store had four wheels, two sisters and a list of what every customer on the route liked best.',
    cultureValues:
      'Four promises guide how we treat our customers and each other, on every shift and in every store.',
    cultureValuesTitle: 'Culture & values',
    ourHistoryTitle: 'Our history',
    benefitsTitle: 'Benefits',
  },
  profileData: {
    contactInfo: 'Contact information',
    errorMessage:
      "We were unable to retrieve store location details. We'll try again after you close the app.",
    email: 'Email',
    roleTitle: 'My role',
    paytext: 'Pay rate',
    siteText: 'My site',
    contactNumber: 'Contact number',
    name: 'Full name',
    label1: 'Your preferred name',
    label2: 'Enter the name you want displayed in the app',
    placeholder: 'Enter preferred name',
    buttonlabel: 'Save',
    errorProfileName: "Preferred name only accepts A-Z, hyphen (-), or apostrophe (')",
    apiError: 'We’re having technical difficulties.\nPlease try again.',
    save: 'Saved',
    error: 'Response Required',
  },
  common: {
    language: 'Language: {{code}}',
    editName: 'Change your preferred name',
    pageFailed: 'This page could not be loaded. Check your connection.',
    tryAgain: 'Try again',
    signInFailed: 'We could not open your guide, so you were signed out. Please sign in again in a moment.',
  },
} as const;
