/*
 * Renders one adjusted punch as an icon, a column of texts and an optional edit button. The store
 * gives the time zone in which the row's times are written, and the reason is turned into text by
 * a hook shared with the history items. A single flag on the punch, isLocalPunch, switches the
 * icon, the place and colour of the time, and the striking out of the remarks. The row changes
 * nothing itself: a press goes to the caller through onEdit.
 */
import { useSelector } from '@velmora/global-store';
import { Body, Caption, ExclamationCircleIcon, Subheader2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { IconPress } from '../../components/IconPress';
import { Picture } from '../../components/Picture';
import type { Adjustment } from '../../services/punchLogFormats';
import { getFormattedDate, getMomentTimeString } from '../../shared/dates';
import { type PunchRecord, PunchSource } from '../../shared/punchCodes';
import { getTestProps } from '../../shared/testProps';
import { FULL_DATE_HOUR_MINUTE_SIMPLE } from '../../shared/timeFormats';
import { TimeSelectors } from '../../state/time';
import { useTexts, useTranslated } from '../../texts';
import { colors, metrics } from '../../theme';
import { useReasonText } from './useEditReasons';

interface AdjustedPunchRowProps {
  readonly punch: PunchRecord;
  /**
   * Without it the reason is looked up from undefined, the adjuster's name is blank and the line
   * with the adjustment's time is dropped, but the row still renders.
   */
  readonly adjustment?: Adjustment | null;
  /**
   * The edit button is rendered only when this is given, so leaving it out makes the row
   * read-only.
   */
  readonly onEdit?: () => void;
}

/** A punch that someone else adjusted. Once the associate has given another time, the adjustment is struck out. */
export function AdjustedPunchRow({ punch, adjustment, onEdit }: AdjustedPunchRowProps) {
  const t = useTexts();
  const name = useTranslated()(punch.punchTypeStr);
  const zone = useSelector(TimeSelectors.getTimeZone);
  const reason = useReasonText(adjustment?.reason);
  const isChanged = punch.isLocalPunch;
  // Stays empty when the punch has no time, and both places below that show it then render
  // nothing.
  const time = punch.punchTime && getMomentTimeString(punch.punchTime, zone);
  // One style for the reason, the adjuster and the adjustment's time, so the three are struck out
  // together. React Native skips the false entry while the punch is unchanged.
  const remark = [styles.alert, isChanged && styles.struck];
  return (
    <View style={styles.row}>
      {isChanged ? <Picture name="checkmark" /> : <ExclamationCircleIcon size={24} color={colors.Gray160} />}
      <View style={styles.column}>
        <Subheader2>{name}</Subheader2>
        {punch.prevPunchTime && (
          <Body style={styles.struck}>{getMomentTimeString(punch.prevPunchTime, zone)}</Body>
        )}
        {!isChanged && time && <Body style={styles.alert}>{time}</Body>}
        <Caption style={remark}>{`${t('clocking.title.reason')}: ${reason}`}</Caption>
        <Caption
          style={remark}
        >{`${t('clocking.title.adjustedBy')}: ${adjustment?.adjustedBy ?? ''}`}</Caption>
        {!!adjustment?.adjustTime && (
          <Caption style={remark}>
            {getFormattedDate(adjustment.adjustTime, zone, FULL_DATE_HOUR_MINUTE_SIMPLE)}
          </Caption>
        )}
        {isChanged && time && (
          <>
            <Body>{time}</Body>
            <Caption>{PunchSource.MeAtKorvani}</Caption>
          </>
        )}
      </View>
      {onEdit && (
        <IconPress
          label={`${t('buttons.editButton')} ${name}`}
          onPress={onEdit}
          {...getTestProps('editTime')}
        >
          <Picture name="edit" />
        </IconPress>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: metrics.margins.large,
    paddingVertical: metrics.margins.base,
  },
  column: { flex: 1 },
  alert: { color: colors.punchLogEditTint },
  struck: { textDecorationLine: 'line-through' },
});
