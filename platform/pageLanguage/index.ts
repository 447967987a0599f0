export { declareLanguage } from './pageLanguage';
