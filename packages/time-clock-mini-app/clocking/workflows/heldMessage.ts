import type { FunctionAction } from '@velmora/global-store';
import { ClockAppActions, ClockAppSelectors } from '../../state/clockApp';
import { modalMessages } from '../../state/modalMessages';

/** How a step stops a punch: later steps are skipped, and the message is shown at the end. */
export const holdMessage = (name: keyof typeof modalMessages) =>
  ClockAppActions.setHeldMessage(modalMessages[name]);

/** Takes a step, unless an earlier one has stopped the punch. */
export const dispatchIfNullModalMessage =
  <Result>(step: () => FunctionAction<Promise<Result>>): FunctionAction<Promise<Result | undefined>> =>
  async (dispatch, getState) =>
    ClockAppSelectors.getHeldMessage(getState()) ? undefined : dispatch(step());
