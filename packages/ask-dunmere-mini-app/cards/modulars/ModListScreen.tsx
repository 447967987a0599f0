/*
 * Lists the modulars of one department and status, with a menu to change their order. The group
 * arrives in the route parameters and is sorted once for the first render; after that the screen
 * works on the sorted copy in its state. Choosing a sort key stores key and list together, so the
 * menu's label and the order change in one step. Pressing an entry opens its PDF screen with the
 * whole entry as parameters.
 */
import { entriesOf } from '@velmora/platform/http';
import { navigate } from '@velmora/shared-navigation';
import { PopupMenu } from '@velmora/xnr-shared-components/menu';
import { useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Badge } from '../../components/Badge';
import { ChatCard } from '../../components/ChatCard';
import { boldTitle, ListItem } from '../../components/ListItem';
import { joined } from '../../format/words';
import { useTitle } from '../../hooks/useTitle';
import type { ModularEntry } from '../../model/modulars';
import type { ScreenProps } from '../../routes';
import { logTelemtetryEvent } from '../../services/reporting';
import { Colors, layout, Metrics } from '../../theme';
import { categoryTitle, ModularDetailItem } from './ModularDetailItem';
import { SelectBox } from './SelectBox';

/**
 * The keys are also the ModularEntry fields that get compared, so a new sort option needs a field
 * of the same name.
 */
const SORT_LABELS = {
  categoryNbr: 'Category Number',
  categoryName: 'Category Name',
  discontinueWeek: 'Discontinue Week',
  effectiveWeek: 'Effective Week',
  setWeek: 'Week',
};
type SortKey = keyof typeof SORT_LABELS;

/**
 * Takes the place of a missing number so that the entry sorts behind those below 1000: weeks 30,
 * none and 12 come out as 12, 30, none.
 */
const LAST = 1000;

/**
 * Names are compared as text and the other keys by subtraction. A missing name counts as empty
 * text and so comes first, unlike a missing number.
 */
const sortModularsCreator = (key: SortKey) => (one: ModularEntry, other: ModularEntry) =>
  key === 'categoryName'
    ? (one[key] ?? '').localeCompare(other[key] ?? '')
    : (one[key] ?? LAST) - (other[key] ?? LAST);

/**
 * Sorting works in place, so the entries are copied first; otherwise the array in the route
 * parameters could be reordered.
 */
const sortedBy = (key: SortKey, modulars?: readonly ModularEntry[]) => ({
  key,
  modulars: [...entriesOf(modulars)].sort(sortModularsCreator(key)),
});

interface DropdownSelectProps {
  readonly title: string;
  readonly keys: readonly SortKey[];
  readonly selected: SortKey;
  readonly onSelectItem: (key: SortKey) => void;
  readonly style?: StyleProp<ViewStyle>;
}

const DropdownSelect = ({ title, keys, selected, onSelectItem, style }: DropdownSelectProps) => (
  <PopupMenu
    testID="SortSelect"
    items={keys.map(key => ({ text: SORT_LABELS[key], onSelect: () => onSelectItem(key) }))}
    style={[styles.select, style]}
  >
    <SelectBox label={title} value={SORT_LABELS[selected]} />
  </PopupMenu>
);

export function ModListScreen({ route }: ScreenProps<'ModListScreen'>) {
  const { deptName, deptModStatus: group } = route.params;
  const isCurrent = group.status?.toLowerCase() === 'current';
  // Current modulars can be sorted by the weeks they take effect and end, all others by their set
  // week. The starting key differs as well: effective week for current ones, category number for
  // the rest.
  const weeks: SortKey[] = isCurrent ? ['discontinueWeek', 'effectiveWeek'] : ['setWeek'];
  const [{ key, modulars }, setSorted] = useState(() =>
    sortedBy(isCurrent ? 'effectiveWeek' : 'categoryNbr', group.modulars),
  );
  useTitle(joined(' ', deptName, 'Mods'));

  function sortBy(value: SortKey) {
    // Starts from the order on screen. Array sorting is stable, so entries that tie under the new
    // key keep their previous order.
    setSorted(sortedBy(value, modulars));
    logTelemtetryEvent('mod_list_change_sort_value', { value });
  }

  return (
    <View style={styles.page}>
      <ListItem
        title={joined(' ', group.status, 'Mods')}
        titleStyle={boldTitle}
        itemRight={<Badge circle value={group.count} />}
        bordered
        style={layout.block}
      />
      <FlatList
        data={modulars}
        keyExtractor={({ planogramId }) => String(planogramId)}
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={
          <DropdownSelect
            title="Sort by"
            keys={['categoryNbr', 'categoryName', ...weeks]}
            selected={key}
            onSelectItem={sortBy}
          />
        }
        renderItem={({ item }) => (
          <ChatCard style={styles.card}>
            <ModularDetailItem
              modular={item}
              title={categoryTitle(item)}
              titleStyle={boldTitle}
              onPress={() => navigate('ModPdfScreen', item)}
            />
          </ChatCard>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.grayF8 },
  select: { margin: Metrics.margins.large, marginTop: Metrics.margins.xxlarge },
  card: { marginTop: 0, paddingVertical: 0 },
});
