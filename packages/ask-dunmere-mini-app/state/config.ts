/*
 * Holds what the host sets for the assistant. `setConfig` lays the given fields over the initial
 * values, and `getAskDunmereConfig` reads the result.
 */
import { type ActionOf, defineActions, type GlobalState } from '@velmora/global-store';
import type { Suggestion } from '../model/messages';
import { getSlice } from './slice';

/** What the host may set. */
export interface AskDunmereConfig {
  readonly enableMic: boolean;
  readonly enableScan: boolean;
  readonly enableDiscover: boolean;
  readonly channelId: string;
  readonly verticalId: string;
  readonly welcomeMessage: string | null;
  readonly welcomeSuggestions: readonly Suggestion[] | null;
  /** Laid over the metadata of every question. */
  readonly converseMetadata: object;
}

declare module './slice' {
  interface AskDunmereState {
    readonly config: AskDunmereConfig;
  }
}

export const { types: ConfigTypes, creators: ConfigActions } = defineActions('askDunmere/config/', {
  setConfig: (config: Partial<AskDunmereConfig>) => ({ config }),
});

const INITIAL_STATE: AskDunmereConfig = {
  enableMic: true,
  enableScan: true,
  enableDiscover: true,
  channelId: 'VELMORA_MEKORVANI',
  verticalId: 'store_assistant',
  welcomeMessage: null,
  welcomeSuggestions: null,
  converseMetadata: {},
};

/**
 * Starts from the initial values, not the current ones: setting `enableMic` to false and then
 * sending only `enableScan` turns `enableMic` back to true. A host has to pass all its settings in
 * one call.
 */
export const ConfigReducer = (state = INITIAL_STATE, action: ActionOf<typeof ConfigActions>) =>
  action.type === ConfigTypes.SET_CONFIG ? { ...INITIAL_STATE, ...action.config } : state;

/**
 * One shared object, so repeated reads without a slice give the same reference. Its fields are
 * undefined, not the initial values.
 */
const NONE_YET: Partial<AskDunmereConfig> = {};

export const getAskDunmereConfig = (state: GlobalState) => getSlice(state)?.config ?? NONE_YET;
