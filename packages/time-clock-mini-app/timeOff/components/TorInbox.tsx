/*
 * Draws one time-off request as a block: its day and hours on top, then type and description, then
 * the status with its date and an optional message. It touches no store and takes its texts
 * ready-made; only the day is formatted here.
 */
import { moment } from '@velmora/dates';
import type { RequestCardRecord } from '@velmora/wfm-ui/RequestCard';
import { Body, Body2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../components/Picture';
import { useDayText } from '../../components/useDayText';
import { colors, metrics } from '../../theme';
import { HeadlineRow } from './HeadlineRow';

/**
 * Keys must match the request's status to the letter. A missing or unlisted status finds nothing
 * and is drawn in the plain text colour.
 */
const STATUS_COLORS: Readonly<Record<string, string | undefined>> = {
  approved: colors.greatText,
  rejected: colors.fireText,
  pending: colors.subHeaderText,
};

interface TorInboxProps {
  readonly request: RequestCardRecord;
  /**
   * Takes away the padding below along with the line, so the block then ends at its last text.
   */
  readonly hideBottomBorder?: boolean;
}

/** One request of a notification. */
export function TorInbox({ request, hideBottomBorder }: TorInboxProps) {
  const dayText = useDayText();
  const status = { color: STATUS_COLORS[request.requestStatus ?? ''] ?? colors.text };
  return (
    <View style={[styles.request, !hideBottomBorder && styles.border]}>
      <HeadlineRow title={dayText(moment(request.requestDate))} remark={request.requestHours ?? undefined} />
      <View style={styles.row}>
        <Picture name="calendar" size={metrics.icons.xxtiny} />
        <Body style={styles.type}>{request.requestType}</Body>
        <Body style={styles.reason}>{request.requestDescription}</Body>
      </View>
      <Body style={status}>
        <Body2 style={status}>{`${request.requestStatusText}: `}</Body2>
        {request.requestStatusDate}
      </Body>
      {!!request.requestStatusMessage && <Body style={status}>{request.requestStatusMessage}</Body>}
    </View>
  );
}

const { base, medium } = metrics.margins;

/**
 * The description gets at most 45% of its row, which keeps room for the type however long it is.
 */
const styles = StyleSheet.create({
  request: { gap: base },
  border: {
    paddingBottom: medium,
    borderBottomWidth: metrics.horizontalLineHeight,
    borderBottomColor: colors.Gray10,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: base },
  type: { flex: 1 },
  reason: { maxWidth: '45%', textAlign: 'right' },
});
