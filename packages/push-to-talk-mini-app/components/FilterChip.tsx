/*
 * Draws a chip with a translated filter name and, if wanted, a count and a caret, coloured by
 * whether the filter is active. The parent holds that state and answers the press.
 */
import { CaretDownIcon, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, Text, View } from 'react-native';
import type { FilterType } from '../shared/constants';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors, Fonts } from '../theme';

interface Props {
  /**
   * Completes the text key `filter.…`, so each filter type needs a text under its own value.
   */
  readonly description: FilterType;
  readonly active: boolean;
  /**
   * Zero shows no count, just like undefined. With 3, "(3)" follows the name after a space that
   * does not break.
   */
  readonly badge?: number;
  /** With a caret: it opens a choice. */
  readonly dropdown?: boolean;
  readonly onPress: () => void;
}

/**
 * A chip of the minimum height of 32 can thus be touched over 48. The sides get no extra reach.
 */
const REACH = { top: 8, bottom: 8 };

export function FilterChip({ description, active, badge, dropdown, onPress }: Props) {
  const t = useTexts();
  return (
    <Touchable
      accessibilityState={{ selected: active }}
      aria-current={active}
      hitSlop={REACH}
      onPress={onPress}
      style={[styles.chip, active && styles.active]}
    >
      <Text style={[Fonts.medium, active && ApplicationStyles.whiteText]}>
        {t(`filter.${description}`)}
        {badge ? `\u00a0(${badge})` : ''}
      </Text>
      {dropdown && <View style={[styles.separator, active && styles.activeSeparator]} />}
      {dropdown && <CaretDownIcon size={16} color={active ? Colors.white : Colors.black} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: Colors.filterChip,
  },
  active: { backgroundColor: Colors.filterChipActive },
  separator: { width: 1, height: 16, backgroundColor: Colors.separatorInactive },
  activeSeparator: { backgroundColor: Colors.separatorActive },
});
