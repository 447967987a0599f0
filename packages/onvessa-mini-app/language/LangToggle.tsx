/*
 * Shows a button with the current language's code and, on a press, a sheet to choose between
 * English and Spanish. A choice takes two ways at once: the app's texts change through
 * `changeLanguage`, and the numeric code goes to the service through the store. The `picker` state
 * runs from closed to open to chosen, and an effect closes the sheet a moment after the choice.
 */
import { useDispatch } from '@velmora/global-store';
import { changeLanguage, useLanguage } from '@velmora/texts';
import { BottomSheet, GlobeIcon, RadioItem, Subheader2, Touchable } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logEvent } from '../services/reporting';
import { ENGLISH, SPANISH } from '../state/candidate';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { updateLanguageToggleData } from '../workflows/saves';

/**
 * The radio buttons compare `choice === current` by identity, so both languages must stay single
 * objects shared by all renders.
 */
const EN = { id: 'en', label: 'English (EN)', language: 'en-US', code: ENGLISH };
const ES = { id: 'es', label: 'Español (ES)', language: 'es-MX', code: SPANISH };

// Long enough to see the choice, and the title in its language.
const LINGER_MS = 1000;

/** The header's switch of the whole app's language. A candidate's choice is saved with the service. */
export function LangToggle({ page }: { readonly page: 'Guest' | 'Splash' | 'Home' }) {
  const t = useTexts();
  const dispatch = useDispatch();
  // A language without 'es' in it, such as 'en-US', counts as English.
  const current = useLanguage().includes('es') ? ES : EN;
  const [picker, setPicker] = useState<'closed' | 'open' | { readonly chosen: typeof EN }>('closed');
  const color = page === 'Splash' ? Colors.tileHeaderColor : Colors.white;
  const code = current.id.toUpperCase();

  // Each choice stores a new object, so the effect runs again: its cleanup drops the old timer and
  // the full second starts over. Unmounting drops the timer too.
  useEffect(() => {
    if (typeof picker === 'string') return;
    const timer = setTimeout(() => setPicker('closed'), LINGER_MS);
    return () => clearTimeout(timer);
  }, [picker]);

  function open() {
    logEvent(`${page}_open_language_dialog`);
    setPicker('open');
  }

  function cancel() {
    logEvent('cancel_language_dialog');
    setPicker('closed');
  }

  function choose(choice: typeof EN) {
    logEvent(`language_changed_${choice.language.replace('-', '_')}`);
    // A guest's choice stays in the app and is not sent. Neither call is awaited, so the texts
    // change without waiting for the save.
    if (page !== 'Guest') void dispatch(updateLanguageToggleData(choice.code));
    void changeLanguage(choice.language);
    setPicker({ chosen: choice });
  }

  return (
    <>
      <Touchable
        testID="languageSwitch"
        accessibilityLabel={t('common.language', { code })}
        style={styles.button}
        onPress={open}
      >
        <GlobeIcon size={24} color={color} />
        <Subheader2 style={[styles.code, { color }]}>{code}</Subheader2>
      </Touchable>
      <BottomSheet
        visible={picker !== 'closed'}
        title={t('home.chooseLangTitle')}
        closeTestID="langDialogExitButton"
        onDismiss={cancel}
      >
        <View accessibilityRole="radiogroup">
          {[EN, ES].map(choice => (
            <RadioItem
              key={choice.id}
              testID={`langSelection-${choice.id}`}
              label={choice.label}
              value={choice === current}
              onChange={() => choose(choice)}
            />
          ))}
        </View>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 12 },
  code: { textDecorationLine: 'underline' },
});
