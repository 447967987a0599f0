/*
 * Shows everything that lies over the page: sheets, modals, a popup menu and a draggable sheet. A
 * single state value names the layer that is open, and each layer compares it with its own name to
 * decide whether it is visible. Buttons and menu items set that value; dismissing, cancelling,
 * saving or picking clears it. The picked time and the number of saves appear in the first
 * example, so the effect of a layer can be seen after it has closed.
 */
import {
  Body,
  BottomModal,
  BottomSheet,
  CenterModal,
  ColorScale,
  MoreIcon,
  PrimaryButton,
  SecondaryButton,
  SolidCard,
  Subheader2,
  TextField,
  Title,
} from '@velmora/xnr-shared-components';
import { DatePickerField } from '@velmora/xnr-shared-components/DatePickerField';
import { DragSheet } from '@velmora/xnr-shared-components/DragSheet';
import { PopupMenu } from '@velmora/xnr-shared-components/menu';
import { DateTimePickerModal } from '@velmora/xnr-shared-components/pickers';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Example, Section } from '../Section';
import { useSample } from '../samples';

/**
 * Each name is a button label, a React key and a member of the type of the open state. A name
 * added here also needs a layer below that compares with it, or its button opens nothing.
 */
const LAYERS = ['BottomSheet', 'BottomModal', 'CenterModal', 'DateTimePickerModal'] as const;

export function Layers() {
  const sample = useSample();
  // Holds one name or undefined, so two of these layers can never be open together; choosing
  // another replaces the first.
  const [open, setOpen] = useState<(typeof LAYERS)[number]>();
  // Shared by the date field in the bottom sheet and by the time picker, so either one changes the
  // text on the page. That text is the first five characters of the time string, here "07:30".
  const [time, setTime] = useState(new Date(2024, 2, 5, 7, 30));
  // Controlled from here: the sheet reports a change and gets it back as a prop. It starts
  // collapsed.
  const [expanded, setExpanded] = useState(false);
  const [savedCount, setSavedCount] = useState(0);
  const close = () => setOpen(undefined);
  const title = sample('Update the count', 'Actualizar el conteo');
  // Used by the button in three layers. The update works from the previous count, so two presses
  // before the next render still add two.
  const save = () => {
    close();
    setSavedCount(count => count + 1);
  };
  // One element placed in three layers, which is fine because an element only describes what to
  // render.
  const done = (
    <PrimaryButton block onPress={save}>
      {sample('Save', 'Guardar')}
    </PrimaryButton>
  );

  return (
    <Section title="Layers">
      <Example name="Press to open" row>
        {LAYERS.map(layer => (
          <SecondaryButton key={layer} small onPress={() => setOpen(layer)}>
            {layer}
          </SecondaryButton>
        ))}
        <PopupMenu
          accessibilityLabel="PopupMenu"
          hitSlop={8}
          items={[
            {
              text: sample('Adjust the time', 'Ajustar la hora'),
              // Menu items open the same layers as the buttons, through the same state.
              onSelect: () => setOpen('DateTimePickerModal'),
            },
            { text: title, onSelect: () => setOpen('BottomSheet') },
            { text: sample('Delete', 'Eliminar'), onSelect: close, disabled: true },
          ]}
        >
          <MoreIcon size={24} />
        </PopupMenu>
        <Body testID="pickedTime">{time.toTimeString().slice(0, 5)}</Body>
        <Body testID="savedCount">{savedCount}</Body>
      </Example>
      <Example name="DragSheet">
        <View style={styles.stage}>
          <DragSheet
            minHeight={80}
            maxHeight={180}
            expanded={expanded}
            onExpandedChange={setExpanded}
            header={
              <Subheader2 style={styles.inset}>{sample('Nearby stores', 'Tiendas cercanas')}</Subheader2>
            }
          >
            <Body style={styles.inset}>{'\n#100, 1.2 mi\n#212, 3.4 mi\n#587, 8.0 mi'}</Body>
          </DragSheet>
        </View>
      </Example>

      <BottomSheet visible={open === 'BottomSheet'} title={title} resizable onDismiss={close}>
        <TextField label={sample('On hand', 'En existencia')} defaultValue="12" keyboardType="number-pad" />
        <DatePickerField label={sample('Counted on', 'Contado el')} value={time} onSelect={setTime} />
        {done}
      </BottomSheet>
      <BottomModal
        isVisible={open === 'BottomModal'}
        accessibilityLabel={title}
        onBackdropPress={close}
        onBackButtonPress={close}
      >
        <SolidCard style={styles.floating}>{done}</SolidCard>
      </BottomModal>
      <CenterModal
        visible={open === 'CenterModal'}
        accessibilityLabel={title}
        onBackdropPress={close}
        onRequestClose={close}
        style={styles.dialog}
      >
        <Title role="heading">{title}</Title>
        {done}
      </CenterModal>
      <DateTimePickerModal
        visible={open === 'DateTimePickerModal'}
        mode="time"
        value={time}
        onCancel={close}
        onSelect={picked => {
          // The picker stays visible until the state says otherwise, so picking has to close it
          // just as cancelling does. Cancelling leaves the time alone.
          close();
          setTime(picked);
        }}
      />
    </Section>
  );
}

/**
 * The stage is 200 high and the sheet at most 180, so 20 stay free above it when expanded.
 * Whatever reaches beyond the stage is cut off.
 */
const styles = StyleSheet.create({
  stage: { height: 200, overflow: 'hidden', backgroundColor: ColorScale.gray[10] },
  inset: { paddingHorizontal: 16 },
  floating: { margin: 16 },
  dialog: { gap: 16 },
});
