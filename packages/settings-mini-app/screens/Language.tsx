/*
 * Lists the available languages as a radio group and switches the app to the one that is tapped.
 * The list comes from the store, while the language in use comes from the texts module. The screen
 * keeps no selection of its own: a tap calls the workflow, and the mark moves once useLanguage
 * gives the new locale. The exported screen is wrapped so that a failure while rendering shows a
 * warning.
 */
import { useSelector } from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import { RadioItem, Subheader, Subheader2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { withErrorFallback } from '../components/withErrorFallback';
import { getLanguages } from '../state/languages';
import { useTexts } from '../texts';
import { chooseLanguage } from '../workflows/language';

function LanguageChoice() {
  const t = useTexts();
  const current = useLanguage();
  const languages = useSelector(getLanguages);

  return (
    <View role="radiogroup" aria-label={t('language.title')}>
      <Subheader2 style={styles.title}>{t('language.title')}</Subheader2>
      {languages.map((language, position) => {
        // Compares whole locale tags, so "es" would not match "es-MX". If the current language is
        // not in the list, no row is marked.
        const selected = language.locale === current;
        // Sets the chosen name in a different text style, so that the radio mark is not the only
        // sign of the selection.
        const Name = selected ? Subheader2 : Subheader;
        // The locale is the key, so it must be unique in the list. The test ID adds the position
        // counted from 0: es-MX in second place is "es-MX_1", so reordering the languages changes
        // the IDs.
        return (
          <RadioItem
            key={language.locale}
            testID={`${language.locale}_${position}`}
            label={<Name>{language.name}</Name>}
            value={selected}
            style={styles.row}
            onChange={() => chooseLanguage(language)}
          />
        );
      })}
    </View>
  );
}

/**
 * Wrapped once at module level, which keeps the component type stable between renders. As `log` is
 * given, a crash is written to the error log as well as sent as an event.
 */
export const Language = withErrorFallback(LanguageChoice, {
  event: 'language_settings_menu_crashed',
  log: 'error while loading language screen',
});

const styles = StyleSheet.create({
  title: { padding: 16 },
  row: { minHeight: 56, paddingHorizontal: 16 },
});
