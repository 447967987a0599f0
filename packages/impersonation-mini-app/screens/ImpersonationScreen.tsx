import { getIsImpersonated, getUser, useDispatch, useSelector } from '@velmora/global-store';
import {
  Dropdown,
  PrimaryButton,
  SecondaryButton,
  SpinnerCover,
  TextField,
} from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ExitImpersonationDialog } from '../components/ExitImpersonationDialog';
import { GeoValidationSwitch } from '../components/GeoValidationSwitch';
import { ImpersonationWarning } from '../components/ImpersonationWarning';
import { DOMAINS } from '../constants';
import { useCanImpersonate } from '../state/impersonation';
import { useTexts } from '../texts';
import { exitImpersonation } from '../workflows/exitImpersonation';
import { startImpersonation, type Target } from '../workflows/startImpersonation';

type Step = 'editing' | 'loading' | 'failed' | 'confirmingExit';
type IdField = 'userId' | 'siteId';

export function ImpersonationScreen() {
  const t = useTexts();
  const impersonating = useSelector(getIsImpersonated);
  const allowed = useCanImpersonate();

  // Any link or remote menu entry can lead here. The way out stays open even to someone who has lost the right.
  if (allowed || impersonating) return <ImpersonationForm impersonating={impersonating} />;
  return (
    <View style={styles.form}>
      <ImpersonationWarning msg={t('notAllowed')} />
    </View>
  );
}

function ImpersonationForm({ impersonating }: { readonly impersonating: boolean }) {
  const t = useTexts();
  const dispatch = useDispatch();
  const viewed = useSelector(state => (impersonating ? getUser(state) : null));
  const [target, setTarget] = useState<Target>({
    userId: viewed?.userId ?? '',
    siteId: viewed?.siteId ?? '',
    domain: viewed?.domain ?? DOMAINS.store,
  });
  const [step, setStep] = useState<Step>('editing');
  const [missing, setMissing] = useState({ userId: false, siteId: false });

  function edit(change: Partial<Target>) {
    setTarget({ ...target, ...change });
    if (step === 'failed') setStep('editing');
  }

  function handleInputChange(name: IdField, text: string) {
    edit({ [name]: text });
    if (text) setMissing({ ...missing, [name]: false });
  }

  const idField = (name: IdField, whenMissing: string) => ({
    label: t(name),
    value: target[name],
    onTextChange: (text: string) => handleInputChange(name, text.trim()),
    ...(missing[name] && { state: 'error' as const, helperText: whenMissing }),
    editable: !impersonating,
    stateIcon: true,
    autoCapitalize: 'none' as const,
    autoCorrect: false,
    returnKeyType: 'done' as const,
  });

  async function start() {
    setMissing({ userId: !target.userId, siteId: !target.siteId });
    if (!target.userId || !target.siteId) return;
    setStep('loading');
    setStep((await dispatch(startImpersonation(target))) ? 'editing' : 'failed');
  }

  function exit() {
    setStep('editing');
    void dispatch(exitImpersonation(target.domain));
  }

  return (
    <SafeAreaView edges={['left', 'right', 'bottom']} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
        <TextField testID="User-Id" {...idField('userId', t('invalidUserId'))} />
        <Dropdown
          testID="Domain-Dropdown"
          label={t('domain')}
          values={Object.values(DOMAINS)}
          value={target.domain}
          onSelect={domain => domain && edit({ domain })}
        />
        <TextField testID="Site-Id" keyboardType="numeric" {...idField('siteId', t('invalidSiteId'))} />
        <GeoValidationSwitch />
        {step === 'failed' && <ImpersonationWarning testID="imp-warning" msg={t('warningTxt')} />}
        <View style={styles.bottom}>
          {impersonating ? (
            <SecondaryButton block testID="start-impersonation" onPress={() => setStep('confirmingExit')}>
              {t('exitText')}
            </SecondaryButton>
          ) : (
            <PrimaryButton block testID="start-impersonation" disabled={step === 'loading'} onPress={start}>
              {t('startText')}
            </PrimaryButton>
          )}
        </View>
      </ScrollView>
      {step === 'loading' && <SpinnerCover testID="loader" />}
      <ExitImpersonationDialog
        visible={step === 'confirmingExit'}
        onExit={exit}
        onClose={() => setStep('editing')}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  form: { flexGrow: 1, gap: 16, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 32 },
  bottom: { marginTop: 'auto' },
});
