/*
 * Opens dialogs and spotlights from buttons, with one piece of state that holds the name of
 * whatever is open. An opener stores its own label, and each component is visible while that name
 * equals its own, so two of them cannot be open together. Every callback that ends one clears the
 * name. ClockOutOverlay stands apart from this and is always shown in its frame.
 */
import { ClockOutOverlay, Dialog, Modal } from '@velmora/ui-components';
import { Spotlight } from '@velmora/ui-components/spotlight';
import { SecondaryButton } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { Example, Section } from '../Section';
import { useSample } from '../samples';
import { Screen } from './Screen';

export function Dialogs() {
  const sample = useSample();
  // Undefined means that nothing is open. The value is a label from `opener`, or a placement for
  // the spotlights.
  const [open, setOpen] = useState<string>();
  // Need not know what is open, so the primary, secondary and close callbacks can all share it.
  const close = () => setOpen(undefined);
  // The name is both the text on the button and the key for `visible`. Changing 'One button' here
  // but not in the comparison would leave a button that opens nothing. That is also why these
  // labels do not go through `sample`.
  const opener = (name: string) => (
    <SecondaryButton small style={{ margin: 4 }} onPress={() => setOpen(name)}>
      {name}
    </SecondaryButton>
  );
  const signOut = sample('Sign out', 'Cerrar sesión');
  const cancel = sample('Cancel', 'Cancelar');
  // Used twice, as the content of the Modal and of the ClockOutOverlay.
  const clockIn = sample(
    'You must be clocked in to use this feature.',
    'Debes registrar tu entrada para usar esta función.',
  );

  // The dialogs stay mounted and are only told whether they are visible. Each Spotlight wraps its
  // own opener, so the placement is at once its position, its key and the label of its button.
  return (
    <Section title="Dialogs">
      <Example name="Dialog and Modal" row>
        {opener('Two buttons')}
        {opener('One button')}
        {opener('Modal')}
      </Example>
      <Dialog
        visible={open === 'Two buttons'}
        headerText={sample('Are you sure you want to sign out?', '¿Seguro que quieres cerrar sesión?')}
        primaryButtonText={signOut}
        primaryButtonPress={close}
        secondaryButtonText={cancel}
        secondaryButtonPress={close}
        onClose={close}
      />
      <Dialog
        visible={open === 'One button'}
        headerText={sample('Reset your PIN', 'Restablece tu PIN')}
        subTitle={sample(
          'You will be signed out. You’ll create a new PIN when you sign in again.',
          'Se cerrará tu sesión. Crearás un PIN nuevo cuando vuelvas a iniciar sesión.',
        )}
        primaryButtonText={sample('Got it', 'Entendido')}
        primaryButtonPress={close}
      />
      <Modal
        allowClosing
        backdropClose
        visible={open === 'Modal'}
        title={sample('Must be clocked in', 'Debe registrar la entrada')}
        content={clockIn}
        primaryButton={{ title: sample('Clock in', 'Marcar entrada'), onPress: close }}
        secondaryButton={{ title: cancel, onPress: close }}
        onClose={close}
      />
      <Example name="Spotlight" row>
        {(['bottom-right', 'top-left', 'top-right', 'bottom-left'] as const).map(placement => (
          <Spotlight
            key={placement}
            visible={open === placement}
            placement={placement}
            message={sample('Press here to talk to your team.', 'Presiona aquí para hablar con tu equipo.')}
            onClose={close}
          >
            {opener(placement)}
          </Spotlight>
        ))}
      </Example>
      <Screen name="ClockOutOverlay" height={360}>
        <ClockOutOverlay
          title={sample('You are clocked out', 'Estás fuera del turno')}
          content={clockIn}
          buttonTitle={sample('Go home', 'Ir al inicio')}
        />
      </Screen>
    </Section>
  );
}
