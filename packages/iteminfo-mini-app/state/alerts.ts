/*
 * Gathers the alerts of several lookups that answer at different times. An action brings one
 * lookup's raw alerts; the reducer maps them to texts, stores the result under the action's type
 * and rebuilds the joined lists from all sources. Readers can use the joined lists directly, while
 * `bySource` is what the next action builds on. `RESET_ALERTS` has to come between two items,
 * since a source that does not answer again keeps its old alerts.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import type { ServerAlert } from '../services/wireFormats';
import { actionTypes } from './actionTypes';
import {
  type AlertLists,
  mapCarryInfoAlerts,
  mapItemInfoAdditionalAlerts,
  mapItemReplenishmentAlerts,
  mapLocationAvailabilityAlerts,
} from './alertMapping';

export const AlertTypes = actionTypes(
  'RESET_ALERTS',
  'REDUCE_ITEM_INFO_ALERTS',
  'REDUCE_ITEM_INFO_ADDITIONAL_ALERTS',
  'REDUCE_CARRY_INFO_ALERTS',
  'REDUCE_LOCATION_AVAILABILITY_ALERTS',
  'REDUCE_ITEM_REPLENISHMENT_ALERTS',
);

type Alerts = readonly ServerAlert[];

export const AlertActions = {
  resetAlerts: defineAction(AlertTypes.RESET_ALERTS),
  reducerItemInfoAlerts: defineAction(AlertTypes.REDUCE_ITEM_INFO_ALERTS, (itemInfoAlerts: Alerts) => ({
    itemInfoAlerts,
  })),
  reducerItemInfoAdditionalAlerts: defineAction(
    AlertTypes.REDUCE_ITEM_INFO_ADDITIONAL_ALERTS,
    (itemInfoAdditionalAlerts: Alerts) => ({ itemInfoAdditionalAlerts }),
  ),
  reducerCarryInfoAlerts: defineAction(AlertTypes.REDUCE_CARRY_INFO_ALERTS, (carryInfoAlerts: Alerts) => ({
    carryInfoAlerts,
  })),
  reducerLocationAvailabilityAlerts: defineAction(
    AlertTypes.REDUCE_LOCATION_AVAILABILITY_ALERTS,
    (locationAvailabilityAlerts: Alerts) => ({ locationAvailabilityAlerts }),
  ),
  reducerReplenishmentAlerts: defineAction(
    AlertTypes.REDUCE_ITEM_REPLENISHMENT_ALERTS,
    (itemReplenishmentAlerts: Alerts) => ({ itemReplenishmentAlerts }),
  ),
};

export interface AlertsState extends AlertLists {
  /** What each lookup brought, in order of arrival. One that is repeated replaces its own alerts. */
  readonly bySource: Readonly<Record<string, Partial<AlertLists>>>;
}

/**
 * The joined lists are derived from `bySource` alone, so change them only through here. A source
 * may lack a list, as carry info has no status flags, and then counts as empty.
 */
function combine(bySource: AlertsState['bySource']): AlertsState {
  const sources = Object.values(bySource);
  return {
    bySource,
    globalAlertsList: sources.flatMap(source => source.globalAlertsList ?? []),
    statusFlagsList: sources.flatMap(source => source.statusFlagsList ?? []),
    alertExpandablesList: sources.flatMap(source => source.alertExpandablesList ?? []),
    itemAttributesList: sources.flatMap(source => source.itemAttributesList ?? []),
  };
}

const initialAlerts = combine({});

export function alertsReducer(state = initialAlerts, action: ActionOf<typeof AlertActions>): AlertsState {
  // A repeated type keeps its first place in the object, so its alerts do not move in the joined
  // lists; an empty answer clears them.
  const add = (lists: Partial<AlertLists>) => combine({ ...state.bySource, [action.type]: lists });
  switch (action.type) {
    case AlertTypes.RESET_ALERTS:
      return initialAlerts;
    case AlertTypes.REDUCE_ITEM_INFO_ALERTS:
      // The empty list must follow the spread to win. An annual event in this answer thus gives
      // only its status flag; its expandable entry comes through the additional alerts.
      return add({ ...mapItemInfoAdditionalAlerts(action.itemInfoAlerts), alertExpandablesList: [] });
    case AlertTypes.REDUCE_ITEM_INFO_ADDITIONAL_ALERTS:
      return add(mapItemInfoAdditionalAlerts(action.itemInfoAdditionalAlerts));
    case AlertTypes.REDUCE_CARRY_INFO_ALERTS:
      return add(mapCarryInfoAlerts(action.carryInfoAlerts));
    case AlertTypes.REDUCE_LOCATION_AVAILABILITY_ALERTS:
      return add(mapLocationAvailabilityAlerts(action.locationAvailabilityAlerts));
    case AlertTypes.REDUCE_ITEM_REPLENISHMENT_ALERTS:
      return add(mapItemReplenishmentAlerts(action.itemReplenishmentAlerts));
    default:
      return state;
  }
}
