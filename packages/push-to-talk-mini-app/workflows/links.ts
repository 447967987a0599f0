/*
 * Turns links from outside into screens of the walkie-talkie. The launch link and the links that
 * arrive while the app runs come in by separate watchers, but both end in handleHostForDeeplink,
 * which checks the host, the held user and the feature flag before it picks talk or find. Whatever
 * goes wrong there is logged and dropped, so a bad link cannot end the watcher that took it.
 */
import { buffers, call, eventChannel, put, select, spawn, take } from '@velmora/global-store/effects';
import { errorMessage } from '@velmora/logger';
import { incomingLinks } from '@velmora/platform/incomingLinks';
import { navigate } from '@velmora/shared-navigation';
import { FilterTypes } from '../shared/constants';
import { findAssociateByBaseUserId, getFullName } from '../shared/people';
import { FirebaseEvents, logEvent, logger } from '../shared/reporting';
import { FilterActions } from '../state/filter';
import { isWalkieEnabled } from '../state/remoteConfig';
import { holder } from './holder';
import { navigateToDialog, waitForRoster } from './navigateToDialog';
import { untilStopped } from './untilStopped';

const piecesOf = (link: string) => link.replace(/.*?:\/\//g, '').split('/');

export const getHost = (link: string) => piecesOf(link)[0] ?? '';
export const getAction = (link: string) => piecesOf(link)[1]?.split('?')[0] ?? '';

/** Fails for a query that cannot be decoded. */
export function getQueryParamsAsJSON(link: string): Readonly<Record<string, string | undefined>> {
  // Only the first question mark starts the query; later ones are put back into it. A link without
  // a query gives an empty object.
  const pairs = link.split('?').slice(1).join('?').split('&').filter(Boolean);
  return Object.fromEntries(
    pairs.map(pair => {
      // Plus signs become spaces before the decoding, so an encoded "%2B" still ends as a plus.
      // Only the first "=" divides: "a=b=c" gives key "a" and value "b=c".
      const [key = '', ...value] = pair.replaceAll('+', ' ').split('=');
      return [decodeURIComponent(key), decodeURIComponent(value.join('='))];
    }),
  );
}

/** "velmora://ptt/talk?conversation={"userid":"areyes"}" */
function* handlePttToPtt(link: string) {
  const { userid } = JSON.parse(getQueryParamsAsJSON(link).conversation ?? '');
  if (!userid) throw new Error('The conversation names nobody');
  yield* navigateToDialog(String(userid));
}

/** "velmora://ptt/find?userid=areyes" */
function* handlePttToPeople(link: string) {
  const { userid } = getQueryParamsAsJSON(link);
  navigate('myTeam', { pttSearchText: userid, peopleFilter: FilterTypes.AvailableToTalk });
  yield* put(FilterActions.setFilter(FilterTypes.AvailableToTalk));

  // The search knows names, not ids.
  const associate = findAssociateByBaseUserId(userid, yield* waitForRoster());
  // For an unknown id the list stays open with its filter, without a search.
  if (!associate) return;
  yield* put(FilterActions.setSearchText(getFullName(associate)));
  yield* put(FilterActions.setIsSearchOpen(true));
}

function* handleHostForDeeplink(link: string) {
  if (getHost(link) !== 'ptt' || !holder.id || !(yield* select(isWalkieEnabled))) return;
  logEvent(FirebaseEvents.PTT_DEEPLINK_SUCCESS);
  logger.info('Deeplink from external app handled');
  try {
    if (getAction(link) === 'talk') yield* handlePttToPtt(link);
    if (getAction(link) === 'find') yield* handlePttToPeople(link);
  } catch (error) {
    logger.warn('A malformed link was dropped', { message: errorMessage(error) });
  }
}

/** The link that launched the app: once, for the first person who gets in. */
export function* watchStartupDeeplink() {
  const link = yield* call(() => incomingLinks.getInitialURL().catch(() => null));
  if (link) yield* spawn(untilStopped(handleHostForDeeplink), link);
}

export function* watchInAppDeeplink() {
  // With no buffer, a link that arrives while another is being handled is dropped instead of
  // opening later.
  const links = eventChannel<string>(emit => {
    const subscription = incomingLinks.addEventListener('url', ({ url }) => emit(url));
    return () => subscription.remove();
  }, buffers.none());
  try {
    while (true) yield* call(untilStopped(handleHostForDeeplink), yield* take(links));
  } finally {
    // Runs on cancellation too, and closing the channel removes the listener.
    links.close();
  }
}
