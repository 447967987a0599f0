export { colors } from './colors';
export { metrics } from './metrics';
export { shadowStyles } from './shadowStyles';
