/*
 * Offers the status filters as wrapping chips in a sheet and stores the chosen one as the selected
 * filter. FilterBar and PttScreen read the same selection, so no result is passed back to them.
 */
import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { StyleSheet, View } from 'react-native';
import { FilterChip } from '../components/FilterChip';
import { Sheet } from '../components/Sheet';
import { type FilterType, StatusFilters } from '../shared/constants';
import { FilterActions, FilterSelectors } from '../state/filter';
import { useTexts } from '../texts';

export function FilterScreen() {
  const t = useTexts();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const filters = useSelector(FilterSelectors.getStatusFilters);
  const selected = useSelector(FilterSelectors.getSelectedFilter);

  function choose(filter: FilterType) {
    // Pressing the active chip leaves the sheet open; only a different one is stored and closes
    // it.
    if (filter === selected) return;
    dispatch(FilterActions.setFilter(filter));
    navigation.goBack();
  }

  // Only the label of Roster is swapped for `RosterAll`; the key, the comparison and the
  // dispatched value stay Roster.
  return (
    <Sheet title={t('filterScreen.scheduleStatus')} onClose={navigation.goBack}>
      <View style={styles.chips}>
        {filters.map(filter => (
          <FilterChip
            key={filter}
            description={filter === StatusFilters.Roster ? StatusFilters.RosterAll : filter}
            active={filter === selected}
            onPress={() => choose(filter)}
          />
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 16, padding: 16, paddingBottom: 8 },
});
