/*
 * Draws one day's shift as a card, or a "Not scheduled" card when the day has none. `Shift` hands
 * all its props on to `NotScheduled` if `shift` is missing. Otherwise it lays out title, hours,
 * time span and meals inside one touchable, with the optional actions button next to it. Both
 * cards end with the open shifts. Where a theme style applies it stands last in the style list, so
 * the host's theme wins over the row's own look.
 */
import { ClockIcon, ImageIcon, MoreIcon } from '@velmora/xnr-shared-components/icons';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import type { ReactNode } from 'react';
import { Text as PlainText, StyleSheet, View } from 'react-native';
import { MEAL_DRAWING } from '../drawings';
import { Colors, roles } from '../palette';
import type { AgendaDay, AvailableShifts, ScheduleShift } from '../records';
import type { ShiftTheme, TextComponent } from '../themes';
import { useTranslationsAndDate } from '../translations';
import { Hours, IconLine, OpenShifts, rowStyles } from './parts';

export interface ShiftProps {
  /** Without one the row says "Not scheduled". */
  readonly shift?: ScheduleShift;
  /**
   * Not drawn here: it goes back to `onActionPress`, so the host learns which day's actions were
   * asked for.
   */
  readonly item: AgendaDay;
  readonly theme: ShiftTheme;
  /**
   * On a scheduled day this only leaves the meals out; on a free day it picks the paler text and
   * `notScheduledTextPast` from the theme.
   */
  readonly past?: boolean;
  readonly textColor?: string;
  readonly onPress?: () => void;
  readonly onActionPress?: (item: AgendaDay) => void;
  readonly available?: AvailableShifts;
  readonly onAvailablePress?: (available: AvailableShifts) => void;
  readonly simple?: boolean;
  readonly hideMeal?: boolean;
  /**
   * Used for the row's own texts, the hours included. The open shifts below keep their own text
   * component.
   */
  readonly textComponent?: TextComponent;
  readonly customSubheader?: ReactNode;
}

/** "Cashier, +1" for a shift that goes on in one more job. */
function titleOf({ job, transitions }: ScheduleShift) {
  // `transitions` has to list the main job too, since one code is taken off: codes A, B, B make a
  // set of 2 and give ", +1". With no transitions the set is empty and the result is -1, which
  // adds nothing. A job such as "Front: Cashier" is cut to "Cashier"; one without ": " is shown
  // whole.
  const otherJobs = new Set(transitions?.map(({ jobCode }) => jobCode)).size - 1;
  return (job?.split(': ')[1] ?? job ?? '') + (otherJobs > 0 ? `, +${otherJobs}` : '');
}

function NotScheduled({ theme, past, simple, available, onAvailablePress, textComponent }: ShiftProps) {
  const { t } = useTranslationsAndDate();
  const Text = textComponent ?? PlainText;
  return (
    <View style={[rowStyles.card, styles.notScheduled, simple && styles.flush, theme.containerNotScheduled]}>
      <Text
        style={[
          rowStyles.plain,
          { color: past ? Colors.Gray100 : Colors.CharcoalGray },
          simple && rowStyles.large,
          past ? theme.notScheduledTextPast : theme.notScheduledText,
        ]}
      >
        {t('wfmUi.shiftAndPastShift.not_scheduled')}
      </Text>
      <OpenShifts available={available} onPress={onAvailablePress} />
    </View>
  );
}

export function Shift(props: ShiftProps) {
  const { t } = useTranslationsAndDate();
  const { shift, item, theme, past, simple, hideMeal, onActionPress, textColor = Colors.Gray160 } = props;
  // This return must stay below the hook call: a day can gain or lose its shift between renders,
  // and React needs the same hooks each time.
  if (!shift) return <NotScheduled {...props} />;

  const Text = props.textComponent ?? PlainText;
  const color = { color: textColor };
  const meals = past || hideMeal ? [] : (shift.meals ?? []);

  // The buttons stand beside the card's own, not inside it: a screen reader could not reach them there.
  return (
    <View style={[rowStyles.card, simple && styles.flush, theme.container]}>
      <View>
        <Touchable
          testID="CLICKABLE_SHIFT"
          hitSlop={8}
          pressedStyle={rowStyles.pressed}
          onPress={props.onPress}
        >
          <View style={rowStyles.titleLine}>
            <Text style={[rowStyles.fill, rowStyles.large, simple ? styles.simpleTitle : color, theme.title]}>
              {titleOf(shift)}
            </Text>
            <Hours
              duration={shift.duration}
              pill={simple ? roles.shift : undefined}
              style={[color, theme.durationValue]}
              Text={Text}
            />
          </View>
          <View style={onActionPress && styles.besideAction}>
            {props.customSubheader}
            <IconLine icon={<ClockIcon size={16} color={textColor} />}>
              <Text style={[rowStyles.plain, color, theme.times]}>{shift.span}</Text>
            </IconLine>
            {meals.length > 0 && (
              <IconLine icon={<ImageIcon source={MEAL_DRAWING} size={15} color={Colors.Gray160} />}>
                <Text style={[rowStyles.plain, theme.times]}>{meals.map(meal => meal.span).join(', ')}</Text>
              </IconLine>
            )}
          </View>
        </Touchable>
        {onActionPress && (
          <Touchable
            accessibilityLabel={t('labels.shift_actions')}
            style={styles.action}
            pressedStyle={rowStyles.pressed}
            onPress={() => onActionPress(item)}
          >
            <MoreIcon size={24} />
          </Touchable>
        )}
      </View>
      <OpenShifts
        available={props.available}
        prompt={t('wfmUi.shiftAndPastShift.want_to_pick_up_another_shift')}
        onPress={props.onAvailablePress}
      />
    </View>
  );
}

/**
 * The action button is 44 wide and reaches 10 past the right edge, so it covers 34 of the
 * content's width. The 36 of `besideAction` keep time and meals 2 clear of it; change these
 * numbers together. As an absolute box the button adds no height to the card.
 */
const styles = StyleSheet.create({
  notScheduled: { flexGrow: 1, justifyContent: 'center' },
  flush: { paddingHorizontal: 8, paddingVertical: 8 },
  simpleTitle: { color: Colors.Gray160 },
  besideAction: { paddingRight: 36 },
  action: {
    position: 'absolute',
    right: -10,
    bottom: -12,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
