/*
 * Draws the pieces of the item history list: day headings, event rows, and what stands in their
 * place while loading, when empty, after an error and at the end. A row looks up its event type in
 * eventTypes for the title and badge, and gets its detail lines from detailsOf. Nothing here holds
 * state or fetches; what is shown depends on the props and the shared table alone.
 */
import { FontIcon } from '@velmora/ui-components';
import { StyleSheet, Text, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import { EmptyBoxPicture } from '../../images/errorPictures';
import { AnimatedLoaderFill, bold, Colors, LoadableText, regular } from '../../kit';
import type { HistoryEvent } from '../../services/wireFormats';
import { DateUtils } from '../../utils/DateUtils';
import { detailsOf, eventTypes } from './eventTypes';

export function ItemHistoryItemSectionHeader({ title }: { readonly title: string }) {
  const { dayPrefix, formattedDate } = DateUtils.formatDate(title);
  return (
    <Text role="heading" style={styles.day}>
      <Text style={styles.strong}>{dayPrefix}</Text>
      {formattedDate}
    </Text>
  );
}

/**
 * Looks the type up again, since it takes only the raw event type. An unknown one leaves an empty
 * badge with no background color, so the layout keeps its width.
 */
export function ItemHistoryItemLeftIcon({ eventType }: Pick<HistoryEvent, 'eventType'>) {
  const type = eventTypes.get(eventType);
  return (
    <View style={[styles.badge, { backgroundColor: type?.color }]}>
      {type && <FontIcon name={type.glyph} size={20} color={Colors.blackText} />}
    </View>
  );
}

export const ItemHistoryItemEventText = ({ eventText }: { readonly eventText: string }) => (
  <Text style={styles.strong}>{eventText}</Text>
);

interface ItemHistoryItemProps {
  readonly event: HistoryEvent;
  readonly unit: string;
}

/**
 * The label serves as the key, so no event type may list two details with the same label.
 */
export const ItemHistoryItemContent = ({ event, unit }: ItemHistoryItemProps) =>
  detailsOf(event, unit).map(({ label, value }) => (
    <Text key={label} style={styles.detail}>
      <Text style={styles.label}>{label}</Text>
      {value}
    </Text>
  ));

export function ItemHistoryItem({ event, unit }: ItemHistoryItemProps) {
  const type = eventTypes.get(event.eventType);
  // Renders nothing for a type without an entry in eventTypes, though the event still counts as a
  // row for whoever passes it in.
  if (!type) return null;
  return (
    <View testID="item-history-item" style={styles.row}>
      <ItemHistoryItemLeftIcon eventType={event.eventType} />
      <View style={styles.card}>
        <View style={styles.firstLine}>
          <ItemHistoryItemEventText eventText={type.title} />
          <Text style={styles.time}>
            {DateUtils.timeFrameString(event.eventStartTime, event.eventCompletedTime)}
          </Text>
        </View>
        <ItemHistoryItemContent event={event} unit={unit} />
      </View>
    </View>
  );
}

/**
 * Grouped as one accessible element, so that a screen reader announces loading once and not each
 * bar. It reuses the row, badge and card styles of a real row to keep the same outline.
 */
export const ItemHistoryItemIsLoading = () => (
  <View accessible role="progressbar" accessibilityLabel={TEXTS.LOADING}>
    <View style={styles.dayLoader}>
      <LoadableText isLoading />
    </View>
    <View style={styles.row}>
      <AnimatedLoaderFill style={styles.badge} />
      <View style={[styles.card, styles.cardLoader]}>
        <LoadableText isLoading />
        <LoadableText isLoading style={styles.shortBar} />
      </View>
    </View>
  </View>
);

export const NoItemHistory = () => (
  <View style={styles.empty}>
    <EmptyBoxPicture />
    <Text style={styles.remark}>{TEXTS.NO_HISTORY}</Text>
  </View>
);

/**
 * The default stands in only for undefined; an empty string would show as an empty line.
 */
export const ItemHistoryError = ({ error = TEXTS.ERROR_MESSAGE }: { readonly error?: string }) => (
  <Text style={styles.error}>{error}</Text>
);

export const EndOfHistory = () => (
  <View style={styles.end}>
    <View style={styles.rule} />
    <Text style={styles.remark}>{TEXTS.END_OF_HISTORY}</Text>
    <View style={styles.rule} />
  </View>
);

/**
 * The badge's radius of 20 is half its side of 40, which makes it a circle. Changing row, badge or
 * card alters both the real rows and their loader.
 */
const styles = StyleSheet.create({
  day: { ...regular(14, 20), paddingTop: 12, paddingBottom: 8 },
  strong: bold(14, 20),
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingBottom: 10 },
  badge: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  card: { flex: 1, padding: 12, borderWidth: 1, borderColor: Colors.disabledCardBgColor, borderRadius: 8 },
  firstLine: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 },
  time: regular(12, 20, Colors.greyText),
  detail: regular(14, 20),
  label: { color: Colors.greyText },
  dayLoader: { paddingTop: 12, paddingBottom: 8 },
  cardLoader: { gap: 4 },
  shortBar: { width: 100 },
  empty: { alignItems: 'center', gap: 16, padding: 24 },
  remark: { ...bold(14, 20, Colors.greyText), textAlign: 'center' },
  error: { ...regular(14, 20, Colors.greyText), textAlign: 'center' },
  end: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
  rule: { flex: 1, height: 1, backgroundColor: Colors.borderGrey },
});
