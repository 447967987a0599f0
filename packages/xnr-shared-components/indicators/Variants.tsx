/*
 * Shows which colours a product comes in, as a row of dots with a count of those left out, or only
 * as a text with the number of options. With colours on and no variants, the row stays empty.
 */
import { type ColorValue, View, type ViewProps } from 'react-native';
import { useTexts } from '../texts';
import { useTheme } from '../theme/ThemeProvider';
import { range } from '../theme/values';
import { Body } from '../typography/TypographyText';
import { composed } from './theme';

export interface VariantsProps extends ViewProps {
  /** The colour of each variant. */
  readonly variants?: readonly ColorValue[];
  /** Off: only says how many there are. */
  readonly colors?: boolean;
}

const MOST_PIPS = 4;

export function Variants({ variants = [], colors = true, style, ...others }: VariantsProps) {
  const t = useTexts();
  const theme = useTheme(composed, 'indicator.variants.default');
  // The last dot drawn has a style without right margin, so this number also decides which one
  // that is.
  const pips = colors ? Math.min(variants.length, MOST_PIPS) : 0;
  // Six variants give four dots and "+2"; four or fewer give an empty text, and then no caption is
  // drawn.
  const beyond = variants.length > MOST_PIPS ? `+${variants.length - MOST_PIPS}` : '';
  const caption = colors ? beyond : t('options', { total: variants.length });
  return (
    <View {...others} style={[theme.part('container'), style]}>
      {range(pips).map(index => (
        <View
          key={index}
          style={[theme.part(index === pips - 1 ? 'lastPip' : 'pip'), { backgroundColor: variants[index] }]}
        />
      ))}
      {caption ? <Body style={theme.part('caption')}>{caption}</Body> : null}
    </View>
  );
}
