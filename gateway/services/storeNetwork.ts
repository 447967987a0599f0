import { type Desk, Refusal } from '../desk';

/** What only a store's own network answers: the probe, and which store the Wi-Fi belongs to. */
export function addStoreNetwork(desk: Desk) {
  desk.open('GET', '/internal', () => ({ network: 'store' }));

  desk.open('GET', '/store-wifi', ({ internal }) => {
    if (!internal || !desk.wifi.store) throw new Refusal(404, 'Not on a store network');
    return { storeIds: [desk.wifi.store.number] };
  });
}
