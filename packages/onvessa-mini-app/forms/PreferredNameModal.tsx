/*
 * Lets a candidate type the name for their badge and sends it together with the vest size already
 * in the store. The text lives in this component's state, seeded from an unsent draft or from the
 * stored name. Saving checks the text first, then dispatches the workflow, reports the outcome and
 * closes.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { getCandidateData } from '../state/candidate';
import { CustomizeGearActions, getCustomizeGearStatus } from '../state/saves';
import { useTexts } from '../texts';
import { updateCustomizeGearData } from '../workflows/saves';
import { findNameFault, nameInput, toBadgeName } from './fields';
import { InputModal } from './InputModal';
import { getUnsent, useKeepUnsent } from './unsent';

interface Props {
  readonly visible: boolean;
  readonly onClose: () => void;
  readonly onOutcome: (isSaved: boolean) => void;
}

/** What was typed stays for the next opening. */
export function PreferredNameModal({ visible, onClose, onOutcome }: Props) {
  const t = useTexts();
  const dispatch = useDispatch();
  const { preferredName, vestSize } = useSelector(getCandidateData);
  const status = useSelector(getCustomizeGearStatus);
  // A kept draft wins even when it is empty, because `??` passes over null and undefined but not
  // ''. A cleared field therefore comes back cleared.
  const [text, setText] = useState(getUnsent('name').preferredName ?? toBadgeName(preferredName ?? ''));
  const [fault, setFault] = useState<ReturnType<typeof findNameFault>>();
  useKeepUnsent('name', { preferredName: text });

  function close() {
    setFault(undefined);
    onClose();
  }

  async function save() {
    Keyboard.dismiss();
    const name = text.trim();
    setFault(findNameFault(name));
    // The check runs again because `setFault` does not change `fault` within this call. A text of
    // blanks is trimmed to '' and stops here as 'missing'.
    if (findNameFault(name)) return;
    const isSaved = await dispatch(updateCustomizeGearData(vestSize, name));
    // An undefined result is not reported through `onOutcome`, yet the sheet still closes.
    if (isSaved !== undefined) onOutcome(isSaved);
    dispatch(CustomizeGearActions.customizeGearIdle());
    close();
  }

  return (
    <InputModal
      {...nameInput}
      visible={visible}
      onClose={close}
      title={t('profileData.label1')}
      subTitle={t('profileData.label2')}
      placeholder={t('profileData.placeholder')}
      value={text}
      onTextChange={setText}
      error={fault && t(fault === 'missing' ? 'profileData.error' : 'profileData.errorProfileName')}
      actionTitle={t('profileData.buttonlabel')}
      loading={status === 'loading'}
      onActionPress={save}
    />
  );
}
