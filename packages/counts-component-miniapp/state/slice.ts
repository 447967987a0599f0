/*
 * Joins the feature's reducers into one slice and adds it to the global state's type. The slice is
 * optional there, so readers go through getCounts.
 */
import { combineReducers, type GlobalState } from '@velmora/global-store';
import { BackroomStatusReducer } from './backroomStatus';
import { CountExecutionStatusReducer } from './countExecutionStatus';
import { CountWorkOrderReducer } from './countWorkOrder';
import { ItemInfoReducer } from './itemInfo';
import { NetworkReducer } from './network';

export const rootReducer = combineReducers({
  itemInfo: ItemInfoReducer,
  itemCount: CountWorkOrderReducer,
  backroomStatus: BackroomStatusReducer,
  network: NetworkReducer,
  countExecutionStatus: CountExecutionStatusReducer,
});

declare module '@velmora/global-store' {
  interface GlobalState {
    readonly countsComponent?: ReturnType<typeof rootReducer>;
  }
}

/**
 * Built once, so getCounts returns the same object each time while the slice is absent.
 */
const initialState = rootReducer(undefined, { type: '' } as never);

export const getCounts = (state: GlobalState) => state.countsComponent ?? initialState;
