/*
 * Shows shelf availability and out-of-stock counts, for one department or, when no department name
 * is given, for the whole store. Both cards read their figures from a data object nested in the
 * message, which has to be present. OutsCard passes plain rows to FiguresCard, while ElvoCard
 * supplies its own list so that it can colour the score row by status.
 */
import type { ViewStyle } from 'react-native';
import { AlternatingColorList } from '../../components/AlternatingColorList';
import { type Figure, NOT_AVAILABLE, numberOrDefault } from '../../format/numbers';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { Colors, Metrics } from '../../theme';
import { FiguresCard } from './FiguresCard';
import { dollarsUnlessZero } from './figures';

interface Scope {
  readonly timeRange?: string;
  readonly lastUpdatedTimeUTC?: string;
  /** None for the whole store. */
  readonly departmentName?: string;
}

interface Availability extends Scope {
  readonly elvoScore?: number;
  readonly lostSalesValue?: Figure;
  readonly metricStatus?: string;
}

/**
 * The key type includes undefined so that an absent metricStatus can be looked up without a check.
 * A status other than these two finds nothing and leaves the list unmarked.
 */
const ALARMS = new Map<string | undefined, ViewStyle>([
  ['fire', { borderLeftColor: Colors.redDETint70, backgroundColor: Colors.redDETint10 }],
  ['warning', { borderLeftColor: Colors.yellowFFC, backgroundColor: Colors.yellowFFCTint10 }],
]);

/**
 * Goes on both rows once there is an alarm. The white border takes the same width as the coloured
 * one, so the labels stay aligned.
 */
const BESIDE_AN_ALARM = {
  paddingHorizontal: Metrics.margins.base,
  borderLeftWidth: 5,
  borderLeftColor: Colors.white,
};

export function ElvoCard({ message: { data } }: CardProps<{ readonly data: Availability }>) {
  const { departmentName, elvoScore } = data;
  // A score of 0 counts as missing: it shows NOT_AVAILABLE and raises no alarm, whatever the
  // status says.
  const alarm = elvoScore ? ALARMS.get(data.metricStatus) : undefined;
  // Held in a constant because the row style below finds this row by identity. With a score of 82
  // and status 'fire', this row gets the red border over the white one, and the lost sales row
  // keeps the white.
  const score = { label: 'ELVO:', value: elvoScore ? `${elvoScore}%` : NOT_AVAILABLE };
  return (
    <FiguresCard
      testID="ElvoCard"
      title={departmentName ? `${departmentName} availability` : 'Availability'}
      subTitle={departmentName || 'Store ELVO'}
      period={data.timeRange}
      updated={data.lastUpdatedTimeUTC}
    >
      <AlternatingColorList
        alternate={false}
        data={[score, { label: 'Lost Sales Value:', value: dollarsUnlessZero(data.lostSalesValue) }]}
        getBaseStyle={row => alarm && [BESIDE_AN_ALARM, row === score && alarm]}
      />
    </FiguresCard>
  );
}
ElvoCard.messageType = ChatMessageTypes.ELVO_CARD;

interface Outs extends Scope {
  readonly outsScanned?: Figure;
  readonly outsNotScanned?: Figure;
}

export function OutsCard({ message: { data } }: CardProps<{ readonly data: Outs }>) {
  return (
    <FiguresCard
      testID="OutsCard"
      title={data.departmentName ? `${data.departmentName} outs` : 'Outs'}
      subTitle={data.departmentName || 'Store outs'}
      period={data.timeRange}
      updated={data.lastUpdatedTimeUTC}
      rows={[
        { label: 'Outs Scanned:', value: numberOrDefault(data.outsScanned, NOT_AVAILABLE) },
        { label: 'Outs Not Scanned:', value: numberOrDefault(data.outsNotScanned, NOT_AVAILABLE) },
      ]}
    />
  );
}
OutsCard.messageType = ChatMessageTypes.OUTS_CARD;
