/*
 * Lays out the shared buttons in their resting, disabled and loading states, in both sizes where
 * that applies. Two tables drive most of it: CAPSULES lists the components that take the same
 * props, and STATES lists the props for each state. The other kinds need an icon, a label or a
 * background of their own and are written out. No button has an onPress, so the section keeps no
 * state.
 */
import {
  BannerButton,
  ChevronRightIcon,
  CloseIcon,
  ColorScale,
  DestructiveButton,
  FloatingButton,
  IconButton,
  LinkButton,
  MicrophoneIcon,
  PencilIcon,
  PlusIcon,
  POVPrimaryButton,
  POVSecondaryButton,
  PrimaryButton,
  SecondaryButton,
  StoreIcon,
  TransparentButton,
  TransparentIconButton,
} from '@velmora/xnr-shared-components';
import { Example, Section } from '../Section';
import { useSample } from '../samples';

/**
 * The key is used as the caption, as the start of each testID and to choose the background: names
 * that begin with POV are placed on blue. A component added here gets all six variants, so it must
 * accept `small`, `disabled`, `loading` and text as children.
 */
const CAPSULES = {
  PrimaryButton,
  SecondaryButton,
  TransparentButton,
  DestructiveButton,
  POVPrimaryButton,
  POVSecondaryButton,
};
/**
 * Pairs of a name and its props, in the order shown. The name ends up in keys and testIDs, and the
 * props are spread onto the button.
 */
const STATES = Object.entries({ resting: {}, disabled: { disabled: true }, loading: { loading: true } });

export function Buttons() {
  const sample = useSample();
  const save = sample('Save', 'Guardar');
  // Shared by the normal and the disabled banner, so the two differ in nothing but their state.
  const banner = {
    icon: <StoreIcon size={32} />,
    title: sample('Your store', 'Tu tienda'),
    description: sample('See who is working today', 'Mira quién trabaja hoy'),
  };
  // For each capsule, flatMap goes through the sizes first and the states second: three normal
  // buttons, then three small ones. The small disabled PrimaryButton gets the key `disabled-true`
  // and the testID `PrimaryButton-disabled-small`. The size has to be part of the key, as each
  // state occurs twice among the same siblings.
  return (
    <Section title="Buttons">
      {Object.entries(CAPSULES).map(([name, Button]) => (
        <Example
          key={name}
          name={`${name}: resting, disabled, loading; small`}
          row
          on={name.startsWith('POV') ? ColorScale.blue[100] : undefined}
        >
          {[false, true].flatMap(small =>
            STATES.map(([state, props]) => (
              <Button
                key={`${state}-${small}`}
                testID={`${name}-${state}${small ? '-small' : ''}`}
                small={small}
                {...props}
              >
                {save}
              </Button>
            )),
          )}
        </Example>
      ))}
      <Example name="Block, with icons">
        <PrimaryButton block icon={<PlusIcon />}>
          {sample('Request time off', 'Solicitar tiempo libre')}
        </PrimaryButton>
        <SecondaryButton icon={<ChevronRightIcon />} iconRight>
          {sample('Check nearby stores', 'Buscar en tiendas cercanas')}
        </SecondaryButton>
      </Example>
      <Example name="IconButton, TransparentIconButton" row>
        {STATES.map(([state, props]) => (
          <IconButton
            key={state}
            accessibilityLabel={sample('Close', 'Cerrar')}
            icon={<CloseIcon size={24} />}
            {...props}
          />
        ))}
        {STATES.map(([state, props]) => (
          <TransparentIconButton
            key={state}
            accessibilityLabel={sample('Edit', 'Editar')}
            icon={<PencilIcon size={24} />}
            {...props}
          />
        ))}
      </Example>
      <Example name="BannerButton">
        <BannerButton {...banner} />
        <BannerButton {...banner} disabled />
      </Example>
      {[false, true].map(white => (
        <Example
          key={String(white)}
          name={white ? 'LinkButton, white' : 'LinkButton'}
          row
          on={white ? ColorScale.gray[160] : undefined}
        >
          <LinkButton white={white}>{save}</LinkButton>
          <LinkButton white={white} disabled>
            {save}
          </LinkButton>
          <LinkButton white={white} small>
            {save}
          </LinkButton>
          <LinkButton white={white} small disabled>
            {save}
          </LinkButton>
        </Example>
      ))}
      <Example name="FloatingButton" row>
        <FloatingButton accessibilityLabel={sample('Talk', 'Hablar')}>
          <MicrophoneIcon size={24} color={ColorScale.white} />
        </FloatingButton>
        <FloatingButton>+</FloatingButton>
        <FloatingButton>{save}</FloatingButton>
        <FloatingButton disabled>{save}</FloatingButton>
      </Example>
    </Section>
  );
}
