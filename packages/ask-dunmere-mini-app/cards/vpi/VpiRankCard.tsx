/*
 * Shows the item an associate pushes: its price, picture and sales facts, and below them either
 * the ranks it has earned or the reason it does not count. An error message is the switch between
 * the two: it hides points and ranks, lets the margin take the place of the points, and adds a red
 * box. The same message object is spread into the parts, and each picks the fields it needs.
 */
import { Text as PlainText, StyleSheet, View } from 'react-native';
import { AlternatingColorList } from '../../components/AlternatingColorList';
import { ChatCard } from '../../components/ChatCard';
import { Bold, Text } from '../../components/Text';
import {
  addCommas,
  formatCurrency2D,
  isZeroOrTruthy,
  NOT_AVAILABLE,
  numberOrDefault,
} from '../../format/numbers';
import { useShowAlertDialog } from '../../launcher/useAppLauncher';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { Colors, layout, Metrics } from '../../theme';
import { Fact, Points, VpiImage } from './vpiParts';

/**
 * These words build both the labels and the names of the fields that are read, so a changed
 * spelling or capital would make the lookups miss.
 */
const LEVELS = ['Store', 'Market', 'Region', 'Division'] as const;

/**
 * Expands to eight names, from associateStoreRank to totalDivisionRank.
 */
type RankField = `${'associate' | 'total'}${(typeof LEVELS)[number]}Rank`;
type Amount = 'price' | 'retailPrice' | 'points' | 'currentOnHand' | 'margin' | 'quantityTy' | 'quantityLy';

/** The item that an associate has chosen to push, and where that has put them. */
interface Vpi extends Partial<Record<RankField | Amount, number>> {
  readonly description?: string;
  readonly unitOfMeasure?: string;
  readonly imageUrl?: string;
  readonly monthName?: string;
  readonly errorMessage?: string;
  readonly infoMessage?: string;
  readonly isValid?: boolean;
}

const renderRankRow = ({ label, rank, total }: { label: string; rank?: number; total?: number }) => (
  <>
    <Text>{label}</Text>
    <Text>
      <Bold style={{ color: Colors.gray2e2 }}>{addCommas(rank)}</Bold> / {addCommas(total)}
    </Text>
  </>
);

/**
 * Points and margin never appear together. The margin is rounded to one decimal and then loses a
 * trailing zero: 12.34 becomes 12.3%, and 12.04 becomes "12.0" and then 12%. With a month name
 * only last year's quantity is shown, otherwise this year's and last year's side by side.
 */
function Facts({ points, margin, monthName, quantityTy, quantityLy, ...vpi }: Vpi) {
  // Tested with a helper and not by plain truthiness, since zero points are a figure worth
  // showing.
  const showsPoints = isZeroOrTruthy(points) && !vpi.errorMessage;
  return (
    <View style={layout.fill}>
      {showsPoints && <Points label="Points:" points={points} />}
      <Fact label="On Hand">{vpi.currentOnHand}</Fact>
      {!showsPoints && isZeroOrTruthy(margin) && (
        <Fact label="Margin">{`${Number(Number(margin).toFixed(1))}%`}</Fact>
      )}
      {monthName ? (
        <Fact label={`${monthName} LY Qty Sold`}>{quantityLy}</Fact>
      ) : (
        <Fact label="Qty Sold vs LY">
          {`${numberOrDefault(quantityTy, NOT_AVAILABLE)} / ${numberOrDefault(quantityLy, NOT_AVAILABLE)}`}
        </Fact>
      )}
    </View>
  );
}

/**
 * Draws the error and, unless the item is marked valid, a link that opens the longer explanation
 * in a dialog. A missing isValid counts as not valid, so an infoMessage is then offered as well.
 * The link is a text nested in a text, so it flows on in the same line as the error.
 */
function Problem({ errorMessage, infoMessage, isValid }: Vpi) {
  const showAlertDialog = useShowAlertDialog();
  return (
    <View style={styles.problem}>
      <Text color={Colors.redC8}>
        {errorMessage}
        {!isValid && infoMessage ? (
          <PlainText
            testID="infoButton"
            role="link"
            style={styles.learnMore}
            onPress={() =>
              showAlertDialog({
                title: 'Ineligible VPI Items',
                message: infoMessage,
                buttons: [{ text: 'OK' }],
              })
            }
          >
            {' Learn More'}
          </PlainText>
        ) : null}
      </Text>
    </View>
  );
}

/**
 * A price of 0 counts as missing and gives way to the retail price, and a missing unit becomes
 * "ea". The footer needs one rank that is neither missing nor 0; once there is one, all four
 * levels get a row, even those without a rank.
 */
export function VpiRankCard({ message: vpi }: CardProps<Vpi>) {
  // For 'Store' this reads associateStoreRank and totalStoreRank and labels the row "Store Rank".
  const ranks = LEVELS.map(level => ({
    label: `${level} Rank`,
    rank: vpi[`associate${level}Rank`],
    total: vpi[`total${level}Rank`],
  }));
  return (
    <ChatCard testID="VpiRankCard">
      <ChatCard.Header
        title={vpi.description}
        headerCallout={formatCurrency2D(vpi.price || vpi.retailPrice)}
        calloutUnits={`/${vpi.unitOfMeasure || 'ea'}`}
      />
      <ChatCard.Body style={layout.row}>
        <VpiImage url={vpi.imageUrl} size={72} />
        <Facts {...vpi} />
      </ChatCard.Body>
      {vpi.errorMessage ? <Problem {...vpi} /> : null}
      {!vpi.errorMessage && ranks.some(({ rank }) => rank) && (
        <ChatCard.Footer bordered>
          <AlternatingColorList data={ranks} renderRowContent={renderRankRow} />
        </ChatCard.Footer>
      )}
    </ChatCard>
  );
}
VpiRankCard.messageType = ChatMessageTypes.VPI_RANK;

const styles = StyleSheet.create({
  problem: {
    marginTop: Metrics.margins.medium,
    padding: Metrics.margins.base,
    borderWidth: 1,
    borderLeftWidth: 4,
    borderColor: Colors.redEF,
    borderLeftColor: Colors.redDE,
    borderRadius: Metrics.radius.chip,
    backgroundColor: Colors.redFC,
  },
  learnMore: { textDecorationLine: 'underline' },
});
