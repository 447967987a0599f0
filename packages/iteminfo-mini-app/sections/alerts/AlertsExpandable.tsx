/*
 * Draws a list of alerts as rows, each with a title, an optional text and an optional link.
 * AlertsExpandable turns the entries into AccordionItem rows and hands the same options to each,
 * so the whole list shares one link text and one handler. The row itself reads from the store
 * whether its link may show.
 */
import { useSelector } from '@velmora/global-store';
import { uuidV1 } from '@velmora/platform/random';
import { LinkButton } from '@velmora/xnr-shared-components/buttons';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { bold, Colors, regular } from '../../kit';
import { isByodSelector } from '../../state/shellSelectors';
import { withKeys } from '../../utils/withKeys';

interface Entry {
  readonly accordionItemTitle: string;
  readonly accordionItemText?: string;
}

interface RowOptions {
  readonly isAlert?: boolean;
  /**
   * Colours the left edge, and has an effect only together with isAlert.
   */
  readonly alertColor?: string;
  /** A link into a tool that only the store network reaches. */
  readonly urlText?: string;
  /**
   * Called without an argument, so the handler cannot tell which row was pressed.
   */
  readonly onClickUrl?: () => void;
  readonly testID?: string;
}

export function AccordionItem({
  accordionItemTitle,
  accordionItemText,
  isAlert,
  alertColor = Colors.alertBorderLeft,
  urlText,
  onClickUrl,
  testID,
}: Entry & RowOptions) {
  const isByod = useSelector(isByodSelector);
  // The initialiser runs once per mounted row, which keeps the fallback id the same from render to
  // render.
  const [ownId] = useState(() => `accordion-item-${uuidV1()}`);
  return (
    <View
      testID={testID ?? ownId}
      style={[styles.row, isAlert && { borderLeftWidth: 3, borderLeftColor: alertColor }]}
    >
      <View style={styles.firstLine}>
        <Text style={styles.title}>{accordionItemTitle}</Text>
        {urlText && !isByod ? (
          <LinkButton small onPress={() => onClickUrl?.()}>
            {urlText}
          </LinkButton>
        ) : null}
      </View>
      {accordionItemText ? <Text style={styles.text}>{accordionItemText}</Text> : null}
    </View>
  );
}

/**
 * testID is taken out of the options before they are spread, as it would otherwise replace the id
 * built for each row. With testID "stock", the row with key k gets "stock-alert-expandable-k".
 */
export const AlertsExpandable = ({
  accordionList = [],
  testID = '',
  ...options
}: RowOptions & { readonly accordionList?: readonly Entry[] }) =>
  withKeys(accordionList).map(([index, entry]) => (
    <AccordionItem key={index} testID={`${testID}-alert-expandable-${index}`} {...entry} {...options} />
  ));

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: Colors.disabledBgGrey,
    backgroundColor: Colors.white,
  },
  firstLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { ...bold(14, 20, Colors.accordionItemTitle), flexShrink: 1 },
  text: regular(12, 20, Colors.accordionItemText),
});
