/*
 * Shows one entry of a day's punch history: who changed it, why and when, followed by the shifts
 * as that entry holds them. The entry's shifts are first converted with the store's time zone,
 * then each is drawn as its span and a grid of tiles, one for each punch that has a time. The
 * conversion has to come first, because the tiles call format on the punch times.
 */
import { useSelector } from '@velmora/global-store';
import { Caption, Caption2 } from '@velmora/xnr-shared-components';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../components/Picture';
import type { PunchHistoryEntry } from '../../services/punchLogFormats';
import { momentizeShiftObject } from '../../services/serviceShifts';
import { getFormattedDate } from '../../shared/dates';
import { type PunchRecord, pendingPunchImageMap, type ShiftRecord } from '../../shared/punchCodes';
import { flattenShiftPunches } from '../../shared/shifts';
import { FULL_DATE_HOUR_MINUTE_SIMPLE_TZ, TIME_FORMAT_AM_PM } from '../../shared/timeFormats';
import { TimeSelectors } from '../../state/time';
import { useTexts, useTranslated } from '../../texts';
import { colors, metrics } from '../../theme';
import { ShiftLine } from './ShiftLine';
import { useReasonText } from './useEditReasons';

/**
 * The type picks the picture from the pending punch images, while the label is translated from the
 * separate punchTypeStr.
 */
function PunchHistoryPunch({ punch }: { readonly punch: PunchRecord }) {
  const translated = useTranslated();
  return (
    <View style={styles.tile}>
      <Picture name={pendingPunchImageMap[punch.punchType]} />
      <Caption2 style={styles.centered}>{translated(punch.punchTypeStr)}</Caption2>
      <Caption>{punch.punchTime?.format(TIME_FORMAT_AM_PM)}</Caption>
    </View>
  );
}

/**
 * Punches without a time are left out, so a shift with no times shows just its span. The index
 * works as a key because the tiles hold no state of their own.
 */
const PunchHistoryShift = ({ shift }: { readonly shift: ShiftRecord }) => (
  <>
    <ShiftLine span={shift.startEndTime} />
    <View style={styles.tiles}>
      {flattenShiftPunches(shift).map(
        (punch, index) => punch.punchTime && <PunchHistoryPunch key={index} punch={punch} />,
      )}
    </View>
  </>
);

/** A day as it stood after one change. */
export const PunchHistoryItem = memo(function PunchHistoryItem({
  item,
}: {
  /**
   * The memo compares this by reference, so a changed entry must come as a new object. One altered
   * in place would not be drawn again by its parent's render.
   */
  readonly item: PunchHistoryEntry;
}) {
  const t = useTexts();
  const zone = useSelector(TimeSelectors.getTimeZone);
  const reason = useReasonText(item.reason);
  // Until the zone is known no shifts are drawn, while the remarks above them can already appear.
  const shifts = zone ? momentizeShiftObject(item.shifts, zone) : null;
  return (
    <View style={styles.item}>
      {!!(item.reason || item.adjustedBy || item.adjustTime) && (
        <View>
          <Caption style={styles.alert}>{t('clocking.punchLog.editedReason') + reason}</Caption>
          <Caption style={styles.alert}>
            {t('clocking.punchLog.adjustedBy') + (item.adjustedBy ?? '')}
          </Caption>
          <Caption style={styles.alert}>
            {getFormattedDate(item.adjustTime, zone, FULL_DATE_HOUR_MINUTE_SIMPLE_TZ, '')}
          </Caption>
        </View>
      )}
      {shifts?.map((shift, index) => (
        <PunchHistoryShift key={index} shift={shift} />
      ))}
    </View>
  );
});

/**
 * Each tile takes 25% of the width, so four fill a line and a fifth wraps to the next. Only rowGap
 * is set: a gap between columns would make four tiles wider than the line and push the fourth
 * down.
 */
const styles = StyleSheet.create({
  item: { gap: metrics.margins.medium },
  alert: { color: colors.punchLogEditTint },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', rowGap: metrics.margins.medium },
  tile: { width: '25%', alignItems: 'center', gap: metrics.margins.xsmall },
  centered: { textAlign: 'center' },
});
