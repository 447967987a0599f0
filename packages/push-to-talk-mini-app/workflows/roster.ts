/*
 * Loads the people of the signed-in user's site and splits them into the colleagues and the user's
 * own entry. `getAssociateList` first rules out users who may not have a roster, then loads it
 * while `collectNews` records the updates that arrive meanwhile, so that the slower answer does
 * not hide them. Presence is read separately by `getAssociatePresenceData`, which does not depend
 * on the roster.
 */
import { call, put, race, select, take, takeLatest } from '@velmora/global-store/effects';
import { MervaneServiceApi } from '../services/directoryService';
import { PresenceServiceApi } from '../services/presenceService';
import { transformAssociate } from '../services/transformAssociate';
import { ClockStatusEnum } from '../shared/constants';
import { sameUser } from '../shared/people';
import { logger } from '../shared/reporting';
import type { PttAssociate } from '../shared/types';
import { AssociateActions, AssociateSelectors, type ColleagueNews } from '../state/associates';
import {
  getAssociateModel,
  getClockStatus,
  getSignedInUser,
  getUserCountryCode,
  isOffTheClock,
  isServiceAccount,
} from '../state/coreState';
import { enableAppPreferredNameFlag, enableRosterFlag, getServiceAccountRoster } from '../state/remoteConfig';
import { untilStopped } from './untilStopped';

function* getServiceAccountAssociateList() {
  const { associates } = yield* select(getServiceAccountRoster);
  // A configuration without a list gives an empty roster, which `getAssociateList` then treats as
  // a failure.
  return Array.isArray(associates) ? transformAssociate(associates, false) : [];
}

function* fetchRoster() {
  if (yield* select(isServiceAccount)) return yield* getServiceAccountAssociateList();
  const { siteId } = yield* select(getSignedInUser);
  const countryCode = yield* select(getUserCountryCode);
  const usePreferredNames = yield* select(enableAppPreferredNameFlag);
  return yield* call(MervaneServiceApi.getAllAssociates, siteId, countryCode, usePreferredNames);
}

/** Never ends by itself. */
function* collectNews(heard: ColleagueNews[]) {
  const { presenceUpdated, activeGroupUpdated } = AssociateActions;
  while (true) {
    const news = yield* take([presenceUpdated, activeGroupUpdated]);
    // The array belongs to the caller. A race gives no result for its loser, so pushing into that
    // array is what preserves the news.
    heard.push('updateInfo' in news ? news.updateInfo : news.associates);
  }
}

/**
 * Without a directory record, the user's entry is built from the core state and counts as in the
 * roster only for a service account.
 */
function* ownEntryFrom(record: PttAssociate | undefined) {
  if (!record) return { ...(yield* select(getAssociateModel)), isInRoster: yield* select(isServiceAccount) };
  // The directory learns of a punch later than the app, and the roster is first read right after one.
  const hasClockedIn = Number(yield* select(getClockStatus)) === ClockStatusEnum.clockedIn;
  // A record with `clockedIn: false, isAtMeal: true` becomes `true, false` when the app knows of
  // the punch. In any other clock status the record's own values stand.
  return { ...record, ...(hasClockedIn && { clockedIn: true, isAtMeal: false }), isInRoster: true };
}

export function* getAssociateList() {
  if (yield* select(isOffTheClock)) {
    logger.info('Requesting Roster when user is Clocked out');
    return yield* put(AssociateActions.associateListSkipped());
  }
  // Service accounts pass even with the flag off, because their list comes from the configuration.
  if (!(yield* select(enableRosterFlag)) && !(yield* select(isServiceAccount))) {
    logger.info('Initiating PTT when disabled by DLX');
    return yield* put(AssociateActions.associateListFailure('ptt not enabled'));
  }

  try {
    yield* put(AssociateActions.clearAssociatesError());
    const user = yield* select(getSignedInUser);
    // Held from before the request, to be compared by identity with the entry found afterwards.
    const formerEntry = yield* select(AssociateSelectors.getCurrentAssociate);
    const heard: ColleagueNews[] = [];
    // `collectNews` never finishes, so only the roster can win. If the request throws, the race
    // throws too and the catch below records the failure.
    const { everybody = [] } = yield* race({ everybody: call(fetchRoster), news: call(collectNews, heard) });
    if (!everybody.length) {
      logger.warn(
        'This site has no contact list. Could be a data source issue, or the service did not respond',
        {
          viewingSite: user.siteId,
        },
      );
      return yield* put(AssociateActions.associateListFailure('Associate list is empty'));
    }
    const colleagues = everybody.filter(entry => !sameUser(entry, user));
    yield* put(AssociateActions.associateListSuccess(colleagues, heard));
    const ownEntry = yield* ownEntryFrom(everybody.find(entry => sameUser(entry, user)));
    const known = yield* select(AssociateSelectors.getCurrentAssociate);
    // A punch that was made meanwhile is newer as well.
    const punched = known &&
      known !== formerEntry && { clockedIn: known.clockedIn, isAtMeal: known.isAtMeal };
    // If the entry was replaced during the load, its punch wins: with `isAtMeal: true` set
    // meanwhile and `false` in the record, the result is `true`. The other fields still come from
    // the record.
    yield* put(AssociateActions.currentAssociateUpdate({ ...ownEntry, ...punched }));
  } catch {
    yield* put(AssociateActions.associateListFailure('network failure'));
  }
}

export function* getAssociatePresenceData() {
  const { userId, siteId } = yield* select(getSignedInUser);
  const countryCode = yield* select(getUserCountryCode);
  const presence = yield* call(PresenceServiceApi.getPresenceInfo, userId, siteId, countryCode);
  // In a second set-up, what is known is better than a guess.
  if (presence.isAssumed && (yield* select(AssociateSelectors.getPresenceData))) return;
  yield* put(AssociateActions.presenceDataUpdate(presence));
}

export const rosterWatchers = () => [
  takeLatest(AssociateActions.associateListRequest, untilStopped(getAssociateList)),
];
