/*
 * Holds the chosen page, the chosen status filter, the search text and the filters on offer. The
 * page and the status filter are set by separate actions, and a reset goes back from the first to
 * the second. Which talk filters the bar gets depends on the voice message flag, which is read on
 * selection and not stored here.
 */
import {
  type ActionOf,
  createSelector,
  defineActions,
  fieldsOf,
  type GlobalState,
  noFields,
} from '@velmora/global-store';
import { type FilterType, FilterTypes } from '../shared/constants';
import { enableVoiceMessagesFlag } from './remoteConfig';
import { subSlice } from './subSlice';

const INITIAL_STATE = {
  /** Decides the page: a status filter for the roster, the recent calls, or the messages. */
  selectedFilter: FilterTypes.Roster as FilterType,
  selectedStatusFilter: FilterTypes.Roster as FilterType,
  statusFilters: [FilterTypes.Roster, FilterTypes.ClockedIn, FilterTypes.AvailableToTalk] as FilterType[],
  pttFilters: [FilterTypes.Recent, FilterTypes.Messages] as FilterType[],
  pttFiltersNoVM: [FilterTypes.Recent] as FilterType[],
  searchText: '',
};
type State = Readonly<typeof INITIAL_STATE>;

export const { types: FilterReduxTypes, creators: FilterActions } = defineActions('ptt/filter/', {
  setFilter: (selectedFilter: FilterType) => ({ selectedFilter }),
  setStatusFilter: (selectedStatusFilter: FilterType) => ({ selectedStatusFilter }),
  setSearchText: (searchText: string) => ({ searchText }),
  setIsSearchOpen: (isSearchOpen: boolean) => ({ isSearchOpen }),
  resetFilter: noFields,
});

export function FilterReducer(state: State = INITIAL_STATE, action: ActionOf<typeof FilterActions>): State {
  switch (action.type) {
    case FilterReduxTypes.SET_FILTER:
    case FilterReduxTypes.SET_STATUS_FILTER:
    case FilterReduxTypes.SET_SEARCH_TEXT:
      // Each of these actions names its field just as the state does, so one line serves all
      // three; a rename on one side alone would break that.
      return { ...state, ...fieldsOf(action) };
    // With ClockedIn as the status filter and Recent as the page, a reset selects ClockedIn.
    case FilterReduxTypes.RESET_FILTER:
      // The status filter belongs to the device.
      return { ...state, selectedFilter: state.selectedStatusFilter, searchText: '' };
    default:
      return state;
  }
}

export const getFilterState = subSlice<State>('filter', INITIAL_STATE);

const getStatusFilters = getFilterState.at('statusFilters');
/**
 * Picks one of two stored arrays instead of filtering one, so the reference stays the same and
 * getFilters is not computed anew on each read.
 */
const getPttFilters = (state: GlobalState) =>
  getFilterState(state)[enableVoiceMessagesFlag(state) ? 'pttFilters' : 'pttFiltersNoVM'];

export const FilterSelectors = {
  getStatusFilters,
  getPttFilters,
  /** All that the filter bar offers. */
  getFilters: createSelector([getPttFilters, getStatusFilters], (pttFilters, statusFilters) => ({
    pttFilters,
    statusFilters,
  })),
  getSelectedFilter: getFilterState.at('selectedFilter'),
  getSelectedStatusFilter: getFilterState.at('selectedStatusFilter'),
  getSearchText: getFilterState.at('searchText'),
};
