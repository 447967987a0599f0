import './install';

export { measureInWindow } from './measure';
