export { fakeDevice } from './fakeDevice';
export { fakePush } from './fakePush';
export { fakeRemoteConfig } from './fakeRemoteConfig';
export { fakeScanner } from './fakeScanner';
export { fakeServer, type ReceivedRequest } from './fakeServer';
export { aUser, fakeSignOn } from './fakeSignOn';
