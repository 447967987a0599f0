/*
 * Asks for a store number in a modal window and gives it to sitePrompt as the answer. The typed
 * text stays in local state; submit, reached from the button or the keyboard, either answers or
 * raises refused, which shows the error. The window does not close itself: it goes when its parent
 * sees that the prompt is no longer open.
 */
import { sitePrompt } from '@velmora/platform/signOn';
import { splash } from '@velmora/platform/splash';
import { connectedSSO } from '@velmora/sso-connector';
import {
  Body,
  ColorScale,
  Display,
  getFont,
  Input,
  ModalWindow,
  PrimaryButton,
  Title3,
  TransparentButton,
} from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from './texts';

/**
 * One to six digits that are not all zeros. The lookahead turns '0' and '000' away but lets '0100'
 * pass.
 */
const STORE_NUMBER = /^(?!0+$)\d{1,6}$/;

function StoreNumberForm() {
  const t = useTexts();
  const insets = useSafeAreaInsets();
  const [typed, setTyped] = useState('');
  const [refused, setRefused] = useState(false);

  // At a launch with a remembered user this is the first thing to see.
  useEffect(() => void splash.hide(), []);

  function submit() {
    // Number ignores blanks around the digits and drops leading zeros, so ' 0100' is answered as
    // '100'. The test must come first, since Number would turn an empty text into 0.
    if (STORE_NUMBER.test(typed.trim())) sitePrompt.answer(String(Number(typed)));
    else setRefused(true);
  }

  // The field takes the focus at once, so the keyboard is usually open; 'handled' lets the first
  // tap reach a button instead of merely closing it. With submitBehavior 'submit' the field keeps
  // the focus after the enter key, and a refused number can be corrected straight away. The
  // visible label is hidden from screen readers because the input bears the same name.
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingTop: insets.top + 56 }]}
      >
        <Display role="heading">{t('title')}</Display>
        <Body>{t('explanation')}</Body>
        <Title3 aria-hidden style={styles.label}>
          {t('field')}
        </Title3>
        <Input
          aria-label={t('field')}
          aria-invalid={refused}
          autoFocus
          inputMode="numeric"
          maxLength={6}
          value={typed}
          onChangeText={text => {
            setTyped(text);
            // The refusal applied to the text as it was submitted, so an edit clears it until the
            // next attempt.
            setRefused(false);
          }}
          submitBehavior="submit"
          onSubmitEditing={submit}
          style={[styles.field, refused && styles.refusedField]}
        />
        {refused && (
          <Body role="alert" style={styles.refusal}>
            {t('invalid')}
          </Body>
        )}
        <View style={styles.buttons}>
          <PrimaryButton block onPress={submit}>
            {t('submit')}
          </PrimaryButton>
          <TransparentButton block onPress={() => connectedSSO.signOut('MainActivity', false)}>
            {t('signOut')}
          </TransparentButton>
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

export function StoreNumberWindow() {
  const t = useTexts();
  return (
    <ModalWindow aria-label={t('title')}>
      <StoreNumberForm />
    </ModalWindow>
  );
}

/**
 * A refusal changes only the colour of the border, so the field keeps its size.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorScale.white },
  content: { width: '100%', maxWidth: 480, alignSelf: 'center', padding: 24, gap: 8 },
  label: { marginTop: 24 },
  field: {
    ...getFont(),
    height: 64,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: ColorScale.gray['100'],
    color: ColorScale.gray['160'],
    fontSize: 28,
    letterSpacing: 2,
  },
  refusedField: { borderColor: ColorScale.red['100'] },
  refusal: { color: ColorScale.red['130'] },
  buttons: { marginTop: 24, gap: 16 },
});
