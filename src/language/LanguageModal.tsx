/*
 * Shows the language choice as a sheet at the bottom of the screen. A press on an entry changes
 * the language at once and closes the sheet a little later, while the close button does not wait.
 * Both ways end in `close`.
 */
import { changeLanguage, useLanguage } from '@velmora/texts';
import { RadioItemGroup } from '@velmora/xnr-shared-components/choices';
import { CloseIcon } from '@velmora/xnr-shared-components/icons';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { ColorScale } from '@velmora/xnr-shared-components/theme';
import { Title3 } from '@velmora/xnr-shared-components/typography';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '../images/colors';
import type { RootScreenProps } from '../navigation/rootRoutes';
import { useTexts } from '../texts';

/**
 * The same two ids that `getDeviceLanguage` falls back on.
 */
export const LANGUAGES = [
  { id: 'en-US', label: 'English (EN)' },
  { id: 'es-MX', label: 'Español (ES)' },
];

/** Long enough to see the mark move. */
const CLOSE_DELAY_MS = 500;

export function LanguageModal({ navigation }: RootScreenProps<'Core.LanguageModal'>) {
  const t = useTexts();
  const language = useLanguage();
  // At least 40 stays free below the choices: an inset of 34 gives 40, one of 48 gives 48.
  const insets = useSafeAreaInsets();
  const closeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this, a timer still pending when the sheet goes would run `close` after the unmount.
  useEffect(() => () => clearTimeout(closeTimer.current), []);

  function close() {
    // The timer can fire while the sheet is already leaving. A second `goBack` would then take
    // away the screen beneath it.
    if (navigation.isFocused()) navigation.goBack();
  }

  function choose(id: string) {
    void changeLanguage(id);
    // Each choice starts the wait anew: a second one 300 ms after the first closes the sheet at
    // 800 ms.
    clearTimeout(closeTimer.current);
    closeTimer.current = setTimeout(close, CLOSE_DELAY_MS);
  }

  return (
    <View style={styles.screen}>
      <View style={[styles.sheet, { paddingBottom: Math.max(insets.bottom, 40) }]}>
        <Title3 role="heading" style={styles.title}>
          {t('language.changeTitle')}
        </Title3>
        <Touchable
          accessibilityLabel="Close Change Language"
          testID="closeButton"
          style={styles.close}
          onPress={close}
        >
          <CloseIcon size={24} color={Colors.black} />
        </Touchable>
        <RadioItemGroup items={LANGUAGES} selectedId={language} onSelect={choose} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    padding: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: Colors.white,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.15)',
  },
  title: {
    marginHorizontal: 40,
    marginBottom: 16,
    textAlign: 'center',
    fontSize: 16,
    color: ColorScale.gray['160'],
  },
  close: { position: 'absolute', top: 0, end: 0, padding: 16 },
});
