/** The survey-taking service has its questions in English only, and the form around them keeps to that. */
export const formTexts = {
  required: 'Required',
  optional: 'Optional',
  previous: 'Previous question',
  next: 'Next',
  submit: 'Submit',
  position: (page: number, pages: number) => `Question ${page} of ${pages}`,
  pleaseSelect: 'Please Select',
  thumbsUp: 'Thumbs up',
  thumbsDown: 'Thumbs down',
  unsupported: 'Unsupported question type',
  failed: 'Something went wrong, try again later',
  tryAgain: 'Try again',
  close: 'Close',
} as const;
