/*
 * Renders a row of chips as buttons that share one theme node, marks the one whose id equals
 * selected, and reports a press by id; the selection itself stays with the caller.
 */
import { View, type ViewProps } from 'react-native';
import { ButtonBase } from '../buttons/ButtonBase';
import { useTheme } from '../theme/ThemeProvider';
import { composed } from './theme';

export interface ChipsProps<Id> extends ViewProps {
  readonly chips: readonly { readonly id: Id; readonly title: string; readonly disabled?: boolean }[];
  readonly selected?: Id | null;
  readonly onPress?: (id: Id) => void;
  readonly size?: 'medium' | 'large' | 'xlarge';
  /** Centres the chips and wraps them onto further rows. */
  readonly multiple?: boolean;
}

export function Chips<Id extends string | number>({
  chips,
  selected,
  onPress,
  size = 'medium',
  multiple,
  style,
  ...others
}: ChipsProps<Id>) {
  // The joined name, such as "multiplelarge", has to be a key of the chips theme, so a new size
  // needs both a single and a multiple entry there.
  const theme = useTheme(composed, 'chips', `${multiple ? 'multiple' : 'single'}${size}`);
  return (
    <View {...others} style={[theme.part('static.container'), style]}>
      {chips.map(({ id, title, disabled }) => (
        <ButtonBase
          key={id}
          theme={theme}
          selected={id === selected}
          disabled={disabled}
          style={MAY_SHRINK}
          onPress={() => onPress?.(id)}
        >
          {title}
        </ButtonBase>
      ))}
    </View>
  );
}

/**
 * React Native does not shrink children by default, so long titles would push the row past its
 * edge.
 */
const MAY_SHRINK = { flexShrink: 1 };
