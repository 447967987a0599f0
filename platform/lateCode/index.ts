export { type LateComponent, lateComponent } from './lateComponent';
