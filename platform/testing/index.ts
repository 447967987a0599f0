export { fakeDevice } from './fakeDevice';
