/*
 * Lays the associate's ticks over the week's days and splits them into those still to confirm and
 * those confirmed. The week is asked for when the store holds none. Nothing is kept here: a box
 * dispatches its change, and the lists read from the store decide at the next render where a day
 * stands and whether it is marked as failed.
 */
import type { Moment } from '@velmora/dates';
import { useDispatch, useSelector } from '@velmora/global-store';
import { Body } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AttestationFlag } from '../../components/AttestationFlag';
import { LoadFailure } from '../../components/LoadFailure';
import { getAssociatePunchLogs } from '../../punchLog/workflows/loadMonth';
import { dayKey, isSameDay } from '../../shared/dates';
import { Status } from '../../shared/enums';
import { AttestationSelectors } from '../../state/attestation';
import { PunchLogSelectors } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';
import { tickDay } from '../workflows/attestationSheet';
import { AttestationContainer } from './AttestationContainer';

/**
 * Compares by day, since two Moments of the same day are different objects and `includes` would
 * miss them.
 */
const holds = (days: readonly Moment[], day: Moment) => days.some(other => isSameDay(other, day));

/** The week's days, each in the section that its box puts it in. */
export function AttestationSectionList() {
  const t = useTexts();
  const dispatch = useDispatch();
  const week = useSelector(AttestationSelectors.getLastShiftAttestationDays);
  const ticked = useSelector(AttestationSelectors.getConfimedAttestationDays);
  const unticked = useSelector(AttestationSelectors.getNonConfimedAttestationDays);
  const notRemoved = useSelector(AttestationSelectors.getAttestationRemoveFailureDays);
  // Confirmations fail together and so have one status, while removals fail day by day and have a
  // list.
  const hasConfirmFailed = useSelector(AttestationSelectors.getAttestationConfirmStatus) === Status.failed;
  const hasLoadFailed = useSelector(PunchLogSelectors.getPunchSummaryStatus) === Status.failed;
  // A failed load leaves the week missing as before, so this does not run again by itself; the
  // retry below asks anew.
  useEffect(() => {
    if (!week) void dispatch(getAssociatePunchLogs(null, true));
  }, [week, dispatch]);

  if (!week)
    return (
      hasLoadFailed && (
        <LoadFailure
          text={t('clocking.punchAttestation.loadFailure')}
          onRetry={() => dispatch(getAssociatePunchLogs(null, true))}
        />
      )
    );

  // A day in neither list keeps the state it was loaded with. One loaded as confirmed and then
  // unticked gets false here and changes its section.
  const days = week
    .filter(day => day.shifts)
    .map(day =>
      holds([...ticked, ...unticked], day.date) ? { ...day, isAttested: holds(ticked, day.date) } : day,
    );

  // The days still to confirm come first, and a day whose state is null or undefined counts among
  // them.
  return [false, true].map(isAttested => {
    const section = days.filter(day => !!day.isAttested === isAttested);
    return (
      <View key={String(isAttested)} testID={isAttested ? 'confirmedDays' : 'notConfirmedDays'}>
        <AttestationFlag isAttested={isAttested} />
        {section.length === 0 && (
          <Body style={styles.empty}>{t('clocking.punchAttestation.emptySectionText')}</Body>
        )}
        {section.map(day => (
          <AttestationContainer
            key={dayKey(day.date)}
            shiftData={day}
            hasFailed={holds(notRemoved, day.date) || (hasConfirmFailed && holds(ticked, day.date))}
            onCheckBoxClicked={isTicked => dispatch(tickDay(day.date, isTicked))}
          />
        ))}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  empty: { paddingVertical: metrics.margins.medium, color: colors.subHeaderText },
});
