/*
 * Shows the lock screen in three fixed situations and a counter for idle reports. Pad fills in all
 * the texts and settings that LockScreen needs, and each use of it overrides only what makes that
 * case different. The error flag and the idle count are local, so the pads do not affect one
 * another.
 */
import { ActivityMonitor } from '@velmora/ui-components';
import { LockScreen, type LockScreenProps } from '@velmora/ui-components/lockScreen';
import { Body, ToggleItem } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { Example, Section } from '../Section';
import { useSample } from '../samples';
import { Screen } from './Screen';

/**
 * The props are spread last and so win over the defaults above them. Where `error` is passed, it
 * replaces the state, and setErrorState cannot clear it on screen. Where it is left out, the state
 * applies, but passing undefined explicitly would hide the state as well.
 */
function Pad(props: Pick<LockScreenProps, 'flow' | 'biometric' | 'error'>) {
  const sample = useSample();
  // LockScreen sets this through setErrorState, and onRetry also sets it to true.
  const [error, setError] = useState(false);
  return (
    <LockScreen
      passcodeLength={4}
      totalAttemps={3}
      storedPin="2580"
      showBackArrow={props.flow !== 'ENTRY'}
      headerTitle="Me@Korvani"
      title={sample('Create PIN', 'Crear PIN')}
      subtitle={sample(
        'Enter a 4-digit PIN. Numbers cannot be sequential or repeating.',
        'Ingresa un PIN de 4 dígitos. Los números no pueden ser consecutivos ni repetidos.',
      )}
      confirmTitle={sample('Confirm PIN', 'Confirmar PIN')}
      confirmSubtitle={sample('Re-enter your PIN to confirm', 'Vuelve a ingresar tu PIN para confirmar')}
      user={sample('Hi Rosa', 'Hola Rosa')}
      enterPinText={sample('Enter your PIN', 'Ingresa tu PIN')}
      tryAgainText={sample('Try again', 'Inténtalo de nuevo')}
      forgotPinText={sample('Forgot PIN?', '¿Olvidaste tu PIN?')}
      signOutText={sample('Sign out', 'Cerrar sesión')}
      nextButtonText={sample('Next', 'Siguiente')}
      confirmButtonText={sample('Confirm', 'Confirmar')}
      error={error}
      errorMsg={sample('That PIN will not do', 'Ese PIN no es válido')}
      setErrorState={setError}
      onRetry={() => setError(true)}
      onBiometric={() => true}
      {...props}
    />
  );
}

/**
 * The switch sits inside the monitor it controls, and monitoring starts switched off. Both idle
 * times are 2000 ms, the 2 seconds named in the label.
 */
function IdleCounter() {
  const sample = useSample();
  const [enabled, setEnabled] = useState(false);
  // Goes up by one for each report and is not reset when monitoring is switched off. The update
  // works from the current count, so it stays right even if the callback comes from an earlier
  // render.
  const [reports, setReports] = useState(0);
  return (
    <ActivityMonitor
      enabled={enabled}
      inactivityTime={2000}
      backgroundIdleTime={2000}
      style={{ gap: 8 }}
      onIdleTimeLapsed={() => setReports(count => count + 1)}
    >
      <ToggleItem value={enabled} onValueChange={setEnabled}>
        {sample('Report 2 idle seconds', 'Avisar tras 2 segundos sin actividad')}
      </ToggleItem>
      <Body testID="idle-reports">{sample(`Reports: ${reports}`, `Avisos: ${reports}`)}</Body>
    </ActivityMonitor>
  );
}

/**
 * The height of 700 gives each lock screen a bounded area, and Screen cuts off whatever reaches
 * beyond it.
 */
export const LockScreens = () => (
  <Section title="Lock screen">
    <Screen name="Create" height={700}>
      <Pad flow="CREATE" />
    </Screen>
    <Screen name="Entry (2580), with the face key" height={700}>
      <Pad flow="ENTRY" biometric="FaceID" />
    </Screen>
    <Screen name="Error, with the fingerprint key" height={700}>
      <Pad flow="ENTRY" biometric="TouchID" error />
    </Screen>
    <Example name="ActivityMonitor">
      <IdleCounter />
    </Example>
  </Section>
);
