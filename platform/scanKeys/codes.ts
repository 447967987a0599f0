import { createSignal } from '../emitter';

const heard = createSignal<string>();
const listeningChanged = createSignal();
let listenerCount = 0;

function count(change: number) {
  listenerCount += change;
  listeningChanged.send();
}

/** Hands on each code, wherever its keys went, to the mini apps that listen. */
export const codes = {
  send: heard.send,

  listen(onCode: (code: string) => void) {
    const stop = heard.listen(onCode);
    count(1);
    return () => {
      stop();
      count(-1);
    };
  },

  hasListener: () => listenerCount > 0,
  onListeningChange: listeningChanged.listen,
};
