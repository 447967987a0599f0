export { surveySagas } from './surveySagas';
