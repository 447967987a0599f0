/*
 * Renders two sections of form controls, one for typed or picked values and one for choices. Each
 * section keeps its values in local state and passes them down as props; the callbacks of the
 * controls write them back, and the next render shows the result. Controls with an error or a
 * disabled state are mostly given fixed props, so they stay as they are. Within the choices,
 * several controls read the same state on purpose, so using one moves the others too.
 */
import {
  CheckboxItem,
  CloseCircleFillIcon,
  Dropdown,
  RadioItem,
  RadioItemGroup,
  SearchIcon,
  Segmented,
  TextField,
  Toggle,
  ToggleItem,
} from '@velmora/xnr-shared-components';
import { DatePickerField } from '@velmora/xnr-shared-components/DatePickerField';
import { useState } from 'react';
import { Example, Section } from '../Section';
import { useSample } from '../samples';

/**
 * Months count from zero in the Date constructor, so 2 is March. Both bounds are local midnights,
 * and they are spread into the date field as a pair.
 */
const MARCH = { minimumDate: new Date(2024, 2, 1), maximumDate: new Date(2024, 2, 31) };

export function Fields() {
  const sample = useSample();
  // Starts with text so that the clearing icon is there at once. Pressing the icon sets an empty
  // string, which makes trailingIcon false and takes the icon away until something is typed.
  const [search, setSearch] = useState('milk');
  const [reason, setReason] = useState<string>();
  // The first day has to lie between the bounds of MARCH, as 5 March does.
  const [day, setDay] = useState(new Date(2024, 2, 5));
  const store = sample('Store number', 'Número de tienda');
  const missing = sample('This is needed to go on.', 'Este dato es necesario para continuar.');
  // Shared by the three dropdowns, which add their own state after the spread. A choice is held as
  // the text itself and not as an index, which is why the disabled one is given values[0].
  const reasons = {
    label: sample('Reason', 'Motivo'),
    placeholder: sample('Choose one', 'Elige uno'),
    values: [
      sample('Forgot to punch', 'Olvidé marcar'),
      sample('Clock was down', 'El reloj no funcionaba'),
      sample('Other', 'Otro'),
    ],
  };
  return (
    <Section title="Fields">
      <Example name="TextField: empty, with icons, error, disabled">
        <TextField
          label={store}
          placeholder="1234"
          helperText={sample('Up to five digits', 'Hasta cinco dígitos')}
        />
        <TextField
          label={sample('Search', 'Buscar')}
          value={search}
          onTextChange={setSearch}
          leadingIcon={<SearchIcon size={24} />}
          trailingIcon={search !== '' && <CloseCircleFillIcon size={24} />}
          onTrailingIconPress={() => setSearch('')}
        />
        <TextField label={store} state="error" stateIcon errorMessage={missing} />
        <TextField label={store} defaultValue="100" disabled />
      </Example>
      <Example name="Dropdown: open to choice, error, disabled">
        <Dropdown {...reasons} testID="reason" value={reason} onSelect={setReason} />
        <Dropdown {...reasons} state="error" stateIcon errorMessage={missing} />
        <Dropdown {...reasons} value={reasons.values[0]} disabled />
      </Example>
      <Example name="DatePickerField, within March 2024">
        <DatePickerField {...MARCH} testID="day" label={sample('Day', 'Día')} value={day} onSelect={setDay} />
      </Example>
    </Section>
  );
}

export function Choices() {
  const sample = useSample();
  // One boolean stands behind every control here that is not disabled, so pressing a checkbox also
  // changes the toggles.
  const [on, setOn] = useState(true);
  // Serves as an id for the radio group and as an index for the segments. That works only while
  // the ids in weeks equal their positions: 0, 1, 2.
  const [week, setWeek] = useState(0);
  const remind = sample('Remind me before my shift', 'Recordarme antes de que empiece mi turno');
  // Ids 0, 1 and 2 become the labels 47, 48 and 49.
  const weeks = [0, 1, 2].map(id => ({ id, label: `${sample('Week', 'Semana')} ${id + 47}` }));
  // The keys only serve as React keys. The first two rows are always opposites, and the disabled
  // two hold fixed values.
  const states = Object.entries({
    on: { value: on },
    off: { value: !on },
    disabledOn: { value: true, disabled: true },
    disabledOff: { value: false, disabled: true },
  });
  // Ignores whatever value a row reports. The "off" row shows the reverse of the state, so storing
  // its new value directly would set the state the wrong way round.
  const flip = () => setOn(!on);
  return (
    <Section title="Choices">
      <Example name="CheckboxItem">
        {states.map(([key, state]) => (
          <CheckboxItem key={key} {...state} label={remind} onChange={flip} />
        ))}
      </Example>
      <Example name="RadioItemGroup; RadioItem, disabled">
        <RadioItemGroup items={weeks} selectedId={week} onSelect={setWeek} />
        <RadioItem label={remind} value disabled />
      </Example>
      <Example name="ToggleItem">
        {states.map(([key, state]) => (
          <ToggleItem key={key} {...state} onValueChange={flip}>
            {remind}
          </ToggleItem>
        ))}
      </Example>
      <Example name="Toggle" row>
        <Toggle accessibilityLabel={remind} value={on} onValueChange={setOn} />
      </Example>
      <Example name="Segmented; small">
        {[false, true].map(small => (
          <Segmented
            key={String(small)}
            small={small}
            segments={weeks.map(({ id, label }) => <Segmented.Segment key={id}>{label}</Segmented.Segment>)}
            selectedIndex={week}
            onChange={setWeek}
          />
        ))}
      </Example>
    </Section>
  );
}
