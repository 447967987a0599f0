import { randomUUID } from 'node:crypto';
import type { Person } from './people';

/** "scheduling" holds the swaps that wait for the person's answer, or that they accepted; "pelko" all else. */
export type MessageSource = 'pelko' | 'scheduling';

export interface NewMessage {
  /** Which tile shows it; the plain one unless given. */
  readonly component?:
    | 'DefaultNotificationTile'
    | 'TorWidget'
    | 'torWidget'
    | 'schedMod'
    | 'ssrPending'
    | 'ssrAccept'
    | 'ssrDeny'
    | 'ssrClose';
  readonly title: string;
  readonly text?: string;
  readonly customPayload?: Readonly<Record<string, unknown>>;
  readonly source?: MessageSource;
  /** A UUID unless given. A scheduling message needs one without a hyphen, such as the swap's number. */
  readonly id?: string | number;
  readonly time?: number;
  readonly read?: boolean;
  /** No push: for what waits at the first start, or a change that is no news. */
  readonly quiet?: boolean;
}

/** As the inbox service sends it, but for `source`. */
export interface Message {
  readonly source: MessageSource;
  readonly component: string;
  readonly metaData: {
    readonly alertId: string | number;
    readonly createTs: string;
    readonly alertTitle: string;
    readonly alertText: string;
    readonly customPayload: Readonly<Record<string, unknown>>;
    readonly readInd: boolean;
    readonly deleteInd: boolean;
  };
}

export type Notify = (
  person: Person,
  push: { title: string; body: string; customData: Record<string, string> },
) => void;

export function createMessageBox(now: () => number, notify: Notify) {
  const boxes = new Map<string, Map<string, Message>>();

  function boxOf({ qin }: Person) {
    const box = boxes.get(qin) ?? new Map<string, Message>();
    boxes.set(qin, box);
    return box;
  }

  return {
    /** Replaces the person's message of the same id. Gives the id. */
    post(person: Person, { id = randomUUID(), title, text = '', ...message }: NewMessage) {
      boxOf(person).set(String(id), {
        source: message.source ?? 'pelko',
        component: message.component ?? 'DefaultNotificationTile',
        metaData: {
          alertId: id,
          createTs: new Date(message.time ?? now()).toISOString(),
          alertTitle: title,
          alertText: text,
          customPayload: message.customPayload ?? {},
          readInd: message.read ?? false,
          deleteInd: false,
        },
      });
      if (!message.quiet) notify(person, { title, body: text, customData: { messageId: String(id) } });
      return id;
    },

    /** In the order they were posted. */
    of: (person: Person) => [...boxOf(person).values()],

    /** Does nothing for an id that the person has no message of. */
    update(person: Person, id: string | number, fields: Partial<Message['metaData']>) {
      const message = boxOf(person).get(String(id));
      if (message)
        boxOf(person).set(String(id), { ...message, metaData: { ...message.metaData, ...fields } });
    },

    remove: (person: Person, id: string | number) => void boxOf(person).delete(String(id)),
  };
}
