/*
 * Draws a scrolling row of chips whose choice lives in the store as the selected filter. The first
 * chip stands for the current status filter and the others come from `pttFilters`. A press that
 * changes the filter goes through `choose`, which calls `onFilterChange` before it dispatches.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FilterChip } from '../components/FilterChip';
import { type FilterType, FilterTypes } from '../shared/constants';
import { FilterActions, FilterSelectors } from '../state/filter';
import { VoiceMessagingSelectors } from '../state/voiceMessaging';
import { Colors } from '../theme';

/** Switches the pages. The first chip is the roster; pressed again, it opens the status filters. */
export function FilterBar({ onFilterChange }: { readonly onFilterChange: () => void }) {
  const dispatch = useDispatch();
  const selected = useSelector(FilterSelectors.getSelectedFilter);
  // Can differ from `selected`: while Messages is selected the first chip is inactive, and its
  // press returns to this status instead of opening the filter screen.
  const statusFilter = useSelector(FilterSelectors.getSelectedStatusFilter);
  const { pttFilters } = useSelector(FilterSelectors.getFilters);
  const unread = useSelector(VoiceMessagingSelectors.getUnreadVoiceMessagesCount);

  function choose(filter: FilterType) {
    // Pressing the active chip must not send the list back to the top.
    if (filter === selected) return;
    onFilterChange();
    dispatch(FilterActions.setFilter(filter));
  }

  return (
    <View style={styles.bar}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
        <FilterChip
          dropdown
          description={statusFilter}
          active={statusFilter === selected}
          onPress={() => (statusFilter === selected ? navigate('PTTFilterScreen') : choose(statusFilter))}
        />
        {pttFilters.map(filter => (
          <FilterChip
            key={filter}
            description={filter}
            active={filter === selected}
            badge={filter === FilterTypes.Messages ? unread : undefined}
            onPress={() => choose(filter)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The background has to be opaque, because PttScreen makes the bar stick while rows scroll beneath
 * it.
 */
const styles = StyleSheet.create({
  bar: {
    zIndex: 4,
    backgroundColor: Colors.white,
    borderBottomWidth: 1,
    borderBottomColor: Colors.borderLight,
  },
  chips: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
});
