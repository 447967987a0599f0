/**
 * Holds the English terms of use as plain text, apart from the code that lays them out. The page
 * builder shows the title, the introduction, the key point in bold and then the sections in this
 * order, numbering them by position; leave numbers out of the headings, and expect an inserted
 * section to renumber those after it. Each string in `paragraphs` becomes one paragraph and is
 * escaped, so markup would appear literally. English is also the fallback for languages without a
 * translation, and the type of this object is the pattern for the Spanish terms, so a new field is
 * needed in both.
 */
export const termsEnUS = {
  title: 'Me@Korvani Terms of Use',
  introduction:
    'These terms are an agreement between you and Korvani about your use of the Me@Korvani app. Please read them. By choosing "I agree" or by using the app, you accept them. You can read them again at any time under Settings.',
  keyPoint:
    'If you are paid by the hour, do not work in this app while you are clocked out. All time that you work must be recorded, and Korvani will pay you for it.',
  sections: [
    {
      heading: 'Who may use the app',
      paragraphs: [
        'The app is for current Korvani associates and for candidates who have accepted an offer. Guests may use the parts that need no sign-in. What you see depends on your job, your site and whether you are clocked in.',
      ],
    },
    {
      heading: 'Using your own phone is voluntary',
      paragraphs: [
        'You do not have to install the app on a personal device. You can clock in, see your schedule and ask for time off on the equipment at your site. Choosing not to use your own phone will not be held against you.',
      ],
    },
    {
      heading: 'Your account and PIN',
      paragraphs: [
        'Sign in only as yourself, and keep your password and PIN to yourself. Nobody at Korvani will ask you for them. On a shared device, sign out before you hand it on.',
        'If you turn on fingerprint or face unlock, anyone whose fingerprint or face is stored on that device can open the app as you. Tell your manager at once if a device is lost or you think someone has used your account.',
      ],
    },
    {
      heading: 'Recording your time',
      paragraphs: [
        'Clock in when you begin work, clock out when you stop, and record your meal periods as you take them. Never clock for another person or ask another person to clock for you.',
        'A punch counts once the app has confirmed it. If the app cannot confirm a punch, use a time clock at your site. If a punch is missing or wrong, correct it or tell your manager, so that your pay is right.',
      ],
    },
    {
      heading: 'No work off the clock',
      paragraphs: [
        'Outside your shift you may look at your own schedule, time and requests if you wish. Work tools are closed while you are clocked out. Nobody may ask you to work, or to answer work messages, off the clock. If that happens, record the time and report it.',
      ],
    },
    {
      heading: 'Location',
      paragraphs: [
        'When you clock, the app checks your location and the Wi-Fi network to confirm that you are at a Korvani site. It does not follow your location in the background. You can withdraw the permission in your device settings; you will then need to use a time clock at your site.',
      ],
    },
    {
      heading: 'Notifications',
      paragraphs: [
        'With your permission, the app sends notifications about your schedule, your requests and your clock status. You need not read or answer them outside working hours, and you can turn them off under Settings.',
      ],
    },
    {
      heading: 'Data charges',
      paragraphs: [
        'Away from Wi-Fi the app uses your cellular data plan, and your carrier may charge you for it. Turn on Data saver under Settings to use Wi-Fi only. Where the law entitles you to repayment of such costs, ask your personnel office.',
      ],
    },
    {
      heading: 'Your information',
      paragraphs: [
        'Korvani records your sign-ins, punches and requests, the kind of device you use, and how the app performs. It uses this information to pay you, to run its sites and to keep the app working and secure. The app does not read your personal messages, contacts or photos.',
        'Authorized support staff may view the app as you see it in order to solve a problem. The privacy policy, under Settings, explains how long information is kept and how to ask for a copy or a correction.',
      ],
    },
    {
      heading: 'Acceptable use',
      paragraphs: [
        "Korvani's workplace policies apply in the app. Do not use it to harass anyone, to falsify a record or your location, or to get at information that is not meant for you. Do not use it while driving or operating equipment.",
      ],
    },
    {
      heading: 'Confidential information',
      paragraphs: [
        "Use customer information and Korvani's unpublished business information only for your work. Nothing in these terms limits your right to discuss your pay or working conditions, to act together with other associates, or to report a concern to a government agency.",
      ],
    },
    {
      heading: 'Ownership',
      paragraphs: [
        'The app belongs to Korvani and its licensors. You have a personal right to use it under these terms, which you cannot pass on. Parts made by others are covered by their own licenses, listed under 3rd party notices. Korvani may use suggestions that you send without owing you payment.',
      ],
    },
    {
      heading: 'Availability',
      paragraphs: [
        'The app is provided as it is. It may be unavailable or out of date, and Korvani may change it or require an update. As far as the law allows, Korvani is not liable for loss caused by an interruption. This never limits your right to be paid for all time worked.',
      ],
    },
    {
      heading: 'When your use ends',
      paragraphs: [
        'You may stop using the app at any time. Your access ends when your employment ends, and Korvani may suspend it to protect your account or if these terms are broken. These terms are not a contract of employment and do not change yours.',
      ],
    },
    {
      heading: 'Changes and questions',
      paragraphs: [
        'Korvani will tell you before an important change to these terms takes effect. If a part of them cannot be enforced, the rest still applies. Where the law of your place of work gives you more rights, that law applies.',
        'For questions, ask your manager or your personnel office. You may raise a concern without fear of retaliation.',
      ],
    },
  ],
};
