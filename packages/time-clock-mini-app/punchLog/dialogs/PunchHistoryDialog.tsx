/*
 * Shows the history of the selected day in a sheet, as a spinner, a failure with a retry, a notice
 * that there is none, or the entries. The request is made by the options sheet before this one
 * opens; here the store's state is read, and asked for anew after a failure.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { Body, Spinner, Title3 } from '@velmora/xnr-shared-components';
import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BottomActionSheet } from '../../components/BottomActionSheet';
import { Rule } from '../../components/Card';
import { LoadFailure } from '../../components/LoadFailure';
import { PunchLogStatus } from '../../shared/punchCodes';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { getValidQin } from '../../state/selectors';
import { TimeSelectors } from '../../state/time';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';
import { PunchHistoryItem } from '../components/PunchHistoryItem';
import { useGetPunchHistory } from '../components/useGetPunchHistory';

function History() {
  const t = useTexts();
  const qin = useSelector(getValidQin);
  const day = useSelector(PunchLogSelectors.getSelectedDay);
  const zone = useSelector(TimeSelectors.getTimeZone);
  // Rendering sends nothing. `refetch` is bound to the selected day, so a retry asks for that
  // day's history.
  const { data, error, isFetching, refetch } = useGetPunchHistory(qin, day, zone);
  // Loading is checked first, so that neither an earlier error nor earlier entries show while a
  // new answer is awaited.
  if (isFetching) return <Spinner style={styles.notice} />;
  if (error) return <LoadFailure text={t('clocking.punchHistory.punchHistoryFailure')} onRetry={refetch} />;
  if (!data?.length) return <Body style={styles.notice}>{t('clocking.punchHistory.noPunchHistory')}</Body>;
  // An adjustment's number counts down from the length of the whole list, entries of other kinds
  // included: of two entries, an edited one at index 0 is headed 2, and one at index 1 would be 1.
  return (
    <ScrollView tabIndex={0} showsVerticalScrollIndicator={false} contentContainerStyle={styles.entries}>
      {data.map((entry, index) => (
        <Fragment key={index}>
          {index > 0 && <Rule />}
          {entry.punchStatus === PunchLogStatus.edited && (
            <Title3 role="heading">{`${t('clocking.punchHistory.adjustment')} ${data.length - index}`}</Title3>
          )}
          <PunchHistoryItem item={entry} />
        </Fragment>
      ))}
    </ScrollView>
  );
}

export function PunchHistoryDialog() {
  const t = useTexts();
  const dispatch = useDispatch();
  const isShown = useSelector(PunchLogSelectors.getShowPunchHistoryDialog);
  return (
    <BottomActionSheet
      show={isShown}
      header={t('clocking.punchHistory.adjustmentHistory')}
      closeActionSheet={() => dispatch(PunchLogActions.setShowPunchHistoryDialog(false))}
    >
      <History />
    </BottomActionSheet>
  );
}

const styles = StyleSheet.create({
  notice: { alignSelf: 'center', marginVertical: metrics.margins.xxlarge, color: colors.lightText },
  entries: { gap: metrics.margins.medium },
});
