import type { StackRouterOverride } from '@velmora/shared-navigation';

/**
 * A tool that shows an item expects its user back. If item information is still open further down, going back to it
 * would close that tool and lose its unsent work, so the old copy makes way for a new one on top.
 */
export const openItemOnTop: StackRouterOverride = router => ({
  getStateForAction(state, action, options) {
    const target = action.payload as { name?: string; params?: { screen?: string } } | undefined;
    const opensItem = action.type === 'NAVIGATE' && target?.name === 'itemInfo' && target.params?.screen;
    if (!opensItem) return router.getStateForAction(state, action, options);

    const routes = state.routes.filter(({ name }, index) => name !== 'itemInfo' || index === state.index);
    return router.getStateForAction({ ...state, routes, index: routes.length - 1 }, action, options);
  },
});
