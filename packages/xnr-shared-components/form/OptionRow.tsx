/*
 * Draws one pressable row of a list, with its children as the label and a check icon behind them
 * while the row is checked.
 */
import { CheckIcon } from '../icons/icons';
import { useTheme } from '../theme/ThemeProvider';
import { Touchable, type TouchableProps } from '../touch/Touchable';
import { Body } from '../typography/TypographyText';
import { composed } from './theme';

interface OptionRowProps extends TouchableProps {
  readonly checked?: boolean;
}

/** One line of a list to pick from. */
export function OptionRow({ checked, children, ...others }: OptionRowProps) {
  const theme = useTheme(composed, 'form.option');
  const resting = checked ? 'checked' : 'default';
  // Disabled goes before checked: a row that is both takes the disabled look, yet still shows its
  // check icon.
  const state = others.disabled ? 'disabled' : resting;
  return (
    <Touchable
      aria-checked={checked}
      {...others}
      style={theme.part(state, 'container')}
      pressedStyle={theme.part('pressed.container')}
    >
      <Body style={theme.part(state, 'label')}>{children}</Body>
      {checked ? <CheckIcon size={24} /> : null}
    </Touchable>
  );
}
