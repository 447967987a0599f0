import { InteractionManager } from 'react-native';

// Long lists render the rows ahead when the browser is idle, which on a slow device it never is while they
// scroll. With a deadline they do it on a timer, in slices of this many milliseconds.
InteractionManager.setDeadline(8);
