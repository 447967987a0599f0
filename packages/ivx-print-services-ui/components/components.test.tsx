/*
 * Checks the components through what a person can see and press. The first table renders one
 * component per row, uses it, and compares what its handler was told, in order. The second checks
 * which prompt a label type gets. The last group follows the bottom sheet through closing, going
 * back and opening a panel again, with fake timers standing in for the waiting.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  BackroomLabelRadioSelection,
  BclCasePackSelector,
  BottomSheet,
  CheckboxList,
  GenericInput,
  MacAddress,
  OrderQty,
  PrintComponent,
  PrintLabelType,
  QuantityInput,
  ReprintLabel,
  SelectModularLocations,
} from '@velmora/ivx-print-services-ui/components';
import { type ReactElement, useState } from 'react';
import { Text } from 'react-native';

/**
 * Finds by role and accessible name, and fails when there is no match or more than one. A press on
 * a disabled button reaches no handler, which many rows rely on.
 */
const press = (name: string | RegExp, role = 'button') => fireEvent.press(screen.getByRole(role, { name }));
const tick = (name: string) => press(name, 'checkbox');
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * Moves the fake clock on by a second, inside act so that state set by timers is rendered before
 * the next step.
 */
const wait = () => act(() => jest.advanceTimersByTime(1000));

function done(label: string) {
  wait();
  fireEvent(screen.getByLabelText(label), 'submitEditing', { nativeEvent: {} });
}

// Must come before each render, as the clock can only be moved by hand while the timers are fake.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

type Reporter = (...values: unknown[]) => void;

// Each holds its own state: their owners give what they start with, and hear of the outcome.
test.each<[string, (report: Reporter) => ReactElement, () => void, unknown[]]>([
  [
    'a quantity by its buttons',
    report => <QuantityInput onCountChanged={report} />,
    () => {
      // At 0 this button is disabled, so four presses give three reports.
      press('-');
      press('+');
      press('+');
      press('-');
    },
    [1, 2, 1],
  ],
  [
    'a quantity at its limit',
    report => <QuantityInput qty={9999} onCountChanged={report} />,
    () => press('+'),
    [],
  ],
  [
    'a typed quantity, with "done"',
    report => <QuantityInput onCountChanged={report} />,
    () => {
      // Typing alone tells onCountChanged nothing; the 12 arrives with "done", after "12x" was
      // refused.
      type('Quantity', '12');
      type('Quantity', '12x');
      done('Quantity');
    },
    [12],
  ],
  [
    'the quantity on the screen',
    report => <OrderQty qty={2} onValueChanged={report} />,
    () => {
      press('Continue');
      press('+');
      press('Continue');
      // No "done" follows here: the button must send the typed 7 all the same.
      type('Quantity', '7');
      press('Continue');
    },
    [2, 3, 7],
  ],
  [
    'no quantity of 0',
    report => <OrderQty macAddressAvailable onValueChanged={report} />,
    () => press('Print'),
    [],
  ],
  [
    'the ticked locations',
    report => (
      <SelectModularLocations
        isLoading={false}
        modularLocationsList={['A1', 'B2', 3]}
        buttonClickHandler={report}
      />
    ),
    () => {
      // Nothing is ticked yet, so this press must report nothing.
      press('Continue');
      // Ticked in reverse, to show that the result keeps the order of the list.
      tick('3');
      tick('A1');
      press('Continue');
    },
    [['A1', 3]],
  ],
  [
    'a list’s ticks from the first moment on',
    report => <CheckboxList optionArray={['A1', 'B2']} selectedItems={['B2']} getSelectedlist={report} />,
    () => {
      // The first report, with B2 alone, was made at mounting. This one adds A1, and the next
      // takes B2 away.
      tick('All locations');
      tick('B2');
      expect(screen.getByRole('checkbox', { name: 'All locations' })).not.toBeChecked();
    },
    [['B2'], ['A1', 'B2'], ['A1']],
  ],
  [
    'the label to print again',
    report => <ReprintLabel labelId="555" buttonClickHandler={report} />,
    () => {
      expect(screen.getByText('Last printed label ID')).toBeVisible();
      press('Continue');
      // An emptied field disables the button, so the press that follows adds no report.
      type('label ID', '');
      press('Continue');
      type('label ID', '556');
      expect(screen.queryByText('Last printed label ID')).toBeNull();
      press('Continue');
    },
    ['555', '556'],
  ],
  [
    'a typed case pack',
    report => <BclCasePackSelector buttonClickHandler={report} />,
    () => {
      // Only the last of the three texts may report, and it does so as the number 12.
      for (const text of ['0', 'ab', '12ab']) {
        type('Enter the case pack quantity', text);
        press('Continue');
      }
    },
    [12],
  ],
  [
    'one of several case packs',
    report => <BclCasePackSelector bclCasePackQuantities={[6, 12]} buttonClickHandler={report} />,
    () => {
      // Nothing is picked yet, so this press reports nothing and the single 12 comes from the last
      // one.
      press('Continue');
      // Matches only the start of the name, so it holds whatever text comes after it.
      press(/^Select a case pack quantity/);
      press('12', 'radio');
      press('Continue');
    },
    [12],
  ],
  [
    'a typed printer',
    report => <MacAddress setNewMacAddress={report} />,
    () => {
      press('Enter MAC address');
      type('Enter MAC address', 'ac3fa41b2c3d');
      press('Cancel');
      press('Enter MAC address');
      // The cancelled address was valid. Had it survived, this press would send it and there would
      // be two reports.
      press('Submit');
      // Twelve characters long but with a colon in it, so the validator refuses it.
      type('Enter MAC address', 'ac:3fa41b2c3');
      press('Submit');
      type('Enter MAC address', 'ac3fa41b2c3e');
      press('Submit');
      // The owner in this row never hands the address back, so the view asks for a scan again
      // after submitting.
      expect(screen.getByText('Scan the printer ID located on the printer')).toBeVisible();
    },
    ['ac3fa41b2c3e'],
  ],
  [
    'a text that its validator refuses as an empty one',
    report => <GenericInput onEditingComplete={report} />,
    () => {
      // No validator is given, so any text is refused and reported as an empty one.
      type('Please enter text', 'a');
      type('Please enter text', '');
      expect(screen.queryByText('Invalid input')).toBeNull();
    },
    [''],
  ],
  [
    'whether a case label is new',
    report => <BackroomLabelRadioSelection onSelectBclType={report} />,
    () => {
      // No mode is given, so the default must be the one for a new label.
      expect(screen.getByRole('radio', { name: 'Print new label' })).toBeChecked();
      press('Reprint Label', 'radio');
      expect(screen.getByRole('radio', { name: 'Reprint Label' })).toBeChecked();
    },
    ['REPRINT_LABEL'],
  ],
  [
    'a picked type',
    report => <PrintLabelType dropdownOptions={['React', 'Produce']} onSelectLabelType={report} />,
    () => {
      press(/^Select a type/);
      press('Produce', 'radio');
    },
    ['Produce'],
  ],
])('tells %s', (_, element, use, reports) => {
  const report = jest.fn();
  render(element(report));
  use();
  // Looks at the first argument of each call. Comparing whole lists also catches a report too many
  // or one in the wrong order.
  expect(report.mock.calls.map(([value]) => value)).toEqual(reports);
});

