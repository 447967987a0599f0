/*
 * Lists the events of a shift, each with an icon, a name and a time span. `determineBreakdown`
 * merges jobs and meals into one sequence, and each entry of it becomes a row here.
 */
import { DateUtils } from '@velmora/wfm-ui/dates';
import { ImageIcon } from '@velmora/xnr-shared-components/icons';
import { Body } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { determineBreakdown } from '../library/breakdown';
import { getJobName } from '../library/parsing';
import type { JobSegment, ShiftSegment } from '../library/records';
import { Colors, images } from '../theme';

interface Props {
  readonly jobs?: readonly JobSegment[];
  readonly meals?: readonly ShiftSegment[];
  readonly hideMeals?: boolean;
  /**
   * Laid over the component's own styles, part by part, so a caller need only name what differs.
   */
  readonly style?: Partial<
    Record<'eventContainer' | 'eventTypeContainer' | 'icon', ViewStyle> &
      Record<'eventTitle' | 'span', TextStyle>
  >;
}

/** A shift's jobs and meals in the order in which they come. */
export function ShiftEvents({ jobs, meals, hideMeals, style = {} }: Props) {
  // An entry that ends when it starts is dropped, since it would show as a row without duration.
  // The key joins type and start: a meal and a job may start together, but two entries of the same
  // type may not, or React would see duplicate keys.
  return determineBreakdown(jobs, meals, hideMeals)
    .filter(({ startTime, endTime }) => startTime !== endTime)
    .map(({ type, jobDescription, startTime, endTime }) => (
      <View key={`${type} ${startTime}`} style={[styles.event, style.eventContainer]}>
        <View style={[styles.kind, style.eventTypeContainer]}>
          <View style={[styles.icon, style.icon]}>
            <ImageIcon
              source={type === 'meal' ? images.meal : images.clock}
              size={16}
              color={Colors.Gray160}
            />
          </View>
          <Body style={[styles.title, style.eventTitle]}>
            {type === 'meal' ? 'Meal' : getJobName(jobDescription)}
          </Body>
        </View>
        <Body style={style.span}>{DateUtils.buildSpanString(startTime, endTime)}</Body>
      </View>
    ));
}

const styles = StyleSheet.create({
  event: { flexDirection: 'row', gap: 8, paddingVertical: 8 },
  kind: { flex: 1, flexDirection: 'row', gap: 8 },
  icon: { paddingTop: 2 },
  title: { flex: 1 },
});
