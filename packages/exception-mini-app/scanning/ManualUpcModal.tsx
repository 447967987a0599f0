/*
 * Lets a user type a UPC in a bottom dialog when scanning is not the way. The typed text is handed
 * to the same kind of handler as a camera read, shaped as a scan and flagged as coming from the
 * keyboard, and the dialog then asks its parent to close it. Visibility belongs to the parent.
 */
import type { Scan } from '@velmora/platform/barcodeScanner';
import { PrimaryButton, TextField } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { ExceptionBottomDialog } from '../components/ExceptionBottomDialog';
import { TitleText } from '../components/ScaledText';
import { useTexts } from '../texts';

interface Props {
  readonly visible: boolean;
  readonly handleClose: () => void;
  readonly handleProductScan: (scan: Scan, fromKeyboard: boolean) => void;
}

export function ManualUpcModal({ visible, handleClose, handleProductScan }: Props) {
  const t = useTexts();
  const [text, setText] = useState('');

  function submit() {
    // The button is disabled while the field is empty, but the keyboard's done key also lands here
    // and needs its own check.
    if (!text) return;
    handleProductScan({ type: 'UPCA', value: text }, true);
    handleClose();
  }

  return (
    <ExceptionBottomDialog
      visible={visible}
      onClose={handleClose}
      closeButtonID="upc-close"
      testID="manual-upc"
    >
      <TitleText testID="upc-title">{t('enterUPC')}</TitleText>
      <TextField
        takesScans
        testID="upc-input"
        label={t('enterUPCLable')}
        value={text}
        autoFocus
        autoCapitalize="none"
        keyboardType="numeric"
        returnKeyType="done"
        onTextChange={typed => setText(typed.replace('-', ''))}
        onSubmitEditing={submit}
      />
      <PrimaryButton block testID="upc-submit" disabled={!text} onPress={submit}>
        {t('submit')}
      </PrimaryButton>
    </ExceptionBottomDialog>
  );
}
