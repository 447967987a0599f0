export { registerRoot } from './appRoot';
