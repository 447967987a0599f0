export { initLogger } from './loggerSagas';
