/*
 * Holds a draft of the two numbers in a bottom sheet and passes it to `useImpersonation` on
 * confirmation. Closing takes two steps: `visible` turns false and the sheet slides away, then
 * `onModalHide` calls `onClose`, and the owner unmounts the editor.
 */
import { BottomSheet, LinkButton, PrimaryButton, TextField } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '../texts';
import { useImpersonation } from '../workflows/associate';

/** Lets a home-office user choose whose schedule is shown. */
export function ImpersonationEditor({ onClose }: { readonly onClose: () => void }) {
  const t = useTexts();
  const [associate, choose] = useImpersonation();
  const [visible, setVisible] = useState(true);
  // Read on mount only. As each opening mounts the editor anew, the fields start from the
  // associate then chosen.
  const [qin, setQin] = useState(associate.qin ?? '');
  const [site, setSite] = useState(associate.site ?? '');
  // Both must be digits only once trimmed: " 123 " passes, while "12a" and an empty field keep the
  // button disabled.
  const isFilledIn = /^\d+$/.test(qin.trim()) && /^\d+$/.test(site.trim());

  function view() {
    // Country and language are carried over from the present associate, since the form does not
    // ask for them.
    choose({
      qin: qin.trim(),
      site: site.trim(),
      countryCode: associate.countryCode,
      langCode: associate.langCode,
    });
    setVisible(false);
  }

  function clear() {
    // Called without an associate, which gives up the present choice.
    choose();
    setVisible(false);
  }

  return (
    <BottomSheet
      visible={visible}
      title={t('impersonationEditor.title')}
      onDismiss={() => setVisible(false)}
      onModalHide={onClose}
    >
      <View style={styles.form}>
        <TextField
          label={t('impersonationEditor.qin')}
          inputMode="numeric"
          value={qin}
          onChangeText={setQin}
        />
        <TextField
          label={t('impersonationEditor.site')}
          inputMode="numeric"
          value={site}
          onChangeText={setSite}
        />
        <PrimaryButton block disabled={!isFilledIn} onPress={view}>
          {t('impersonationEditor.view')}
        </PrimaryButton>
        {associate.qin ? (
          <LinkButton style={styles.clear} onPress={clear}>
            {t('impersonationEditor.clear')}
          </LinkButton>
        ) : null}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ form: { gap: 16, paddingTop: 8 }, clear: { alignSelf: 'center' } });
