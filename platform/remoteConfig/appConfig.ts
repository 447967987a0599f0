/*
 * Fetches configuration over HTTP and passes on changes that arrive over one socket shared by the
 * subscriptions. `initialize` has to come first, because fetching and opening the socket read its
 * options. A fetch tries the held answer while it is fresh, then the network, then the recalled
 * answer. A pushed change also updates the held answer, so later fetches return it.
 */
import { plainHttpClient } from '../http';
import { type Connection, keepConnected } from '../socket';
import { ageOf } from '../storage';
import { getHeldAnswer, holdAnswer, isAnswer, recallAnswer, recallAnswerFor } from './lastAnswer';
import type { AppConfigManager, ConfigChange, ConfigRequest, ManagerOptions } from './types';

const PATH = '/appConfig/v1';
// The sign-in waits for this answer.
const TIMEOUT_MS = 10_000;

interface Subscription {
  readonly request: ConfigRequest;
  readonly listener: (change: ConfigChange<never>) => void;
  /** The revision that the listener knows. */
  revision?: string;
}

/** The service reports on a subscription when it is made, and again at every change. */
interface Report extends ConfigChange<never> {
  readonly key: string;
  readonly request: ConfigRequest;
}

let options: ManagerOptions | undefined;
let connection: Connection | undefined;
const subscriptions = new Map<string, Subscription>();

function getOptions() {
  if (!options) throw new Error('AppConfig has not been initialized');
  return options;
}

function onReport(message: object) {
  if (!isAnswer(message)) return;
  const { key, request, configs, changeUpdateTime, scopeChanges } = message as unknown as Report;
  const subscription = subscriptions.get(key);
  // A report may still be on its way for the former user's store.
  if (!subscription || JSON.stringify(request) !== JSON.stringify(subscription.request)) return;

  const known = subscription.revision;
  subscription.revision = message.revision;
  // A first report with no known revision only sets the starting point. After that, with "1"
  // known, a report of "2" reaches the listener and a repeated "2" does not.
  if (known === undefined || known === message.revision) return;
  // Only one answer is held, so a report must not push out the answer to a different request.
  if (getHeldAnswer(request)) holdAnswer(request, message);
  subscription.listener({ configs, changeUpdateTime, scopeChanges });
}

function connect() {
  const { baseURL, headers } = getOptions();
  return keepConnected({
    url: `${baseURL}${PATH}/changes`,
    // Built at each call, so a new greeting lists the subscriptions as they are by then.
    greeting: () => ({
      headers,
      subscriptions: Array.from(subscriptions, ([key, { request }]) => ({ key, request })),
    }),
    onMessage: onReport,
  });
}

async function fetchAnswer(request: ConfigRequest) {
  const { baseURL, headers, forceRefreshInterval } = getOptions();
  const held = getHeldAnswer(request);
  if (held && ageOf(held.receivedAt) < forceRefreshInterval) return held;
  try {
    const { data } = await plainHttpClient.post(PATH, {
      baseURL,
      headers,
      data: request,
      timeout: TIMEOUT_MS,
    });
    if (!isAnswer(data)) throw new Error('The configuration service sent no configuration');
    holdAnswer(request, data);
    return data;
  } catch (error) {
    // A malformed body lands here as well as a failed request. Without an answer to this same
    // request, the caller gets the original error.
    const recalled = await recallAnswer(request);
    if (!recalled) throw error;
    return recalled;
  }
}

export const AppConfig: AppConfigManager = {
  async initialize(given) {
    if (!given.baseURL) throw new Error('AppConfig needs a base url');
    options = given;
  },

  fetchAppConfig: async request => (await fetchAnswer(request)).configs as never,

  recallAppConfig: async params => (await recallAnswerFor(params))?.configs as never,

  addAppConfigListener(key, request, listener) {
    connection ??= connect();
    // Starting from the held revision keeps the service's first report from passing for a change
    // when nothing is new.
    subscriptions.set(key, { request, listener, revision: getHeldAnswer(request)?.revision });
    connection.greetAgain();
  },

  removeAppConfigListener(key) {
    subscriptions.delete(key);
    // The socket lasts as long as there are subscriptions; the next listener opens another.
    if (subscriptions.size > 0) return connection?.greetAgain();
    connection?.close();
    connection = undefined;
  },
};
