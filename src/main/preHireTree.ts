/** As `associateTree.ts`, for a candidate. */
export function startTree() {
  require('@velmora/onvessa-mini-app');
  return (require('./PreHireStackNav') as typeof import('./PreHireStackNav')).PreHireStackNav;
}
