/*
 * Joins the survey and breadcrumb reducers under one key, wraps the pair in resetOnUserChange and
 * adds it to the store on demand.
 */
import { addReducerIfAbsent, combineReducers, resetOnUserChange } from '@velmora/global-store';
import { DataReducer, type DataState } from './breadCrumbs';
import { SurveyReducer, type SurveyState } from './pendingSurveys';

const REDUX_STORE_KEY = 'feedback';

declare module '@velmora/global-store' {
  interface GlobalState {
    /**
     * Optional, because the key is absent until addReducersToStore has run.
     */
    readonly feedback?: { readonly survey: SurveyState; readonly data: DataState };
  }
}

const reducer = resetOnUserChange(combineReducers({ survey: SurveyReducer, data: DataReducer }));

export const addReducersToStore = () => addReducerIfAbsent(REDUX_STORE_KEY, reducer);
