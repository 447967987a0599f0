import { type GlobalState, getSiteConfigData } from '@velmora/global-store';
import { initialState } from './schedule';

const getSlice = (state: GlobalState) => state.schedule ?? initialState;

export const getSchedule = (state: GlobalState) => getSlice(state).schedule;
export const getRequests = (state: GlobalState) => getSlice(state).requests;
export const getAssociate = (state: GlobalState) => getSlice(state).impersonation;
export const getAvailabilityState = (state: GlobalState) => getSlice(state).availability;
export const getFlags = (state: GlobalState) => getSlice(state).config;

/** The zone of the user's store, if it is known. */
export const getStoreZone = (state: GlobalState) => getSiteConfigData(state)?.timeZone?.timeZoneId;

/** For rules that go by the shifts: these days stay while a load runs, and after one has failed. */
export const getKnownDays = (state: GlobalState) => getSchedule(state).known;
