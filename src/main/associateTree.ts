/** This chunk is downloaded during the start-up prompts. `require` keeps its mini apps from running until now. */
export function startTree() {
  require('./registerMiniApps');
  const { DrawerNav } = require('./drawer/DrawerNav') as typeof import('./drawer/DrawerNav');
  return (require('./outbox/withOutbox') as typeof import('./outbox/withOutbox')).withOutbox(DrawerNav);
}
