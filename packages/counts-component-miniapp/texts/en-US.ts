/**
 * Holds the English texts and, through its type, sets the keys that the Spanish texts are checked
 * against. The values widen to plain strings, so a translation needs the same keys but not the
 * same words. A key added or renamed here must change there too. Several sentences also stand in
 * the default messages of state/messages.ts, which are separate copies: editing one leaves the
 * other as it was.
 */
export const enUS = {
  common: {
    submit: 'Submit',
    gotIt: 'Got it',
    retry: 'Retry',
    notAuthorized:
      'Your role is not authorized to use this application. If this is in error, please contact field support.',
    close: 'Close',
    minus: 'One less',
    plus: 'One more',
  },
  counts: {
    editOnHand: 'Edit On Hand',
    retryMessage: 'Please try again. If the problem persists, please contact Field Support.',
    countSubmissionSuccess: 'Counts submitted successfully, currently processing.',
    currentSalesFloorCount: 'Current Sales Floor Count',
    newSalesFloorCount: 'New Sales Floor Count',
    unfinshedWork: 'There is unfinished work in the backroom',
    uncappedBin: 'Please cap bin before updating counts.',
    bakrun: 'Please use Bakrun or Tovak in the backroom before updating counts.',
    salesFloor: 'Salesfloor',
    feature: 'Feature',
    lbs: 'Enter in lbs',
    yds: 'Enter in yds',
    none: 'None',
    pendingManagerApproval: 'Count is pending manager approval',
    tryAgain: 'Please wait and try again later.',
    countProcessing: 'Count request is processing.',
  },
  applicationErrors: {
    itemInfoFetchError: 'Cannot load item information',
    countSubmissionError: 'On Hand submission failed. Please try again.',
    authorizationError: 'Error authorizing User',
    countSubmissionErrorByPendingApproval:
      'On Hand submission failed. Previous on hand submission is in-progress.',
  },
};
