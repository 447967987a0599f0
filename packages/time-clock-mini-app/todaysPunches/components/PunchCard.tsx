/*
 * Draws one shift as a card, with its date as the title and a row for each punch. The card keeps
 * no state of its own: the parent says whether it is expanded, and a tap on the title asks the
 * parent to change that. The date is shown in the store's time zone and the app's language.
 */
import { inLanguage, type Moment } from '@velmora/dates';
import { useSelector } from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { Title3 } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../components/Picture';
import { PunchRow } from '../../components/PunchRow';
import { getMomentObject } from '../../shared/dates';
import type { PunchRecord } from '../../shared/punchCodes';
import { getTestProps } from '../../shared/testProps';
import { FULL_MONTH_DAY } from '../../shared/timeFormats';
import { TimeSelectors } from '../../state/time';
import { colors, metrics, shadowStyles } from '../../theme';

interface PunchCardProps {
  readonly date: Moment;
  readonly punches: readonly PunchRecord[];
  readonly isExpanded: boolean;
  /**
   * Receives the wanted new value, not a toggle signal. The card changes only once the parent
   * passes that value back as isExpanded.
   */
  readonly setIsExpanded: (isExpanded: boolean) => void;
  /**
   * Without the button the title cannot be tapped, but isExpanded still decides whether the rows
   * appear.
   */
  readonly showExpandButton: boolean;
}

/** One shift. */
export function PunchCard({ date, punches, isExpanded, setIsExpanded, showExpandButton }: PunchCardProps) {
  const language = useLanguage();
  const zone = useSelector(TimeSelectors.getTimeZone);
  // Built once, because both forms of the title row below use it.
  const title = (
    <Title3 style={styles.title}>
      {inLanguage(getMomentObject(date, zone), language).format(FULL_MONTH_DAY)}
    </Title3>
  );
  // Rows are keyed by position, so a punch inserted in the middle takes over the row that stood
  // there. The last row gets no underline.
  return (
    <View style={styles.card}>
      {showExpandButton ? (
        <Touchable
          aria-expanded={isExpanded}
          style={styles.titleRow}
          onPress={() => setIsExpanded(!isExpanded)}
        >
          {title}
          <Picture name={isExpanded ? 'chevronUp' : 'chevronDown'} />
        </Touchable>
      ) : (
        <View style={styles.titleRow}>{title}</View>
      )}
      {isExpanded &&
        punches.map((punch, index) => (
          <PunchRow
            key={index}
            punch={punch}
            showUnderline={index < punches.length - 1}
            {...getTestProps('punchRow', index)}
          />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...shadowStyles.cardShadow,
    paddingHorizontal: metrics.margins.large,
    paddingVertical: metrics.margins.xsmall,
    borderRadius: metrics.radius.card,
    backgroundColor: colors.white,
  },
  titleRow: { flexDirection: 'row', alignItems: 'center', minHeight: metrics.touchTarget },
  title: { flex: 1, color: colors.headerText },
});
