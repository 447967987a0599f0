/**
 * Holds the English wording of the feedback screens, grouped by the screen or component that shows
 * it. Code reaches a text by its path of keys, so wording can change freely while renaming a key
 * breaks its readers. With "as const" each text has its own literal type, so an object in another
 * language does not fit typeof enUS unless those types are widened. The survey form takes its
 * wording from formTexts instead; "Close" and "Try again" exist in both places and have to be
 * changed in both.
 */
export const enUS = {
  common: {
    close: 'Close',
    impersonation: 'Impersonation mode',
    tryAgain: 'Try again',
  },
  screenTitles: {
    feedback: 'Feedback',
    generalFeedback: 'General Feedback',
    featureRequest: 'Feature Request',
    reportProblem: 'Report a Problem',
  },
  menuScreen: {
    headline: 'We value your feedback!',
    general: 'General Feedback',
    featureRequest: 'Feature Request',
    reportProblem: 'Report a Problem',
  },
  feedbackSimpleForm: {
    caption: '*Required',
    topicLabel: 'Select a topic*',
    explainLabel: 'Explain',
    bugLabel: 'the issue',
    featureLabel: 'your feature',
    feedbackPlaceholder: 'Your feedback is valuable',
    submitButton: 'Submit feedback',
    topicValues: {
      askDunmere: 'Ask Dunmere',
      covidAssessment: 'Covid 19 Assessment',
      general: 'Other',
      inbox: 'Inbox',
      myTeam: 'My Team',
      schedule: 'Schedule',
      timeAttendance: 'Time & Attendance',
      voiceCommunications: 'Walkie-talkie',
    },
  },
  feedbackForm: {
    requiredResponse: '*Required response',
  },
  feedbackAsusSurveyScreen: {
    headline: 'Survey is not available at this time',
  },
  feedbackAsusSurveyForm: {
    caption: '*Required',
    disagree: 'Strongly disagree',
    agree: 'Strongly agree',
    additionalFeedback: 'Please provide additional feedback (optional)',
    additionalFeedbackPlaceholder: 'Your feedback is valuable',
    submitButton: 'Submit feedback',
  },
  feedbackDialog: {
    title: 'Your opinion matters!',
    description: 'We’d like to hear your thoughts on the Me@Korvani app.',
    button: 'Give feedback',
  },
  outbox: {
    feedback: 'your feedback',
  },
  snackbarMessage: {
    error: "We're having technical difficulties. Please try again.",
    success: 'Thanks for your feedback!',
  },
} as const;
