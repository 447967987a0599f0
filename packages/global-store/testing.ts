export { restartStore } from './store';
