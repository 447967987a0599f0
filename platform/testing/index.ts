export { fakeDevice } from './fakeDevice';
export { fakeMedia } from './fakeMedia';
export { fakePush } from './fakePush';
export { fakeRemoteConfig } from './fakeRemoteConfig';
export { fakeScanner } from './fakeScanner';
export { fakeServer, type ReceivedRequest } from './fakeServer';
export { aUser, fakeSignOn } from './fakeSignOn';
export { fakeSpeech } from './fakeSpeech';
