import { LinkButton, MessageError } from '@velmora/xnr-shared-components';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScanItemInfo } from '../services/records';
import { useTexts } from '../texts';
import { UpcItemAnimated, UpcItemExpanded } from './UpcItems';

const TILES_IN_VIEW = 3;

export interface ListProps {
  readonly items: readonly ScanItemInfo[];
  readonly qorvError: boolean;
  readonly onRemove: (item: ScanItemInfo) => void;
}

interface Props extends ListProps {
  /** Given inside the sheet, whose tiles grow and shrink with it. */
  readonly sheet?: { readonly expanded: boolean; readonly horizontal: boolean; readonly expand: () => void };
}

export function UpcItemList({ items, qorvError, onRemove, sheet }: Props) {
  const t = useTexts();
  const isCollapsed = sheet !== undefined && !sheet.expanded;
  return (
    <>
      {qorvError && <MessageError style={styles.error}>{t('upcItemList.messageError')}</MessageError>}
      <View style={styles.row}>
        <ScrollView
          horizontal={sheet?.horizontal}
          scrollEnabled={!isCollapsed}
          contentContainerStyle={[styles.content, !isCollapsed && styles.tall]}
        >
          {items.map((item, index) => {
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
        {isCollapsed && items.length > TILES_IN_VIEW && (
          <LinkButton
            style={styles.more}
            onPress={sheet.expand}
          >{`+${items.length - TILES_IN_VIEW}`}</LinkButton>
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
