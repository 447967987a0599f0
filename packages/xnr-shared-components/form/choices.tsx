/*
 * Builds checkboxes, radios and switches on `Touchable`. The item components turn their own
 * callbacks into the one `onPress` of `ChoiceRow`, which finds role, mark and theme by its `kind`.
 * None of them holds state: a press reports a value, and the mark changes only when the parent
 * hands back a new `value`.
 */
import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { Touchable, type TouchableProps } from '../touch/Touchable';
import { Body } from '../typography/TypographyText';
import { CheckboxMark, RadioMark, stateOf, ToggleMark } from './marks';
import { composed } from './theme';

/**
 * The controls set `onPress` themselves, so a caller cannot pass one. `ToggleItemProps` lets
 * `onTouchStart` back in, with a meaning of its own.
 */
interface ControlProps extends Omit<TouchableProps, 'onPress' | 'onTouchStart'> {
  readonly value?: boolean;
}

/**
 * The keys are also the names under `form` in the theme, so a new kind needs an entry in both
 * places.
 */
const ROWS = {
  checkboxItem: { role: 'checkbox', Before: CheckboxMark, After: null },
  radioItem: { role: 'radio', Before: RadioMark, After: null },
  toggleItem: { role: 'switch', Before: null, After: ToggleMark },
} as const;

interface ChoiceRowProps extends ControlProps {
  readonly kind: keyof typeof ROWS;
  readonly onPress: () => void;
}

/** The whole row is the control: a mark alone is too small for a glove. */
function ChoiceRow({ kind, value, style, children, ...others }: ChoiceRowProps) {
  const theme = useTheme(composed, 'form', kind);
  const { role, Before, After } = ROWS[kind];
  // `disabled` is read here but stays in `others`, so the `Touchable` gets it as well.
  const mark = { value, disabled: others.disabled };
  // One of four names: `value` and `disabled` both true give `checkedDisabled`. The theme has no
  // `checked` entry for `toggleItem`, which is why the label below can fall back to the default
  // one.
  const state = stateOf(mark);
  return (
    <Touchable
      accessibilityRole={role}
      aria-checked={Boolean(value)}
      {...others}
      // Other states only change colours, so an override of the default inset holds for all of them.
      style={[theme.part('default.container'), style]}
      pressedStyle={{ backgroundColor: theme.part('pressed.container')?.backgroundColor }}
    >
      {Before && <Before {...mark} />}
      <Body style={theme.part(state, 'label') ?? theme.part('default.label')}>{children}</Body>
      {After && <After {...mark} />}
    </Touchable>
  );
}

export interface ChoiceItemProps extends Omit<ControlProps, 'children'> {
  readonly label: ReactNode;
  /** Called with the new value when the row is pressed. */
  readonly onChange?: (value: boolean) => void;
}

/**
 * A missing `value` counts as off, so the first press reports true.
 */
export const CheckboxItem = ({ label, onChange, ...others }: ChoiceItemProps) => (
  <ChoiceRow {...others} kind="checkboxItem" onPress={() => onChange?.(!others.value)}>
    {label}
  </ChoiceRow>
);

/**
 * Reports true even when it is chosen already: pressing a radio again does not switch it off.
 */
export const RadioItem = ({ label, onChange, ...others }: ChoiceItemProps) => (
  <ChoiceRow {...others} kind="radioItem" onPress={() => onChange?.(true)}>
    {label}
  </ChoiceRow>
);

export interface RadioItemGroupProps<Id> extends ViewProps {
  readonly items: readonly { readonly id: Id; readonly label: ReactNode }[];
  readonly selectedId?: Id | null;
  readonly onSelect?: (id: Id) => void;
  readonly disabled?: boolean;
}

/**
 * The ids are React keys and are compared with `===`, so they must be unique, and `'1'` does not
 * select `1`. Without a `selectedId` no item is chosen.
 */
export const RadioItemGroup = <Id extends string | number>({
  items,
  selectedId,
  onSelect,
  disabled,
  ...others
}: RadioItemGroupProps<Id>) => (
  <View accessibilityRole="radiogroup" {...others}>
    {items.map(({ id, label }) => (
      <RadioItem
        key={id}
        label={label}
        value={id === selectedId}
        disabled={disabled}
        onChange={() => onSelect?.(id)}
      />
    ))}
  </View>
);

export interface ToggleProps extends ControlProps {
  readonly onValueChange?: (value: boolean) => void;
}

export interface ToggleItemProps extends ToggleProps {
  /** Called at each flip, so also for a mouse or a screen reader, and not for a finger that only scrolls. */
  readonly onTouchStart?: () => void;
}

export const ToggleItem = ({ onValueChange, onTouchStart, ...others }: ToggleItemProps) => (
  <ChoiceRow
    {...others}
    kind="toggleItem"
    onPress={() => {
      // Taken out of `others` above, so it never reaches the `Touchable`, where the start of a
      // scroll would set it off. It runs before `onValueChange`, in the same press.
      onTouchStart?.();
      onValueChange?.(!others.value);
    }}
  />
);

/** The switch alone; it needs an `accessibilityLabel`. */
export const Toggle = ({ value, onValueChange, ...others }: ToggleProps) => (
  <Touchable
    accessibilityRole="switch"
    aria-checked={Boolean(value)}
    hitSlop={10}
    {...others}
    onPress={() => onValueChange?.(!value)}
  >
    <ToggleMark value={value} disabled={others.disabled} />
  </Touchable>
);
