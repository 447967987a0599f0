/*
 * Draws a time-off request as a card: its type and hours, its time span, then the open shifts of
 * that day. The request's status picks one colour, which tints both the border and the type. The
 * `simple` form keeps the tinted border but shows the type in plain grey and puts a pill round the
 * hours.
 */
import { CalendarIcon } from '@velmora/xnr-shared-components/icons';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { StyleSheet, Text, View } from 'react-native';
import { Colors, Opacity, roles } from '../palette';
import type { AvailableShifts, ScheduleTimeOff } from '../records';
import type { TimeOffTheme } from '../themes';
import { useTranslationsAndDate } from '../translations';
import { Hours, IconLine, OpenShifts, rowStyles } from './parts';

interface Props {
  readonly tor: ScheduleTimeOff;
  readonly theme: TimeOffTheme;
  readonly textColor?: string;
  readonly onPress?: () => void;
  readonly available?: AvailableShifts;
  readonly onAvailablePress?: (available: AvailableShifts) => void;
  readonly simple?: boolean;
}

/**
 * Only these two statuses count as decided. A missing status or another one falls back to the
 * quiet border and the undecided text colour.
 */
const DECIDED: Readonly<Record<string, string | undefined>> = {
  APPROVED: Colors.Green,
  REJECTED: Colors.RollbackRed,
};

export function TimeOffRow({ tor, theme, textColor = Colors.Gray160, simple, ...props }: Props) {
  const { t } = useTranslationsAndDate();
  const decided = DECIDED[tor.status ?? ''];
  // The opacity is appended to the colour string, so the colours in `DECIDED` must be written in a
  // form that takes such a suffix. Only the colour is set here; the border's width has to come
  // from `theme.container`.
  const borderColor = decided ? decided + Opacity(5) : roles.quietBorder;
  // This goes after `theme.title` in the style list, so `typeText` wins over `title`, and in the
  // simple form the grey wins over a title colour from the theme.
  const typeStyle = simple ? styles.simpleType : [{ color: decided ?? roles.undecided }, theme.typeText];

  return (
    <View style={[rowStyles.card, styles.card, simple && styles.flush, { borderColor }, theme.container]}>
      <Touchable pressedStyle={rowStyles.pressed} onPress={props.onPress}>
        <View style={rowStyles.titleLine}>
          <Text numberOfLines={2} style={[rowStyles.fill, rowStyles.large, theme.title, typeStyle]}>
            {tor.type}
          </Text>
          <Hours
            duration={tor.duration}
            pill={simple ? roles.timeOff : undefined}
            style={[{ color: textColor }, theme.durationValue]}
            Text={Text}
          />
        </View>
        <IconLine icon={<CalendarIcon size={16} color={textColor} />}>
          <Text style={[rowStyles.plain, { color: textColor }, theme.times]}>{tor.span}</Text>
        </IconLine>
      </Touchable>
      <OpenShifts
        available={props.available}
        prompt={t('wfmUi.shiftAndPastShift.want_to_pick_up_a_shift')}
        onPress={props.onAvailablePress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: Colors.White },
  flush: { padding: 8 },
  simpleType: { color: Colors.Gray160 },
});
