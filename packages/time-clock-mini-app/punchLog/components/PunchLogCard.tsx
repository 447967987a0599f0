/*
 * Draws the card of one day, with its shifts and, when opened, their punches. What the card offers
 * at its foot depends on the day: an edited day gets a review button, an earlier day with unedited
 * punches gets a link that opens and closes the details, and today's unedited card gets neither.
 * Both dialogs are opened through the store by first recording the day and then raising a flag, so
 * the dialogs themselves are not rendered here.
 */
import { type FunctionAction, useDispatch } from '@velmora/global-store';
import { Body, LinkButton, PrimaryButton, Title3 } from '@velmora/xnr-shared-components';
import { Fragment, memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AttestationFlag } from '../../components/AttestationFlag';
import { AlertBanner } from '../../components/banners';
import { Card, Rule } from '../../components/Card';
import { TodayFlag } from '../../components/Flag';
import { IconPress } from '../../components/IconPress';
import { Picture } from '../../components/Picture';
import { PunchRow } from '../../components/PunchRow';
import { useDayText } from '../../components/useDayText';
import { dayKey } from '../../shared/dates';
import type { ShiftRecord } from '../../shared/punchCodes';
import { flattenShiftPunches } from '../../shared/shifts';
import { getTestProps } from '../../shared/testProps';
import { PunchLogActions, type PunchLogDay } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';
import { getAssociatePunchDetails } from '../workflows/loadDay';
import { PunchList } from './punchLists';
import { ShiftLine } from './ShiftLine';

/**
 * The day is set before the dialog is shown, so that the dialog does not open on the day selected
 * earlier.
 */
const openOptions =
  ({ date }: PunchLogDay): FunctionAction =>
  dispatch => {
    dispatch(PunchLogActions.setSelectedDay(date));
    dispatch(PunchLogActions.setShowOptionsDialog(true));
  };

const openReview =
  ({ date }: PunchLogDay): FunctionAction =>
  dispatch => {
    // Starts loading the day's punch details without waiting for them, so the dialog opens at once
    // and the details may arrive after it.
    void dispatch(getAssociatePunchDetails(date));
    dispatch(PunchLogActions.setSelectedDay(date));
    dispatch(PunchLogActions.setShowReviewAdjustmentsDialog(true));
  };

/**
 * Flattens the shift into a single list of punches and hands each one's source to its row. It is
 * mounted only while the card is open, so closed cards do not do this work.
 */
const PunchLogCardDetails = ({ shift }: { readonly shift: ShiftRecord }) => (
  <PunchList
    punches={flattenShiftPunches(shift)}
    renderRow={punch => <PunchRow showNoPunchActivity punch={punch} source={punch.source} />}
  />
);

interface PunchLogCardProps {
  readonly day: PunchLogDay;
  /**
   * Replaces the attestation flag with the one for today and keeps the punches in view whatever
   * isExpanded says.
   */
  readonly isToday: boolean;
}

/**
 * The memo spares a card whose day object and isToday are unchanged when the list renders again,
 * for example after another date is selected. A changed day must therefore arrive as a new object.
 */
export const PunchLogCard = memo(function PunchLogCard({ day, isToday }: PunchLogCardProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  // Only the link at the foot changes this, and it is absent on today's card and on edited ones.
  // The state belongs to the mounted card, so it starts closed again after the list is remounted.
  const [isExpanded, setIsExpanded] = useState(false);
  // The hook returns a formatter, which is applied to this day's date. The result also names the
  // day in the label of the options button.
  const title = useDayText()(day.date, 'dddd, MMMM DD');
  const { isEdited, hasPunches } = day;
  // Gives an empty list both when the day has no punches and when its shifts are missing, so the
  // map below needs no check.
  const shifts = (hasPunches && day.shifts) || [];
  return (
    <Card {...getTestProps('punchLogCard', dayKey(day.date))}>
      {isToday ? <TodayFlag /> : <AttestationFlag isAttested={day.isAttested} />}
      <View style={styles.titleRow}>
        <Title3 role="heading" style={styles.title}>
          {title}
        </Title3>
        <IconPress
          label={t('clocking.punchLog.dayOptions', { day: title })}
          onPress={() => dispatch(openOptions(day))}
          {...getTestProps('expandButton')}
        >
          <Picture name="more" />
        </IconPress>
      </View>
      {isEdited && <AlertBanner errorText={t('clocking.punchLog.timesheetEditAlert')} />}
      {shifts.map((shift, index) => (
        <Fragment key={index}>
          <Rule />
          <ShiftLine span={shift.startEndTime} isAdjusted={isEdited} />
          {(isExpanded || isToday) && <PunchLogCardDetails shift={shift} />}
        </Fragment>
      ))}
      {(!hasPunches || isEdited || !isToday) && <Rule />}
      {!hasPunches && <Body style={styles.none}>{t('clocking.punchLog.noPunchActivity')}</Body>}
      {isEdited && (
        <PrimaryButton
          style={styles.action}
          onPress={() => dispatch(openReview(day))}
          {...getTestProps('reviewButton')}
        >
          {t('buttons.reviewButton')}
        </PrimaryButton>
      )}
      {hasPunches && !isEdited && !isToday && (
        <LinkButton
          small
          style={styles.action}
          hitSlop={metrics.margins.medium}
          onPress={() => setIsExpanded(!isExpanded)}
          {...getTestProps('viewButton')}
        >
          {t(isExpanded ? 'buttons.viewLess' : 'buttons.viewMore')}
        </LinkButton>
      )}
    </Card>
  );
});

const { medium } = metrics.margins;

/**
 * The title takes the spare width, which keeps the options button at the right end. The negative
 * margins pull that row outwards, by medium on the right and by base above and below.
 */
const styles = StyleSheet.create({
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: -metrics.margins.base,
    marginRight: -medium,
  },
  title: { flex: 1, color: colors.headerText },
  none: { color: colors.subHeaderText },
  action: { alignSelf: 'flex-end' },
});
