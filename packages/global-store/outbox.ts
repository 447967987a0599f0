import { openWindows } from '@velmora/platform/window';
import { rememberScreen } from '@velmora/shared-navigation';
import { defineAction } from './defineActions';
import { getUserSession } from './state/selectors';
import type { GlobalState, Leaving, OutboxState, Unsent } from './state/types';
import { addReducerIfAbsent, getStore, resetOnUserChange } from './store';
import { rememberUser } from './userSession';

// People send something and go on: to the next item, to another screen, home. What they sent arrives, or they are told.

/** Something that changes the company's books, such as a punch, an out or a count. */
export interface Sending<Answer> {
  /**
   * The thing that it changes. What is sent about one thing goes out one after the other, and whoever tries again need
   * not read any more that the former try has failed.
   */
  readonly about: string;
  /** Several things that must arrive in the order in which they were sent share a queue; what can't wait has its own. */
  readonly queue?: string;
  /** The thing as people know it, worded for the middle of a sentence: "your punch", "Oat Cereal". */
  readonly name: string;
  /**
   * Sends it, with all that it needs from the first moment on, and rejects when it has not arrived. Between two
   * requests it asks `isSameUser`, for the second would go out in the next person's name.
   */
  readonly send: (isSameUser: () => boolean) => Promise<Answer>;
  /**
   * The screen that it is sent from shows a failure by itself. As a function it gives what people look at there, such as
   * an item or its record in the state: once that is another, they have gone on. Whoever no longer sees it, or goes on
   * before they can have read the failure, is told by the notice above all screens.
   */
  readonly shownHere?: boolean | (() => unknown);
  /** Another route that shows it too. */
  readonly shownToo?: string;
  /** Shows it on the screen that it is sent from, while people see that. */
  readonly tellHere?: (text: string) => void;
  /**
   * The text for that notice. What people have to close is shown at once, and gives a promise in place of a text, which
   * resolves when they have.
   */
  readonly tell: string | ((error: unknown) => string | Promise<unknown>);
  /** A later one about the same thing says all that this one does, so one that arrives is enough. */
  readonly replacedByNext?: boolean;
}

type Entry = OutboxState['sendings'][number];

const started = defineAction('outbox/STARTED', (sending: Entry) => ({ sending }));
const ended = defineAction('outbox/ENDED', (sending: Entry, failure?: Unsent) => ({ sending, failure }));
const addMessage = defineAction('outbox/ADD_MESSAGE', (failure: Unsent, message: string) => ({
  failure,
  message,
}));
export const markUnsentRead = defineAction('outbox/MARK_UNSENT_READ', (read: readonly Unsent[]) => ({
  read,
}));

const setLeaving = defineAction('outbox/SET_LEAVING', (leaving?: Leaving) => ({ leaving }));
/** Of a person who has asked to sign out: whether they do so now, whatever has not arrived. */
export const decideLeaving = (decision: boolean) => setLeaving({ lost: [], decision });

const EMPTY: OutboxState = { sendings: [], unsent: [] };

type OutboxAction = ReturnType<
  typeof started | typeof ended | typeof addMessage | typeof markUnsentRead | typeof setLeaving
>;

const isAlike = (one: Unsent, other: Unsent) =>
  one.about === other.about && one.name === other.name && one.message === other.message;

/** Two that were on their way together and failed alike are told once. */
const withFailure = (unsent: readonly Unsent[], failure: Unsent) => [
  ...unsent.filter(known => !isAlike(known, failure)),
  failure,
];

const namesOf = (unsent: readonly Unsent[]) => unsent.map(({ name }) => name);

const withUnsent = (state: OutboxState, unsent: readonly Unsent[]): OutboxState => ({
  ...state,
  unsent,
  leaving: state.leaving && { ...state.leaving, lost: namesOf(unsent) },
});

function reducer(state = EMPTY, action: OutboxAction): OutboxState {
  const { sendings, unsent } = state;
  switch (action.type) {
    case started.type: {
      const others = unsent.filter(({ about }) => about !== action.sending.about);
      return withUnsent({ ...state, sendings: [...sendings, action.sending] }, others);
    }
    case ended.type: {
      // One of a former user is none of ours.
      if (!sendings.includes(action.sending)) return state;
      const others = sendings.filter(sending => sending !== action.sending);
      const { failure } = action;
      return withUnsent({ ...state, sendings: others }, failure ? withFailure(unsent, failure) : unsent);
    }
    case addMessage.type: {
      const { failure, message } = action;
      if (!unsent.includes(failure)) return state;
      const others = unsent.filter(one => one !== failure);
      return withUnsent(state, withFailure(others, { ...failure, message }));
    }
    case markUnsentRead.type:
      return withUnsent(
        state,
        unsent.filter(one => !action.read.includes(one)),
      );
    case setLeaving.type:
      return { ...state, leaving: action.leaving };
    default:
      return state;
  }
}
addReducerIfAbsent('outbox', resetOnUserChange(reducer));

