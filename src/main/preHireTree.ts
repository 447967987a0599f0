/** As `associateTree.ts`, for a candidate. */
export function startTree() {
  // These load when the function is called, not on import, and in this order.
  require('@velmora/onvessa-mini-app');
  const { PreHireStackNav } = require('./PreHireStackNav') as typeof import('./PreHireStackNav');
  return (require('./outbox/withOutbox') as typeof import('./outbox/withOutbox')).withOutbox(PreHireStackNav);
}
