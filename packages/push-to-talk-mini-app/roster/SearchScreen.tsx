/*
 * Shows the roster page as search results once the text in the filter state is long enough. The
 * text is just read here, and toasts of the home type can appear with or without results.
 */
import { useSelector } from '@velmora/global-store';
import { StyleSheet, View } from 'react-native';
import { ToastNotificationArea } from '../components/Toast';
import { RowsScrollView } from '../components/WindowedRows';
import { FilterTypes } from '../shared/constants';
import { FilterSelectors } from '../state/filter';
import { ToastNotificationType } from '../state/toastNotifications';
import { ApplicationStyles, Colors } from '../theme';
import { RosterPage } from './RosterPage';

/**
 * Measured on the text as the selector gives it: "an" shows no results, "ana" does.
 */
const SHORTEST_SEARCH = 3;

export function SearchScreen() {
  const text = useSelector(FilterSelectors.getSearchText);
  // The white background is for an empty text; one character already removes it.
  return (
    <View style={[ApplicationStyles.screen, !text && styles.blank]}>
      {text.length >= SHORTEST_SEARCH && (
        <RowsScrollView contentContainerStyle={ApplicationStyles.page}>
          <RosterPage activeFilter={FilterTypes.Roster} providedSearchText={text} />
        </RowsScrollView>
      )}
      <ToastNotificationArea notificationType={ToastNotificationType.HOME} />
    </View>
  );
}

const styles = StyleSheet.create({ blank: { backgroundColor: Colors.white } });
