import { defineAction, type GlobalState } from '@velmora/global-store';

const PELKO_OPT_IN_REQUEST = 'core/pelko/OPT_IN_REQUEST';

/** The core's push workflows answer this by registering the user anew. */
export const pelkoOptInRequest = defineAction(PELKO_OPT_IN_REQUEST, (optIn: boolean) => ({ optIn }));

const UNKNOWN = { optIn: true, optInProgress: false, optInError: false };

/** The core's record tells what the push platform has really been told. */
export const getPushOptIn = (state: GlobalState) => state.pelko ?? UNKNOWN;
