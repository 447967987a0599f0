/*
 * Three ways to draw attention to something about an item: a strip with one message, a small flag,
 * and a card that lists several alerts under a heading. They share colours and fonts but no state,
 * and show just what they are given.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { TEXTS } from '../constants/texts';
import { Colors } from './Colors';
import { RoundedCard } from './cards';
import { bold, regular } from './typography';

interface KvAlertProps {
  readonly alertText?: string;
  readonly alertStyle?: StyleProp<ViewStyle>;
  readonly testID?: string;
}

/**
 * Without a text it shows the non-sellable message, so a caller with another message has to pass
 * it. The alert role is on the strip, while the test id is on the text inside it.
 */
export const KvAlert = ({
  alertText = TEXTS.ALERT_NON_SELLABLE,
  alertStyle,
  testID = 'korvani-alert',
}: KvAlertProps) => (
  <View role="alert" style={[styles.strip, alertStyle]}>
    <Text testID={testID} style={styles.stripText}>
      {alertText}
    </Text>
  </View>
);

interface AlertFlagProps {
  readonly alertFlagText: string;
  readonly alertFlagStyle?: StyleProp<ViewStyle>;
}

/**
 * The test id is made from the text: "New" gives "New-text". Two flags with the same text on one
 * screen therefore share an id.
 */
export const AlertFlag = ({ alertFlagText, alertFlagStyle }: AlertFlagProps) => (
  <View style={[styles.flag, alertFlagStyle]}>
    <Text testID={`${alertFlagText}-text`} style={styles.flagText}>
      {alertFlagText}
    </Text>
  </View>
);

interface AlertsCardProps {
  readonly title: string;
  /**
   * Each key must be unique within the list. The test ids count positions instead, from
   * alertTitle-0 on, so they move when the order changes.
   */
  readonly data?: readonly {
    readonly key: string;
    readonly alertTitle: string;
    readonly alertText: string;
  }[];
  readonly leftIcon?: ReactNode;
  /** Gives every entry a red left edge. */
  readonly leftIndicator?: boolean;
}

/**
 * A line separates the entries, and the last one goes without: of three entries, the first two are
 * ruled. The heading is always ruled and stays even when data is empty, so a caller that wants no
 * card then must leave it out itself.
 */
export const AlertsCard = ({ title, data = [], leftIcon, leftIndicator }: AlertsCardProps) => (
  <RoundedCard testID="AlertsCard" style={styles.card}>
    <View style={[styles.heading, styles.ruled]}>
      {leftIcon}
      <Text testID="AlertsHeading" role="heading" style={styles.title}>
        {title}
      </Text>
    </View>
    {data.map(({ key, alertTitle, alertText }, index) => (
      <View
        key={key}
        testID={`alertContainer-${index}`}
        style={[styles.entry, index < data.length - 1 && styles.ruled, leftIndicator && styles.marked]}
      >
        <Text testID={`alertTitle-${index}`} style={styles.entryTitle}>
          {alertTitle}
        </Text>
        <Text testID={`alertText-${index}`} style={styles.entryText}>
          {alertText}
        </Text>
      </View>
    ))}
  </RoundedCard>
);

/**
 * The card's hidden overflow cuts the entries' red edges to its rounded corners; without it they
 * would stick out at the bottom left.
 */
const styles = StyleSheet.create({
  strip: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: '3%',
    paddingVertical: 6,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: Colors.globalAlertBorder,
    borderLeftWidth: 4,
    borderLeftColor: Colors.globalAlertBorderLeft,
    backgroundColor: Colors.alertBackground,
  },
  stripText: { ...regular(14, 20, Colors.alertText), flexShrink: 1, marginHorizontal: '4%' },
  flag: {
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 2,
    backgroundColor: Colors.alertFlagBackground,
  },
  flagText: regular(12, 16, Colors.alertFlagText),
  card: { overflow: 'hidden' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 15 },
  title: bold(16, 24),
  ruled: { borderBottomWidth: 1, borderBottomColor: Colors.disabledBgGrey },
  entry: { padding: 15 },
  marked: { borderLeftWidth: 4, borderLeftColor: Colors.alertBorderLeft },
  entryTitle: bold(14, 20),
  entryText: regular(12, 20),
});
