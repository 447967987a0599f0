/*
 * Carries the chosen filter and the "already seen" flags over from one run of the app to the next.
 * The exported loaders read storage into the state, while the watchers write to storage when
 * something is chosen or shown. Flags are kept as text, and only "true" counts as set, so a
 * missing one reads as false.
 */
import { call, put, select, takeEvery, takeLatest } from '@velmora/global-store/effects';
import { navigate } from '@velmora/shared-navigation';
import { readFlag, storeFlag } from '../services/storedFlags';
import { FilterActions, FilterSelectors } from '../state/filter';
import { NotificationActions } from '../state/notifications';
import { OnboardingActions as Onboarding } from '../state/onboarding';

const selectedFilterKey = 'pttSelectedFilter';
/** One key for both: who has seen one spotlight sees neither after a restart. */
const SPOTLIGHT_KEY = 'pttSpotlightHasBeenDisplayed';

/**
 * "true" makes the tooltip appear at loading; "false" or nothing keeps it away.
 */
const TOOLTIP_KEY = 'HasPresentedTooltipsKey';

/**
 * Each row serves both directions: loading puts "set" with the stored value, and the watcher for
 * "shown" stores "true" and then puts "set". A new row needs no other code here.
 */
const ONBOARDING_FLAGS = [
  {
    key: 'pttOnboardingHasBeenDisplayed',
    shown: Onboarding.setOnboardingDisplayedStorage,
    set: Onboarding.setOnboardingDisplayedState,
  },
  {
    key: SPOTLIGHT_KEY,
    shown: Onboarding.setDndSpotlightDisplayedStorage,
    set: Onboarding.setDndSpotlightDisplayedState,
  },
  {
    key: SPOTLIGHT_KEY,
    shown: Onboarding.setFabSpotlightDisplayedStorage,
    set: Onboarding.setFabSpotlightDisplayedState,
  },
  {
    key: 'pttVmOnboardingHasBeenDisplayed',
    shown: Onboarding.setVmOnboardingDisplayedStorage,
    set: Onboarding.setVmOnboardingDisplayedState,
  },
];

export function* checkIfOnboardingHasBeenDisplayed() {
  for (const { key, set } of ONBOARDING_FLAGS) yield* put(set((yield* call(readFlag, key)) === 'true'));
}

function* setFilter({ selectedFilter }: ReturnType<typeof FilterActions.setFilter>) {
  // A choice outside the status filters is not remembered, so the last roster filter stays stored.
  if (!(yield* select(FilterSelectors.getStatusFilters)).includes(selectedFilter)) return;
  yield* put(FilterActions.setStatusFilter(selectedFilter));
  yield* call(storeFlag, selectedFilterKey, selectedFilter);
}

export function* loadSelectedFilter() {
  const stored = yield* call(readFlag, selectedFilterKey);
  const statusFilters = yield* select(FilterSelectors.getStatusFilters);
  // A stored value that is no longer among the known filters is ignored.
  const filter = statusFilters.find(known => known === stored);
  if (!filter) return;
  // A push may have chosen the messages meanwhile.
  const isOnRoster = statusFilters.includes(yield* select(FilterSelectors.getSelectedFilter));
  // With another view selected, only the status filter is restored, so that view stays open.
  // Otherwise setFilter selects it, and the watcher stores the same value once more.
  yield* put(isOnRoster ? FilterActions.setFilter(filter) : FilterActions.setStatusFilter(filter));
}

function navigateToSearch({ isSearchOpen }: ReturnType<typeof FilterActions.setIsSearchOpen>) {
  if (isSearchOpen) navigate('PttSearchScreen');
}

function* setTooltipDisplay() {
  yield* put(NotificationActions.setTooltip(false));
  yield* call(storeFlag, TOOLTIP_KEY, 'false');
}

export function* checkForTooltipDisplay() {
  if ((yield* call(readFlag, TOOLTIP_KEY)) === 'true') yield* put(NotificationActions.setTooltip(true));
}

export const preferenceWatchers = () => [
  ...ONBOARDING_FLAGS.map(({ key, shown, set }) =>
    takeLatest(shown, function* () {
      yield* call(storeFlag, key, 'true');
      // Only this row's state changes now, even where two rows share a key.
      yield* put(set(true));
    }),
  ),
  takeLatest(FilterActions.setFilter, setFilter),
  takeEvery(FilterActions.setIsSearchOpen, navigateToSearch),
  takeLatest(NotificationActions.setTooltipDisplay, setTooltipDisplay),
];
