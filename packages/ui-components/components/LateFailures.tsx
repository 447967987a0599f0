import { useIsFocused } from '@react-navigation/native';
import {
  addReducerIfAbsent,
  defineAction,
  type GlobalState,
  getStore,
  resetOnUserChange,
  useDispatch,
  useSelector,
} from '@velmora/global-store';
import { navContainerProps, navigate } from '@velmora/shared-navigation';
import { Snackbar } from '@velmora/xnr-shared-components/Snackbar';
import { useEffect } from 'react';
import { useTexts } from '../texts';

interface LateFailure {
  /** What it happened to, such as an item. */
  readonly name: string;
  readonly message: string;
}

declare module '@velmora/global-store' {
  interface GlobalState {
    /** What failed after someone had gone on to something else, until they have read it. */
    readonly lateFailures?: readonly LateFailure[];
  }
}

const NONE: readonly LateFailure[] = [];
const CARD = 'Core.AlertModal';
const { ref } = navContainerProps;

const add = defineAction('lateFailures/ADD', (failure: LateFailure) => ({ failure }));
const markRead = defineAction('lateFailures/MARK_READ', (read: readonly LateFailure[]) => ({ read }));

const getUnread = (state: GlobalState) => state.lateFailures ?? NONE;
const toText = ({ name, message }: LateFailure) => `${name}: ${message}`;

function reducer(unread = NONE, action: ReturnType<typeof add> | ReturnType<typeof markRead>) {
  switch (action.type) {
    case add.type: {
      const isKnown = unread.some(known => toText(known) === toText(action.failure));
      return isKnown ? unread : [...unread, action.failure];
    }
    case markRead.type:
      return unread.filter(failure => !action.read.includes(failure));
    default:
      return unread;
  }
}
addReducerIfAbsent('lateFailures', resetOnUserChange(reducer));

let noticeScreens = 0;
let stopWatching: (() => void) | undefined;

/** The PIN prompt may hold the card back, so only its closing tells that it has been read. */
function watchCard() {
  let wasOpen = false;
  stopWatching?.();
  stopWatching = ref.addListener('state', () => {
    const { routes = [] } = ref.getRootState() ?? {};
    const isOpen = routes.some(({ name }) => name === CARD);
    if (wasOpen && !isOpen) {
      stopWatching?.();
      const { dispatch, getState } = getStore();
      dispatch(markRead(getUnread(getState())));
    }
    wasOpen = isOpen;
  });
}

/**
 * For what was sent from a screen that its sender has left: it must not fail without a word. It is told in the
 * `LateFailures` of the screen on top, or else on a card over whatever is on show.
 */
export function tellLateFailure(name: string, message: string) {
  const { dispatch, getState } = getStore();
  dispatch(add({ name, message }));
  const [first, ...others] = getUnread(getState());
  if (!first || noticeScreens > 0) return;
  navigate(CARD, { title: first.name, message: [first.message, ...others.map(toText)].join('\n\n') });
  watchCard();
}

/** Notices for a screen where people work on, such as one that they scan on. They stay until they are read. */
export function LateFailures() {
  const t = useTexts();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const unread = useSelector(getUnread);

  useEffect(() => {
    if (!isFocused) return;
    noticeScreens += 1;
    return () => {
      noticeScreens -= 1;
    };
  }, [isFocused]);

  if (!isFocused) return null;
  return unread.map(failure => (
    <Snackbar
      key={toText(failure)}
      button={{ caption: t('gotIt'), onPress: () => dispatch(markRead([failure])) }}
    >
      {toText(failure)}
    </Snackbar>
  ));
}
