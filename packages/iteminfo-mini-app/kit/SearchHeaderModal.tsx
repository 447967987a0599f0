/*
 * Opens the numeric search bar in a strip at the top of the screen, over a dark shade. The caller
 * owns the visibility: the back key, a press on the shade, the bar's back button and a completed
 * search all ask for it to be turned off.
 */
import { ModalWindow } from '@velmora/xnr-shared-components/ModalWindow';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TEXTS } from '../constants/texts';
import { Colors } from './Colors';
import { SearchBar } from './SearchBar';

interface SearchHeaderModalProps {
  readonly searchVisible: boolean;
  readonly setSearchVisible: (visible: boolean) => void;
  readonly onSearchSubmit: (text: string) => void;
}

export function SearchHeaderModal({
  searchVisible,
  setSearchVisible,
  onSearchSubmit,
}: SearchHeaderModalProps) {
  const insets = useSafeAreaInsets();
  const close = () => setSearchVisible(false);
  // The PIN prompt takes the bar away, but not what was typed into it.
  const [typed, setTyped] = useState('');
  // Runs during rendering, so React renders again at once, and the check on typed keeps this from
  // repeating. However the search was closed, the next one starts empty. While it is open the text
  // is kept, and a bar that is mounted again gets it back as initialText.
  if (typed && !searchVisible) setTyped('');
  return (
    <ModalWindow
      visible={searchVisible}
      transparent
      animationType="fade"
      aria-label={TEXTS.SEARCH_PLACEHOLDER}
      onRequestClose={close}
    >
      <Pressable
        testID="searchHeaderModalTouchableOpacity"
        accessible={false}
        tabIndex={-1}
        style={styles.shade}
        onPress={close}
      />
      <View testID="headerContainer" style={[styles.strip, { paddingTop: insets.top + 12 }]}>
        {searchVisible && (
          <SearchBar
            searchType="numeric"
            initialText={typed}
            onTextChange={setTyped}
            disableSearch={close}
            onSearchSubmit={onSearchSubmit}
          />
        )}
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', inset: 0, opacity: 0.8, backgroundColor: Colors.black },
  strip: { minHeight: 64, paddingHorizontal: '4%', paddingBottom: 12, backgroundColor: Colors.headerBlue },
});
