import { defineAction } from './defineActions';
import { getUserSession } from './state/selectors';
import type { GlobalState, OutboxState, Unsent } from './state/types';
import { addReducerIfAbsent, getStore, resetOnUserChange } from './store';
import { rememberUser } from './userSession';

// People send something and go on: to the next item, to another screen, home. What they sent arrives, or they are told.

/** Something that changes the company's books, such as a punch, an out or a count. */
export interface Sending<Answer> {
  /** The thing that it changes. What is sent about one thing goes out one after the other. */
  readonly about: string;
  /** The thing as people know it, worded for the middle of a sentence: "your punch", "Oat Cereal". */
  readonly name: string;
  /**
   * Sends it, with all that it needs from the first moment on, and rejects when it has not arrived. Between two
   * requests it asks `isSameUser`, for the second would go out in the next person's name.
   */
  readonly send: (isSameUser: () => boolean) => Promise<Answer>;
  /**
   * Tells of a failure on the sender's own screen and gives nothing; or, when they no longer see that screen, gives
   * the text for the notice that stands above all screens. It may take a moment to see which; a sign-out waits for it.
   */
  readonly tell: (error: unknown) => string | undefined | Promise<string | undefined>;
  /** The next one about the same thing says all that this one does, so that the failure of this one is no loss. */
  readonly replacedByNext?: boolean;
}

const started = defineAction('outbox/STARTED', (sending: { readonly name: string }) => ({ sending }));
const ended = defineAction('outbox/ENDED', (sending: { readonly name: string }, arrived: boolean) => ({
  sending,
  arrived,
}));
const addUnsent = defineAction('outbox/ADD_UNSENT', (unsent: Unsent) => ({ unsent }));
export const markUnsentRead = defineAction('outbox/MARK_UNSENT_READ', (read: readonly Unsent[]) => ({
  read,
}));

const setLeaving = defineAction('outbox/SET_LEAVING', (leaving?: OutboxState['leaving']) => ({ leaving }));
/** Of a person who has asked to sign out: whether they do so now, whatever has not arrived. */
export const decideLeaving = (decision: boolean) => setLeaving({ lost: [], decision });

const EMPTY: OutboxState = { sendings: [], unsent: [] };

type OutboxAction = ReturnType<
  typeof started | typeof ended | typeof addUnsent | typeof markUnsentRead | typeof setLeaving
>;

function reducer(state = EMPTY, action: OutboxAction): OutboxState {
  switch (action.type) {
    case started.type:
      return { ...state, sendings: [...state.sendings, action.sending] };
    case ended.type: {
      const { sendings, leaving } = state;
      const isLost = sendings.includes(action.sending) && !action.arrived;
      return {
        ...state,
        sendings: sendings.filter(sending => sending !== action.sending),
        leaving: leaving && isLost ? { lost: [...leaving.lost, action.sending.name] } : leaving,
      };
    }
    case addUnsent.type: {
      const { name, message } = action.unsent;
      const others = state.unsent.filter(known => known.name !== name || known.message !== message);
      return { ...state, unsent: [...others, action.unsent] };
    }
    case markUnsentRead.type:
      return { ...state, unsent: state.unsent.filter(one => !action.read.includes(one)) };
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

/** Each thing's last sending, by user session, so that nobody waits for what a former user has left. */
const lastSendings = new Map<string, Promise<unknown>>();

export type Delivery<Answer> = { readonly answer: Answer } | undefined;

/**
 * Sends something, and sees to it that it arrives or that its sender is told, wherever they are by then. Gives the
 * answer when it has arrived and its sender is still the user.
 */
export function deliver<Answer>({ about, name, send, tell, replacedByNext }: Sending<Answer>) {
  const { dispatch, getState } = getStore();
  const isSameUser = rememberUser();
  const thing = `${getUserSession(getState())} ${about}`;
  const entry = { name };

  const start = () => {
    if (!isSameUser()) throw new Error('Not sent: its sender has signed out');
    return send(isSameUser);
  };

  function end(arrived: boolean, message?: string) {
    if (message && isSameUser()) dispatch(addUnsent({ name, message }));
    dispatch(ended(entry, arrived));
  }

  async function run(): Promise<Delivery<Answer>> {
    const sending = (lastSendings.get(thing) ?? Promise.resolve()).then(start, start);
    lastSendings.set(thing, sending);
    const isLast = () => lastSendings.get(thing) === sending;
    let message: ReturnType<typeof tell>;
    let arrived = false;
    try {
      const answer = await sending;
      arrived = true;
      return isSameUser() ? { answer } : undefined;
    } catch (error) {
      if (isSameUser() && !(replacedByNext && !isLast())) message = tell(error);
      return undefined;
    } finally {
      if (isLast()) lastSendings.delete(thing);
      if (typeof message === 'object') void message.then(text => end(arrived, text));
      else end(arrived, message);
    }
  }

  dispatch(started(entry));
  return run();
}

/**
 * Before a sign-out that a person asks for: lets what they have sent arrive. Gives false when they stay after all.
 * Meanwhile the shell shows what is on its way and what did not arrive, and lets them decide at once. A notice that
 * they have not read counts too: at the PIN prompt they could not.
 */
export async function finishSendings() {
  const { dispatch, getState, subscribe } = getStore();
  const lost = getUnsent(getState()).map(({ name }) => name);
  if (getSendings(getState()).length === 0 && lost.length === 0) return true;

  const isSameUser = rememberUser();
  dispatch(setLeaving({ lost }));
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
