export { declareLanguage, getDeclaredLanguage } from './pageLanguage';
