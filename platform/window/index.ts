import './install';

export { measureInWindow } from './measure';
export { openWindows } from './openWindows';
