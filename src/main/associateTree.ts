/** This chunk is downloaded during the start-up prompts. `require` keeps its mini apps from running until now. */
export function startTree() {
  require('./registerMiniApps');
  return (require('./drawer/DrawerNav') as typeof import('./drawer/DrawerNav')).DrawerNav;
}
