/*
 * Shows a card with four time off balances and the day they are shown for. The component reads the
 * balances and the state of their request from the store and does not start the first load itself.
 * When the request has failed, a message with a retry joins the card, and the retry dispatches the
 * same workflow that loads the balances.
 */
import { moment } from '@velmora/dates';
import { useDispatch, useSelector } from '@velmora/global-store';
import { Title3 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Card, Rule } from '../../components/Card';
import { Flag } from '../../components/Flag';
import { LoadFailure } from '../../components/LoadFailure';
import { useDayText } from '../../components/useDayText';
import { useStoreToday } from '../../components/useStoreToday';
import { Status } from '../../shared/enums';
import { getTestProps } from '../../shared/testProps';
import { MONTH_DAY_YEAR_COMMA } from '../../shared/timeFormats';
import { LinkedSelectors } from '../../state/linked';
import { TorAppSelectors } from '../../state/timeOffRequest';
import { useTexts } from '../../texts';
import { metrics } from '../../theme';
import { loadTorBalances } from '../workflows/loadBalances';
import { HeadlineRow } from './HeadlineRow';

export function Balances() {
  const t = useTexts();
  const dispatch = useDispatch();
  // May be empty before a load has succeeded. The tiles are drawn regardless, with '-' for a
  // balance that is missing or otherwise falsy, so the card keeps its layout.
  const balances = useSelector(TorAppSelectors.getTorBalances);
  // Kept apart from the balances: a failure adds the message below the tiles and does not hide
  // figures that are still in the store.
  const { status } = useSelector(LinkedSelectors.getTorBalancesReq);
  const today = useStoreToday();
  // useDayText is a hook that returns a formatter, so it must be called on every render, outside
  // any condition. The date is today's, not one stored with the balances, and it is joined to the
  // 'as of' text without a space of its own.
  const asOf = useDayText()(moment(today), MONTH_DAY_YEAR_COMMA);
  return (
    <Card>
      <HeadlineRow title={t('tor.newTorScreen.balances')} remark={t('tor.newTorScreen.asOf') + asOf} />
      <Rule />
      <View style={styles.tiles}>
        {(['pto', 'ppto', 'sick', 'personal'] as const).map(kind => (
          <View key={kind} accessible style={styles.tile}>
            <Title3 {...getTestProps('balance', kind)}>{balances?.[kind] || '-'}</Title3>
            <Flag label={t(`tor.newTorScreen.${kind}`)} style={styles.label} />
          </View>
        ))}
      </View>
      {status === Status.failed && (
        <LoadFailure
          text={t('tor.newTorScreen.balancesFailure')}
          onRetry={() => dispatch(loadTorBalances())}
        />
      )}
    </Card>
  );
}

/**
 * The tiles grow to share a row and wrap when they do not fit, with rowGap keeping the wrapped
 * rows apart.
 */
const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: metrics.margins.base,
  },
  tile: { flexGrow: 1, alignItems: 'center', gap: metrics.margins.xsmall },
  label: { alignSelf: 'center' },
});
