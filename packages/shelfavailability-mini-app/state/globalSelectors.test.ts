/*
 * Checks the selectors on the global store's state after a sign-in or a language change. `read`
 * fetches the state anew on each call, so it sees what the test has just changed.
 */
import { getStore } from '@velmora/global-store';
import { aUser } from '@velmora/platform/testing';
import { changeLanguage } from '@velmora/texts';
import { signInAs } from '@velmora/ui-components/testing';
import { GlobalSelectors } from './globalSelectors';

const read = (name: keyof typeof GlobalSelectors) => GlobalSelectors[name](getStore().getState());

// Each user has both sites; only the domain `dc`, in whatever case, selects the working site 6001.
test.each([
  ['Dc', '6001'],
  ['distribution center', '100'],
  ['store', '100'],
])('someone of the domain "%s" is at site %s', (domain, site) => {
  signInAs(aUser({ domain, siteId: '100', workingSite: '6001' }));
  expect(read('getUserSite')).toBe(site);
});

test.each([
  ['REYES ana maria', 'Reyes Ana', 'Reyes'],
  ['cher', 'Cher', 'Cher'],
])('"%s" is shown as "%s", or "%s"', (displayName, name, firstName) => {
  signInAs(aUser({ displayName }));
  expect([read('getDisplayName'), read('getDisplayFirstName')]).toEqual([name, firstName]);
});

test('the service is told the language in two letters', async () => {
  await changeLanguage('es-MX');
  expect(read('getConverseLanguage')).toBe('ES');
});
