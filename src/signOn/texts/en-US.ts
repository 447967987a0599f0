/**
 * English texts for the store-number question; their keys are the pattern for other languages.
 */
export const enUS = {
  title: 'Where do you work?',
  explanation: 'Your account has no store number yet. Enter the number of your store to go on.',
  field: 'Store number',
  invalid: 'A store number has 1 to 6 digits and is not 0.',
  submit: 'Continue',
  signOut: 'Sign out',
};
