/*
 * Lists the labels first and then the items, either as a plain column or inside the sheet. Without
 * `sheet` each item is a full row. With it, items are animated tiles, and the collapsed strip does
 * not scroll: a "+n" link stands for the entries beyond the third and pulls the sheet up.
 * `horizontal` is separate from `expanded` because the strip lines up only after the tiles have
 * shrunk.
 */
import { LinkButton, MessageError } from '@velmora/xnr-shared-components';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScanItemInfo } from '../services/records';
import { useTexts } from '../texts';
import type { ScannedLabel } from './scanSession';
import { LabelCard, UpcItemAnimated, UpcItemExpanded } from './UpcItems';

const TILES_IN_VIEW = 3;

export interface ListProps {
  readonly labels: readonly ScannedLabel[];
  readonly items: readonly ScanItemInfo[];
  readonly qorvError: boolean;
  readonly onRemove: (item: ScanItemInfo) => void;
  readonly onDismiss: (label: ScannedLabel) => void;
}

interface Props extends ListProps {
  /** Given inside the sheet, whose tiles grow and shrink with it. */
  readonly sheet?: { readonly expanded: boolean; readonly horizontal: boolean; readonly expand: () => void };
}

export function UpcItemList({ labels, items, qorvError, onRemove, onDismiss, sheet }: Props) {
  const t = useTexts();
  const isCollapsed = sheet !== undefined && !sheet.expanded;
  // Labels take up tiles as well: 2 labels and 3 items make 5, so the link reads "+2".
  const count = labels.length + items.length;
  return (
    <>
      {qorvError && <MessageError style={styles.error}>{t('upcItemList.messageError')}</MessageError>}
      <View style={styles.row}>
        <ScrollView
          horizontal={sheet?.horizontal}
          scrollEnabled={!isCollapsed}
          contentContainerStyle={[styles.content, !isCollapsed && styles.tall]}
        >
          {labels.map(label => (
            <LabelCard
              key={label.value}
              label={label}
              isTile={isCollapsed}
              onDismiss={() => onDismiss(label)}
            />
          ))}
          {items.map((item, index) => {
            // The GTIN is needed beside the item number, which can be undefined. When another GTIN
            // of the same item number takes over a row, the new key mounts a fresh tile instead of
            // passing on the old one's animation.
            const key = `${item.itemNumber}/${item.gtin}`;
            return sheet ? (
              <UpcItemAnimated
                key={key}
                item={item}
                selected={index === 0}
                expanded={sheet.expanded}
                onRemove={() => onRemove(item)}
              />
            ) : (
              <UpcItemExpanded key={key} item={item} onRemove={() => onRemove(item)} />
            );
          })}
        </ScrollView>
        {isCollapsed && count > TILES_IN_VIEW && (
          <LinkButton style={styles.more} onPress={sheet.expand}>{`+${count - TILES_IN_VIEW}`}</LinkButton>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  error: { marginHorizontal: 16, marginTop: 8 },
  row: { flex: 1, flexDirection: 'row' },
  content: { paddingHorizontal: 16 },
  tall: { paddingBottom: 16 },
  more: { alignSelf: 'center', minWidth: 48, marginHorizontal: 12 },
});
