/*
 * Draws the bare marks of a checkbox, a radio and a switch, which take no presses themselves.
 * `stateOf` folds the two flags into the name of a state, and each mark looks up its parts in the
 * theme under that name.
 */
import { View } from 'react-native';
import { CheckIcon } from '../icons/icons';
import { useTheme } from '../theme/ThemeProvider';
import { composed } from './theme';

export interface MarkProps {
  readonly value?: boolean;
  readonly disabled?: boolean | null;
}

/**
 * A missing or null flag counts as false. The four names must match the state keys in the theme.
 */
export function stateOf({ value, disabled }: MarkProps) {
  if (disabled) return value ? 'checkedDisabled' : 'disabled';
  return value ? 'checked' : 'default';
}

export function CheckboxMark(props: MarkProps) {
  const theme = useTheme(composed, 'form.checkbox', stateOf(props));
  return (
    <View style={theme.part('container')}>
      {props.value ? <CheckIcon style={theme.part('indicator')} /> : null}
    </View>
  );
}

export function RadioMark(props: MarkProps) {
  const theme = useTheme(composed, 'form.radio', stateOf(props));
  return (
    <View style={theme.part('container')}>
      {props.value ? <View style={theme.part('indicator')} /> : null}
    </View>
  );
}

export function ToggleMark(props: MarkProps) {
  // Nothing here moves the thumb: the checked states of the theme align it to the other end of the
  // track.
  const theme = useTheme(composed, 'form.toggle', stateOf(props));
  return (
    <View style={theme.part('track')}>
      <View style={theme.part('thumb')} />
    </View>
  );
}