export const getSendings = (state: GlobalState) => (state.outbox ?? EMPTY).sendings;
export const getUnsent = (state: GlobalState) => (state.outbox ?? EMPTY).unsent;
export const getLeaving = (state: GlobalState) => state.outbox?.leaving;

/** Each queue's last sending, by user session, so that nobody waits for what a former user has left. */
const lastSendings = new Map<string, Promise<unknown>>();

/** The latest try for each thing while any is on its way, by user session. */
const latestTries = new Map<string, Entry>();

/** Whoever presses a button and goes on at once has left within this time, and has not read what came up meanwhile. */
const GOING_ON_MS = 1500;

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

export type Delivery<Answer> = { readonly answer: Answer } | undefined;

/**
 * Sends something, and sees to it that it arrives or that its sender is told, wherever they are by then. Gives the
 * answer when it has arrived and its sender is still the user.
 */
export function deliver<Answer>(sending: Sending<Answer>) {
  const {
    about,
    name,
    queue = about,
    send,
    tellHere,
    shownHere = !!tellHere,
    shownToo,
    tell,
    replacedByNext,
  } = sending;
  const { dispatch, getState } = getStore();
  const isSameUser = rememberUser();
  const isOnScreen = rememberScreen(shownToo);
  const ownWindows = openWindows.get();
  const lookUpView = () => (typeof shownHere === 'function' ? shownHere() : shownHere);
  let view = lookUpView();
  // The question whether they leave the session covers what they would read.
  const isSeen = () => !getLeaving(getState()) && isOnScreen() && !!view && lookUpView() === view;
  const session = getUserSession(getState());
  const turn = `${session} ${queue}`;
  const thing = `${session} ${about}`;
  const entry = { about, name };

  const start = () => {
    if (!isSameUser()) throw new Error('Not sent: its sender has signed out');
    return send(isSameUser);
  };

  /** Whether they stay long enough to read what their own screen shows, and not below a sheet of something else. */
  async function isReadHere() {
    const topmost = openWindows.get().at(-1);
    // By then the failure is part of what they look at.
    await pause(0);
    view = lookUpView();
    await pause(GOING_ON_MS);
    const isCovered = topmost && !ownWindows.includes(topmost) && openWindows.get().at(-1) === topmost;
    return isSeen() && !isCovered;
  }

  async function report(error: unknown) {
    const isSeenHere = isSeen();
    const told = typeof tell === 'function' ? tell(error) : tell;
    if (typeof told === 'string' && !isSeenHere)
      return void dispatch(ended(entry, { about, name, message: told }));

    const failure = { about, name };
    dispatch(ended(entry, failure));
    if (typeof told === 'string') {
      tellHere?.(told);
      if (!(await isReadHere())) return void dispatch(addMessage(failure, told));
    } else await told;
    dispatch(markUnsentRead([failure]));
  }

  async function run(): Promise<Delivery<Answer>> {
    const sent = (lastSendings.get(turn) ?? Promise.resolve()).then(start, start);
    lastSendings.set(turn, sent);
    try {
      const answer = await sent;
      dispatch(ended(entry));
      if (!isSameUser()) return undefined;
      if (replacedByNext) takeBack(about);
      return { answer };
    } catch (error) {
      if (isSameUser() && !(replacedByNext && latestTries.get(thing) !== entry)) void report(error);
      else dispatch(ended(entry));
      return undefined;
    } finally {
      if (lastSendings.get(turn) === sent) lastSendings.delete(turn);
      if (!getSendings(getState()).some(one => one.about === about)) latestTries.delete(thing);
    }
  }

  dispatch(started(entry));
  latestTries.set(thing, entry);
  return run();
}

/** What was sent about this thing has arrived after all, such as together with another. */
export function takeBack(about: string) {
  const { dispatch, getState } = getStore();
  const known = getUnsent(getState()).filter(one => one.about === about);
  if (known.length > 0) dispatch(markUnsentRead(known));
}

/**
 * Before a person leaves the session, by a sign-out or for another one's view of the app: lets what they have sent
 * arrive. Gives false when they stay after all.
 * Meanwhile the shell shows what is on its way and what did not arrive, and lets them decide at once. A failure that
 * they have not read counts too: at the PIN prompt they could not.
 */
export async function finishSendings(goal?: Leaving['goal']) {
  const { dispatch, getState, subscribe } = getStore();
  const lost = namesOf(getUnsent(getState()));
  if (getSendings(getState()).length === 0 && lost.length === 0) return true;

  const isSameUser = rememberUser();
  dispatch(setLeaving({ lost, goal }));
  const leaves = await new Promise<boolean>(resolve => {
    const stop = subscribe(() => {
      const { leaving, sendings } = getState().outbox ?? EMPTY;
      const allArrived = sendings.length === 0 && leaving?.lost.length === 0;
      const decision = isSameUser() ? (leaving?.decision ?? (allArrived || undefined)) : false;
      if (decision === undefined) return;
      stop();
      resolve(decision);
    });
  });
  if (isSameUser()) dispatch(setLeaving());
  return leaves;
}
