import type { IncomingLinks } from './types';

/** A page has no scheme of its own, so the link follows its address: "https://…/#velmora://ptt/find?…". */
function linkIn(address: string) {
  const link = new URL(address).hash.slice(1);
  if (!link.includes('://')) return null;
  // A reload must not follow it again.
  history.replaceState(history.state, '', location.pathname + location.search);
  return link;
}

export const incomingLinks: IncomingLinks = {
  getInitialURL: async () => linkIn(location.href),

  addEventListener(_event, listener) {
    const onChange = ({ newURL }: HashChangeEvent) => {
      const url = linkIn(newURL);
      if (url) listener({ url });
    };
    addEventListener('hashchange', onChange);
    return { remove: () => removeEventListener('hashchange', onChange) };
  },
};