test.each([
  ['1X1 Label', false, 'Select quantity to print.'],
  ['Produce', false, 'Select modular locations to print.'],
  ['Produce', true, 'Additional locations of this item are not available at this time.'],
  ['React', true, undefined],
])('%s prompts for what it needs (locations failed: %s)', (selectedLabelType, isLocationsError, prompt) => {
  render(
    <PrintComponent
      selectLocationPromptVisible
      selectedLabelType={selectedLabelType}
      isLocationsError={isLocationsError}
    />,
  );

  // The pattern fits the ending of each prompt in the table. When none is shown, the query gives
  // null and the chain gives undefined, which is what the last row expects.
  expect(screen.queryByText(/to print\.$|at this time\.$/)?.props.children).toBe(prompt);
  // The form is given no word on whether it may print, so the button keeps its default.
  expect(screen.getByRole('button', { name: 'Print' })).toBeDisabled();
});

describe('the sheet', () => {
  const onDismiss = jest.fn();
  const onChildDismiss = jest.fn();
  const onHandleBackButton = jest.fn();
  const callbacks = { onDismiss, onChildDismiss, onHandleBackButton };
  // The three mocks are shared by the tests of this group, so their calls are cleared to let each
  // test count from zero.
  beforeEach(() => jest.clearAllMocks());

  test('closes by itself and then tells, as it does when it is created hidden', () => {
    render(<BottomSheet title="Print Settings" visible {...callbacks} />);
    wait();
    press('Close');
    // The press only begins the closing; the owner may hear of it only after the time has passed.
    expect(onDismiss).not.toHaveBeenCalled();
    wait();
    expect(onDismiss).toHaveBeenCalledTimes(1);
    expect(screen.queryByText('Print Settings')).toBeNull();

    // Created without "visible", this second sheet must tell onDismiss as well. The count goes
    // from 1 to 2 because the calls of the first sheet are still included.
    render(<BottomSheet {...callbacks} />);
    wait();
    expect(onDismiss).toHaveBeenCalledTimes(2);
  });

  test('a panel goes when its person backs out, and opens again with what it is given then', () => {
    // An empty ID makes childComponent empty, too, so the owner takes the panel away and gives it
    // back by changing the ID.
    function Owner() {
      const [labelId, setLabelId] = useState('1');
      const [, setBackCount] = useState(0);
      // Renders the owner again while it still passes the same panel. The panel must stay gone in
      // spite of that.
      onHandleBackButton.mockImplementation(() => setBackCount(count => count + 1));
      return (
        <BottomSheet visible childComponent={labelId && <ReprintLabel labelId={labelId} />} {...callbacks}>
          <Text onPress={() => setLabelId(labelId ? '' : '2')}>Turn</Text>
        </BottomSheet>
      );
    }
    render(<Owner />);
    // A draft that must not come back when the panel is opened again.
    type('label ID', '17');
    press('Back');
    expect(screen.queryByLabelText('label ID')).toBeNull();
    wait();
    // Going back closes the panel and not the sheet, so onDismiss stays at 0.
    expect([onHandleBackButton, onChildDismiss, onDismiss].map(({ mock }) => mock.calls.length)).toEqual([
      1, 1, 0,
    ]);

    // The first press empties the ID and the second sets it to "2".
    fireEvent.press(screen.getByText('Turn'));
    fireEvent.press(screen.getByText('Turn'));
    // Neither the first ID "1" nor the draft "17" may show up here.
    expect(screen.getByLabelText('label ID')).toHaveDisplayValue('2');
  });
});
