/*
 * Checks that labels in either language lead to one choice, and that an action in any case does
 * too, whichever language is set.
 */
import { changeLanguage } from '@velmora/texts';
import { t } from '../texts';
import { choiceOfAction, getApprovalId } from './getApprovalId';

test.each([
  ['Approve', 'Approve'],
  ['Aprobar', 'Approve'],
  ['Deny', 'Deny'],
  ['Rechazar', 'Deny'],
  ['Total', undefined],
])('the label "%s" stands for the choice "%s"', (label, choice) => {
  expect(getApprovalId(label)).toBe(choice);
});

test.each(['en-US', 'es-MX'])('an action is the same choice in %s', async language => {
  await changeLanguage(language);
  // 'Postpone' is no known choice, so it has to come back unchanged.
  const choices = ['APPROVE', 'deny', 'Postpone'].map(action => choiceOfAction(t, action));
  expect(choices).toEqual(['Approve', 'Deny', 'Postpone']);
});
