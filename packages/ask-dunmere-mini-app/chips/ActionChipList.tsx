/*
 * Lays out a message's suggestions as a strip of chips and picks the component for each by its
 * type. Chips with a type in the map replace the press handler they are given, so onActionPressed
 * is reached only from plain chips.
 */
import type { ComponentType } from 'react';
import type { ScrollViewProps } from 'react-native';
import { getTestProps } from '../components/getTestProps';
import { Rows, Strip } from '../components/Rows';
import type { Suggestion } from '../model/messages';
import { ChatMessageTypes } from '../model/messageTypes';
import { ActionChip, type ActionChipProps } from './ActionChip';
import { FeedbackChip, LaunchAppChip, ModularChip, NavigateChip } from './typedChips';

/** These have an action of their own. Any other chip is the list's to handle. */
const TYPED_CHIPS = new Map<string | undefined, ComponentType<ActionChipProps>>([
  [ChatMessageTypes.FEEDBACK_CHIP, FeedbackChip],
  [ChatMessageTypes.NAVIGATE_CHIP, NavigateChip],
  [ChatMessageTypes.LAUNCH_APP_CHIP, LaunchAppChip],
  [ChatMessageTypes.MOD_CHIP, ModularChip],
]);

interface Props extends ScrollViewProps {
  readonly actions: readonly Suggestion[];
  readonly onActionPressed: (action: Suggestion) => void;
}

export function ActionChipList({ actions, onActionPressed, ...others }: Props) {
  if (actions.length === 0) return null;

  // The type is split off here: it selects the component, but neither the chip nor onActionPressed
  // receives it.
  function renderChip({ type, ...action }: Suggestion) {
    const Chip = TYPED_CHIPS.get(type) ?? ActionChip;
    // The suggestion's own callback, if it has one, runs before the list's.
    const onPress = () => {
      action.onPress?.();
      onActionPressed(action);
    };
    return <Chip {...action} onPress={onPress} />;
  }

  return (
    <Strip {...getTestProps('ActionChipList')} {...others}>
      <Rows of={actions}>{renderChip}</Rows>
    </Strip>
  );
}
