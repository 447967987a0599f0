/*
 * Draws a minus button, a number field and a plus button around a count that the parent holds as
 * text. The control keeps no count of its own: typing and pressing both end in `onChange`, and the
 * result comes back through `updatedCount`. A press hands over the current text with a step and
 * leaves the arithmetic to the receiver.
 */
import {
  Body,
  ColorScale,
  Input,
  MinusIcon,
  PlusIcon,
  Touchable,
  typeScale,
} from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { testId } from '../constants';
import { useTexts } from '../texts';
import { MOST_WHOLE, type Step } from './entryRule';

const { gray, black, white } = ColorScale;
/**
 * Counts characters, not just digits: "1,234" still passes, "12,345" does not.
 */
const MOST_DIGITS = 5;

interface StepButtonProps {
  readonly step: Step;
  readonly disabled: boolean;
  readonly onPress: () => void;
}

function StepButton({ step, disabled, onPress }: StepButtonProps) {
  const t = useTexts();
  const [isDown, setIsDown] = useState(false);
  const Icon = step === 'plus' ? PlusIcon : MinusIcon;
  const enabledColor = isDown ? white : black;
  return (
    <Touchable
      {...testId(`${step}Btn`)}
      accessibilityLabel={t(`common.${step}`)}
      disabled={disabled}
      hitSlop={6}
      style={[styles.button, isDown && !disabled && styles.down]}
      onPressIn={() => setIsDown(true)}
      onPressOut={() => setIsDown(false)}
      onPress={onPress}
    >
      <Icon size={24} color={disabled ? gray[50] : enabledColor} />
    </Touchable>
  );
}

interface StepperProps {
  readonly updatedCount: string;
  /**
   * `step` is absent for typed text; with a step, `text` is the entry before that step is applied.
   */
  readonly onChange: (text: string, step?: Step) => void;
}

export function Stepper({ updatedCount, onChange }: StepperProps) {
  const t = useTexts();
  // An empty field gives 0, so minus is disabled and plus can still start from it.
  const count = Number(updatedCount);

  // Text that is too long is dropped without a call, so `updatedCount` stays what it was.
  function type(text: string) {
    if (text.length <= MOST_DIGITS) onChange(text);
  }

  return (
    <View {...testId('stepperComponent')} style={styles.box}>
      <StepButton step="minus" disabled={count <= 0} onPress={() => onChange(updatedCount, 'minus')} />
      <Input
        {...testId('stepperInput')}
        accessibilityLabel={t('counts.newSalesFloorCount')}
        keyboardType="number-pad"
        returnKeyType="done"
        selectTextOnFocus
        value={updatedCount}
        onChangeText={type}
        style={styles.field}
      />
      <Body style={styles.unit}>ea</Body>
      <StepButton step="plus" disabled={count >= MOST_WHOLE} onPress={() => onChange(updatedCount, 'plus')} />
    </View>
  );
}

/**
 * In `field`, `lineHeight: undefined` has to follow the spread to override the value from
 * `typeScale`. The button's radius is half its size, which makes it a circle.
 */
const styles = StyleSheet.create({
  box: {
    width: 160,
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 2,
    borderWidth: 1,
    borderColor: gray[50],
    borderRadius: 20,
  },
  button: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center', borderRadius: 17 },
  down: { backgroundColor: gray[130] },
  field: {
    ...typeScale.input.field,
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    height: 38,
    padding: 0,
    textAlign: 'right',
    color: black,
  },
  unit: { marginLeft: 4, marginRight: 16 },
});
