export { AppStateActionCreators, AppStateSelectors, AppStateTypes } from './appState';
export { initAppState } from './appStateSagas';
export { getCurrentRoute, HOME_ROUTE, initScreenTracker } from './screenTracker';
