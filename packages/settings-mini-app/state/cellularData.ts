import { type CellularDataState, defineAction, type GlobalState } from '@velmora/global-store';
import { withPayload } from './payload';

const CELLULAR_DATA_TOGGLE = 'settings/CELLULAR_DATA_TOGGLE';
export const SET_CONNECTIVITY = 'settings/SET_CONNECTIVITY';

export const toggleCellularUsage = defineAction(CELLULAR_DATA_TOGGLE, withPayload<boolean>);
export const setConnectivity = defineAction(SET_CONNECTIVITY, withPayload<boolean>);

type Action = ReturnType<typeof toggleCellularUsage | typeof setConnectivity>;

const initial: CellularDataState = { dataSaverOptIn: false, connectivity: true };

export function cellularData(state = initial, action: Action): CellularDataState {
  switch (action.type) {
    case CELLULAR_DATA_TOGGLE:
      return { ...state, dataSaverOptIn: action.payload };
    case SET_CONNECTIVITY:
      return { ...state, connectivity: action.payload };
    default:
      return state;
  }
}

export const getCellularSaverOptValue = (state: GlobalState) =>
  state.settings?.cellularData.dataSaverOptIn ?? initial.dataSaverOptIn;
