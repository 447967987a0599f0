/*
 * Shows one page of components at a time, in either of two languages and at two text sizes. The
 * language lives in the texts library and is only switched here, while the page and text size are
 * state of this component. Pages that are not selected are unmounted, so what they held is lost on
 * a switch.
 */
import { changeLanguage, useLanguage } from '@velmora/texts';
import { ColorScale, Segmented, ToggleItem } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AppComponents } from './appComponents';
import { DesignSystem } from './designSystem';
import { LongList } from './LongList';
import { Scanners } from './Scanners';

/**
 * The position counts: KitPage compares the selected index with 0 to 3, so moving a label means
 * changing those comparisons too.
 */
const PAGES = ['Design system', 'App', '500 rows', 'Scan'];

// Phones enlarge every text and nothing else. The browser has no such setting, so a rule does the same.
const LARGE_TEXT = '[dir="auto"] { zoom: 1.5 } [dir="auto"] [dir="auto"] { zoom: 1 }';

export function KitPage() {
  const language = useLanguage();
  const [page, setPage] = useState(0);
  const [largeText, setLargeText] = useState(false);

  // Browsers and screen readers go by the lang attribute, so it follows each change of language.
  useEffect(() => {
    document.documentElement.lang = language;
  }, [language]);

  // The long list stands outside the ScrollView because it scrolls itself and would lose its
  // windowing inside one. The key gives each other page a new ScrollView, so it opens at the top
  // and not at the offset of the page before.
  return (
    <SafeAreaProvider style={styles.page}>
      {largeText ? <style>{LARGE_TEXT}</style> : null}
      <View role="banner" style={styles.controls}>
        <View style={styles.switches}>
          <ToggleItem
            style={styles.switch}
            value={language === 'es-MX'}
            onValueChange={spanish => void changeLanguage(spanish ? 'es-MX' : 'en-US')}
          >
            Español
          </ToggleItem>
          <ToggleItem style={styles.switch} value={largeText} onValueChange={setLargeText}>
            Large text
          </ToggleItem>
        </View>
        <Segmented
          small
          accessibilityLabel="Page"
          segments={PAGES}
          selectedIndex={page}
          onChange={setPage}
          style={styles.pages}
        />
      </View>
      {page === 2 ? (
        <LongList />
      ) : (
        <ScrollView key={page} role="main" testID="kit">
          {page === 0 && <DesignSystem />}
          {page === 1 && <AppComponents />}
          {page === 3 && <Scanners />}
        </ScrollView>
      )}
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 480, marginHorizontal: 'auto', backgroundColor: ColorScale.white },
  controls: { borderBottomWidth: 1, borderColor: ColorScale.gray[20] },
  switches: { flexDirection: 'row' },
  switch: { flex: 1 },
  pages: { marginHorizontal: 16, marginBottom: 8 },
});
