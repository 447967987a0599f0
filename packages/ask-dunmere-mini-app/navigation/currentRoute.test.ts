/*
 * Checks that the lookup descends through nested navigator state to the innermost selected route,
 * and that an index beyond the routes gives 'unknown'.
 */
import { getCurrentRoute } from './currentRoute';

const inMain = { index: 1, routes: [{ name: 'Chat' }, { name: 'ItemDetails' }] };

test.each([
  [{ index: 0, routes: [{ name: 'Main', state: inMain }, { name: 'AlertDialog' }] }, 'itemdetails'],
  [{ index: 1, routes: [{ name: 'Main', state: inMain }, { name: 'AlertDialog' }] }, 'alertdialog'],
  [{ index: 2, routes: [{ name: 'Main' }] }, 'unknown'],
])('the screen in front, case %#', (state, name) => expect(getCurrentRoute(state)).toBe(name));
