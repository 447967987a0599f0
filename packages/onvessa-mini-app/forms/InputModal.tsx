import { useDispatch, useSelector } from '@velmora/global-store';
import { BottomSheet, PrimaryButton } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Paragraph } from '../components/layout';
import { getCandidateData } from '../state/candidate';
import { getCustomizeGearStatus } from '../state/saves';
import { useTexts } from '../texts';
import { updateCustomizeGearData } from '../workflows/saves';
import { findNameFault, NameField, toBadgeName } from './fields';

interface InputModalProps {
  readonly visible: boolean;
  readonly onClose: () => void;
  readonly onOutcome: (isSaved: boolean) => void;
}

/** Changes the preferred name. What was typed stays for the next opening. */
export function InputModal({ visible, onClose, onOutcome }: InputModalProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const { preferredName, vestSize } = useSelector(getCandidateData);
  const status = useSelector(getCustomizeGearStatus);
  const [text, setText] = useState(toBadgeName(preferredName ?? ''));
  const [fault, setFault] = useState<ReturnType<typeof findNameFault>>();

  function close() {
    setFault(undefined);
    onClose();
  }

  async function save() {
    Keyboard.dismiss();
    const name = text.trim();
    setFault(findNameFault(name));
    if (findNameFault(name)) return;
    onOutcome(await dispatch(updateCustomizeGearData(vestSize, name)));
    close();
  }

  return (
    <BottomSheet visible={visible} title={t('profileData.label1')} onDismiss={close}>
      <Paragraph>{t('profileData.label2')}</Paragraph>
      <NameField
        placeholder={t('profileData.placeholder')}
        value={text}
        errorMessage={fault && t(fault === 'missing' ? 'profileData.error' : 'profileData.errorProfileName')}
        onTextChange={setText}
      />
      <PrimaryButton block loading={status === 'loading'} style={styles.button} onPress={save}>
        {t('profileData.buttonlabel')}
      </PrimaryButton>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: 8 },
});
