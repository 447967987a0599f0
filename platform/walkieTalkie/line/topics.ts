export interface Audience {
  readonly kind: 'user' | 'group' | 'store';
  /** Of the store: "all". */
  readonly id: string;
}

/** An id must stay one level of a topic, and must not be a wildcard. */
function level(id: string) {
  if (!/^[^/+#\s]+$/.test(id)) throw new Error('Not an id that can be talked to');
  return id;
}

/** The sender is a topic's last level, so that the broker vouches for it; "+" stands for any. */
export function topicsOf(store: string) {
  const root = `walkie/${level(store)}`;
  return {
    talk: ({ kind, id }: Audience, from: string) => `${root}/talk/${kind}/${level(id)}/${from}`,
    presence: (of: string) => `${root}/presence/${of}`,
    groups: (of: string) => `${root}/groups/${of}`,
  };
}

export function readTopic(topic: string) {
  const [, , subject, ...levels] = topic.split('/');
  return { subject, from: levels.at(-1) ?? '', to: { kind: levels[0], id: levels[1] } as Audience };
}
