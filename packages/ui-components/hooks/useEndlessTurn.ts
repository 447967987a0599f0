import { useLoop } from '@velmora/xnr-shared-components/theme';

const TURN = { inputRange: [0, 1], outputRange: ['0deg', '360deg'] };

/** A `rotate` value that goes round once in `turnMs` for as long as `active`. */
export const useEndlessTurn = (turnMs: number, active = true) => useLoop(1, turnMs, active).interpolate(TURN);
