/*
 * Draws the tabs of the time clock, with a badge on the punch log's tab that counts edited days.
 * It keeps no state of its own: the parent passes the chosen index, hears of a press through
 * onChoose and must pass the new index back before the bar changes. Only the badge's number comes
 * straight from the store.
 */
import { type GlobalState, useSelector } from '@velmora/global-store';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { Caption2, Subheader, Subheader2 } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View } from 'react-native';
import { PunchLogSelectors, TimeClockTab } from '../state/punchLog';
import { colors, metrics } from '../theme';

/**
 * A summary that is not there yet counts as 0, which hides the badge. Three days of which two have
 * isEdited set give 2.
 */
const getDaysToReview = (state: GlobalState) =>
  PunchLogSelectors.getPunchLogSummary(state)?.filter(day => day.isEdited).length ?? 0;

interface TabBarProps {
  /**
   * The position in this list is the tab's number, compared with index and with
   * TimeClockTab.punchLog, so the order must match that enum. The titles are also the React keys
   * and must differ from one another.
   */
  readonly titles: readonly string[];
  readonly index: number;
  /**
   * Called for every press, also on the tab that is already chosen.
   */
  readonly onChoose: (index: number) => void;
}

/** Not the tab view's own bar, which renders every label twice and so has it read out twice. */
export function TabBar({ titles, index, onChoose }: TabBarProps) {
  const daysToReview = useSelector(getDaysToReview);
  return (
    <View role="tablist" style={styles.bar}>
      {titles.map((title, tab) => {
        const isChosen = tab === index;
        const Label = isChosen ? Subheader2 : Subheader;
        return (
          <Touchable
            key={title}
            accessibilityRole="tab"
            aria-selected={isChosen}
            style={styles.tab}
            onPress={() => onChoose(tab)}
          >
            <Label style={[styles.label, isChosen && styles.chosenLabel]}>{title}</Label>
            {tab === TimeClockTab.punchLog && daysToReview > 0 && (
              <View testID="punchLogBadge" style={styles.badge}>
                <Caption2 style={styles.count}>{daysToReview}</Caption2>
              </View>
            )}
            {isChosen && <View style={styles.indicator} />}
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * The indicator is positioned absolutely, so it takes no room in the row, and its coming and going
 * does not move the label or the badge.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.white,
  },
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    minWidth: '30%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: metrics.margins.small,
    minHeight: metrics.touchTarget,
    paddingHorizontal: metrics.margins.xsmall,
  },
  label: { flexShrink: 1, textAlign: 'center', color: colors.subHeaderText },
  chosenLabel: { color: colors.headerText },
  badge: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: metrics.radius.circle,
    backgroundColor: colors.badgeBackground,
  },
  count: { color: colors.white },
  indicator: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 4,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: colors.assistantPrimary,
  },
});
