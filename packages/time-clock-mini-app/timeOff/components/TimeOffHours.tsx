/*
 * Shows the requested hours as a row to press, which asks for the picker by setting a flag in the
 * store. The picker is not drawn here; the row only reads the same flag back, to stand out while
 * the picker is open. The hours come in as finished text and get just their unit added.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { Body, Subheader2, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { Card } from '../../components/Card';
import { Picture } from '../../components/Picture';
import { getTestProps } from '../../shared/testProps';
import { TorAppActions, TorAppSelectors } from '../../state/timeOffRequest';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';
import { HeadlineRow } from './HeadlineRow';

export function TimeOffHours({ hours }: { readonly hours: string }) {
  const t = useTexts();
  const dispatch = useDispatch();
  const isPicking = useSelector(TorAppSelectors.getShowTimePicker);
  return (
    <Card>
      <HeadlineRow title={t('tor.torSubmissionScreen.timeOffHours')} />
      <Touchable
        style={[styles.row, isPicking && styles.picking]}
        onPress={() => dispatch(TorAppActions.setShowTimePicker(true))}
      >
        <Body style={styles.label}>{t('tor.torSubmissionScreen.hoursRequested')}</Body>
        <Subheader2 {...getTestProps('selectedHour')}>{`${hours} ${t('dateAndTimes.hourSmall')}`}</Subheader2>
        <Picture name="caretDown" />
      </Touchable>
    </Card>
  );
}

/**
 * The fixed height takes in the border, so the underline can grow from 1 to 2 while picking
 * without moving what lies below.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: metrics.margins.xsmall,
    height: metrics.touchTarget,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  picking: { borderBottomWidth: 2, borderBottomColor: colors.black },
  label: { flex: 1 },
});
