import { navigate } from '@velmora/shared-navigation';
import { useOnceFocused, useTimedMessage } from '@velmora/ui-components/hooks';
import { PrimaryButton, Snackbar } from '@velmora/xnr-shared-components';
import { type ReactNode, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { BottomBar } from '../components/BottomBar';
import { Page } from '../components/layout';

const MESSAGE_MS = 3000;

interface FormScreenProps {
  readonly texts: Readonly<Record<'button' | 'saved' | 'failed', string>>;
  readonly isSaving: boolean;
  /** Resolves to whether it was saved. Gives nothing when there is nothing to tell, as when the form is incomplete. */
  readonly onSave: () => Promise<boolean | undefined> | undefined;
  readonly children: ReactNode;
}

/** A form with one button. Once it is saved it returns to the home; after a failure it stays for another try. */
export function FormScreen({ texts, isSaving, onSave, children }: FormScreenProps) {
  const [isSaved, setIsSaved] = useState(false);
  const [failure, showFailure] = useTimedMessage(MESSAGE_MS);
  const message = isSaved ? texts.saved : failure;

  useOnceFocused(isSaved, () => navigate('onvessaCandidateHome'), MESSAGE_MS);

  async function save() {
    Keyboard.dismiss();
    showFailure();
    const saved = await onSave();
    if (saved) setIsSaved(true);
    if (saved === false) showFailure(texts.failed);
  }

  return (
    <KeyboardAvoidingView
      style={styles.grow}
      behavior="padding"
      keyboardVerticalOffset={Platform.OS === 'ios' ? 100 : 70}
    >
      <View style={styles.grow}>
        <Page keyboardShouldPersistTaps="handled">{children}</Page>
        {message ? <Snackbar style={styles.snackbar}>{message}</Snackbar> : null}
      </View>
      <BottomBar>
        <PrimaryButton block loading={isSaving} disabled={isSaved} onPress={save}>
          {texts.button}
        </PrimaryButton>
      </BottomBar>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  grow: { flex: 1 },
  snackbar: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
