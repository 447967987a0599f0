/*
 * Shows the customer experience scores of one message, as a card whose header holds a ring graph.
 * The score, the combined percentage and the new comments each show only when their own figure is
 * neither missing nor 0. The ring is there in every case and picks what it measures: targets met
 * when there is a combined percentage, and otherwise the star score.
 */
import { ChatCard } from '../../components/ChatCard';
import { Bold, Text } from '../../components/Text';
import { toLocalTimeFromNow } from '../../format/dates';
import { isZeroOrTruthy } from '../../format/numbers';
import { phrase } from '../../format/words';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { layout } from '../../theme';
import { PieGraph } from './PieGraph';

interface CustomerExperience {
  readonly fiveStarScore?: number;
  readonly combinedJXTPercentage?: number;
  readonly totalTargets?: number;
  readonly targetsMetCount?: number;
  /**
   * Decides whether the feedback footer shows at all, activeNTC included.
   */
  readonly newCommentsCount?: number;
  /** Open letters from customers. */
  readonly activeNTC?: number;
  readonly lastUpdatedTimeUTC?: string;
  readonly lastUpdatedTimeForNtc?: string;
}

/**
 * Serves both the scores and the feedback, which carry times of their own.
 */
const lastUpdated = (time?: string) => phrase`Last ${toLocalTimeFromNow(time)}`;

/**
 * With 3 of 4 targets met the ring fills to 100 * 3 / 4 = 75 and says "3/4" in the middle. A total
 * that is missing or 0 gives 0, which avoids dividing by zero. Each star is worth 20 per cent, so
 * a score of 4.5 fills 90.
 */
function Ring({ combinedJXTPercentage, fiveStarScore, targetsMetCount, totalTargets }: CustomerExperience) {
  return combinedJXTPercentage ? (
    <PieGraph
      label="Targets"
      value={totalTargets ? (100 * (targetsMetCount ?? 0)) / totalTargets : 0}
      centerLabel={phrase`${targetsMetCount}/${totalTargets}`}
    />
  ) : (
    <PieGraph
      label="Total 5 Stars"
      value={20 * (fiveStarScore ?? 0)}
      centerLabel={String(fiveStarScore ?? '')}
    />
  );
}

export function JxtMetrics({ message: scores }: CardProps<CustomerExperience>) {
  return (
    <ChatCard testID="JxtMetricsCard">
      <ChatCard.Header
        title="Customer Experience"
        subTitle={lastUpdated(scores.lastUpdatedTimeUTC)}
        headerRight={<Ring {...scores} />}
      >
        {scores.fiveStarScore ? (
          <ChatCard.Body>
            <Text size="small">Today</Text>
            <Text bold size="h3">
              {scores.fiveStarScore} <Text size="small">Total 5 Star</Text>
            </Text>
          </ChatCard.Body>
        ) : null}
      </ChatCard.Header>
      {scores.combinedJXTPercentage ? (
        <ChatCard.Body style={layout.stack}>
          <Text>
            Combined JXT Percentage: <Bold>{scores.combinedJXTPercentage}%</Bold>
          </Text>
        </ChatCard.Body>
      ) : null}
      {scores.newCommentsCount ? (
        <ChatCard.Footer bordered>
          <Text role="heading" bold>
            Customer Feedback
          </Text>
          <Text>
            New Customer Comments: <Bold>{scores.newCommentsCount}</Bold>
          </Text>
          {isZeroOrTruthy(scores.activeNTC) && (
            <Text>
              Notes to the Chair: <Bold>{scores.activeNTC}</Bold>
            </Text>
          )}
          <Text size="small">{lastUpdated(scores.lastUpdatedTimeForNtc)}</Text>
        </ChatCard.Footer>
      ) : null}
    </ChatCard>
  );
}
JxtMetrics.messageType = ChatMessageTypes.JXT_METRICS;
