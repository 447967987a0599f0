export { combineReducers } from 'redux';
export { createSelector } from 'reselect';
export * from './boundActions';
export * from './defineActions';
export * from './hooks';
export { envReducer, initEnv, initialState } from './initEnv';
export * from './remoteSection';
export * from './state/actions';
export * from './state/selectors';
export * from './state/shellActions';
export * from './state/startupActions';
export * from './state/types';
export * from './state/userNames';
export {
  addReducerIfAbsent,
  addSagas,
  type GlobalStore,
  getStore,
  reducerManager,
  resetOnUserChange,
  type SliceReducer,
} from './store';
export * from './userSession';
export * from './workflows/supervision';
export * from './workflows/waits';
