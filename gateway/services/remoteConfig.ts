/*
 * Serves configuration sections to apps, once over HTTP or continuously over a socket. Changes are
 * never written into the sections: they collect in a list, and each answer is built afresh from
 * the sections plus the changes that concern the request. Publishing appends to that list and then
 * sends every subscriber a new answer, so both ways in share the same state and the same
 * calculation.
 */
import { createHash } from 'node:crypto';
import type { WebSocket } from 'ws';
import { sections } from '../content';
import type { ConfigRequest } from '../content/ConfigRequest';
import { CORE_SERVICES, type Desk, onGreeting, Refusal } from '../desk';

const PATH = `${CORE_SERVICES}/appConfig/v1`;

/** The same for everybody, or depending on who asks. `origin` is the gateway's address as the caller wrote it. */
export type Section = object | ((request: ConfigRequest, origin: string) => object);

interface Change {
  readonly time: number;
  /**
   * Without a scope the change holds everywhere.
   */
  readonly scope?: string;
  /** Either fields of a section, or news about an app that keeps its content elsewhere. */
  readonly section?: { readonly name: string; readonly fields: object };
  readonly appId?: string;
}

interface Greeting {
  readonly headers: Readonly<Record<string, string>>;
  readonly subscriptions: readonly { readonly key: string; readonly request: ConfigRequest }[];
}

const MENU_APP_ID = 'globalnav';

/**
 * The slash added to both sides makes whole segments match: "dev/US/1/" begins "dev/US/1/7/" but
 * not "dev/US/10/". Case does not matter. A change with an appId concerns that app alone, and one
 * without concerns every app but the menu.
 */
function concerns({ scope, appId }: Change, request: ConfigRequest) {
  const isInScope = !scope || `${request.scope}/`.toLowerCase().startsWith(`${scope}/`.toLowerCase());
  return isInScope && (appId ? appId === request.appId : request.appId !== MENU_APP_ID);
}

export function addRemoteConfig(desk: Desk) {
  const changes: Change[] = [];
  const subscribers = new Map<WebSocket, Pick<Greeting, 'subscriptions'> & { origin: string }>();

  function configsFor(request: ConfigRequest, origin: string, applying: readonly Change[]) {
    const configs: Record<string, object> = {};
    // The menu app gets no sections, so its news shows only in the revision and the time.
    if (request.appId === MENU_APP_ID) return configs;
    for (const [name, content] of Object.entries<Section>(sections))
      configs[name] = typeof content === 'function' ? content(request, origin) : content;
    // Later changes win, field by field. The merge is shallow, so a nested object is replaced
    // whole, and it builds a new object so that the shared section stays as it was. A name that no
    // section has yet simply starts one.
    for (const { section } of applying)
      if (section) configs[section.name] = { ...configs[section.name], ...section.fields };
    return configs;
  }

  // The revision also hashes the number of applying changes. Without that, a menu announcement
  // would leave it the same, because the menu's configs stay empty.
  function answerTo(request: ConfigRequest, origin: string) {
    const applying = changes.filter(change => concerns(change, request));
    const configs = configsFor(request, origin, applying);
    const latest = applying.at(-1);
    return {
      configs,
      revision: createHash('sha256')
        .update(JSON.stringify([configs, applying.length]))
        .digest('hex'),
      changeUpdateTime: latest?.time ?? 0,
      scopeChanges: latest?.scope ? [latest.scope] : undefined,
    };
  }

  function report(socket: WebSocket) {
    const { subscriptions = [], origin = '' } = subscribers.get(socket) ?? {};
    for (const { key, request } of subscriptions)
      socket.send(JSON.stringify({ key, request, ...answerTo(request, origin) }));
  }

  function publish(change: Omit<Change, 'time'>) {
    // Has to precede the reports, which read the change back from this list.
    changes.push({ ...change, time: desk.clock.now() });
    // Goes to all subscribers, even those whom the change does not concern; their answers are just
    // worked out without it.
    for (const socket of subscribers.keys()) report(socket);
  }

  desk.open('POST', PATH, ({ headers, body, origin }) => {
    const request = body as ConfigRequest | undefined;
    if (!headers['kv_consumer.id']) throw new Refusal(400, 'KV_CONSUMER.ID is missing');
    if (!request?.appId || typeof request.scope !== 'string' || !request.params)
      throw new Refusal(400, 'appId, scope and params are needed');
    return answerTo(request, origin);
  });

  desk.socket(`${PATH}/changes`, (socket, { origin }) => {
    socket.on('close', () => subscribers.delete(socket));
    onGreeting<Greeting>(socket, ({ headers, subscriptions }) => {
      // These headers arrive as JSON in the greeting and keep their capitals, unlike those of the
      // HTTP route above, which are looked up in lower case.
      if (!headers['KV_CONSUMER.ID']) return socket.close();
      subscribers.set(socket, { subscriptions, origin });
      report(socket);
    });
  });

  return {
    /** Lays fields over a section, everywhere or within a scope such as "dev/US/28", and pushes the change. */
    change: (name: string, fields: object, scope?: string) => publish({ section: { name, fields }, scope }),

    /** Tells the apps that their side menu is worth fetching again. */
    announceMenuChange: (scope?: string) => publish({ appId: MENU_APP_ID, scope }),
  };
}
