/*
 * Drives the whole PIN pad through its accessible buttons and checks what the caller hears. One
 * group creates or changes a PIN in two steps, the other unlocks with a stored PIN or the sensor.
 * The state of the pad is read from the label of the dots, which gives the number of digits
 * entered.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fakeDevice } from '@velmora/platform/testing';
import { LockScreen } from './LockScreen';
import type { LockScreenProps } from './types';

/**
 * Given props come last and so replace the recording callbacks, whose mocks then hear nothing.
 * setErrorState only records, so `error` stays unset and the titles remain visible even after a
 * refused PIN.
 */
function openPad(props: Partial<LockScreenProps>) {
  const heard = {
    setErrorState: jest.fn(),
    handlePinCreateError: jest.fn(),
    onPasscodeCreate: jest.fn(),
    onPasscodeMatch: jest.fn(),
    onRetry: jest.fn(),
    onBackArrowClick: jest.fn(),
  };
  render(
    <LockScreen
      flow="ENTRY"
      passcodeLength={4}
      totalAttemps={3}
      title="Create PIN"
      confirmTitle="Confirm PIN"
      nextButtonText="Next"
      confirmButtonText="Confirm"
      biometric="FaceID"
      showBackArrow
      onBiometric={() => {}}
      {...heard}
      {...props}
    />,
  );
  return heard;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Each press renders the pad again before the next one, which matters because a key appends to the
 * digits of the latest render.
 */
const type = (digits: string) => [...digits].forEach(press);
/**
 * The async act waits for the sensor's answer and for the state it sets, so the dots can be
 * checked right after.
 */
const askSensor = () => act(async () => press('Unlock with your face'));
const expectDots = (count: number) =>
  expect(screen.getByLabelText(`${count} of 4 digits entered`)).toBeVisible();

// The 400 ms wiggle after a refused PIN does not advance by itself under fake timers.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('creating a PIN', () => {
  test.each([
    ['7777', { repeatingPin: true, sequentialPin: false }],
    ['1234', { repeatingPin: false, sequentialPin: true }],
    ['3210', { repeatingPin: false, sequentialPin: true }],
  ])('%s is refused and cleared', (pin, reason) => {
    const heard = openPad({ flow: 'CREATE' });
    type(pin);

    expect(heard.handlePinCreateError).toHaveBeenCalledWith(reason);
    // Every digit first clears the flag, so the last call shows that the refusal came after the
    // clearing.
    expect(heard.setErrorState).toHaveBeenLastCalledWith(true);
    expect(screen.queryByText('Next')).toBeNull();
    expectDots(0);
  });

  test.each(['CREATE', 'CHANGE'] as const)(
    '%s hands the PIN over only once it was typed twice alike',
    flow => {
      const heard = openPad({ flow });
      type('0580');
      press('Next');
      expect(screen.getByText('Confirm PIN')).toBeVisible();

      type('0581');
      expect(heard.handlePinCreateError).toHaveBeenCalledWith({ unMatchedPin: true });
      expect(screen.queryByText('Confirm')).toBeNull();

      type('0580');
      expect(heard.onPasscodeCreate).not.toHaveBeenCalled();
      press('Confirm');
      expect(heard.onPasscodeCreate.mock.calls).toEqual([['0580']]);
      // The first entry and the matching confirmation are logged, while the refused 0581 is not.
      // The record must be empty when each case starts.
      expect(fakeDevice.telemetry.map(event => event.name)).toEqual(
        Array(2).fill('pin_creation_pin_entered'),
      );
    },
  );

  test('going back shows the first PIN again, which can be corrected', () => {
    const heard = openPad({ flow: 'CREATE' });
    type('2580');
    press('Next');
    type('2');
    press('Back');
    expect(screen.getByText('Create PIN')).toBeVisible();
    expect(heard.onBackArrowClick).not.toHaveBeenCalled();
    expectDots(4);

    // Delete leaves 258, the 1 completes 2581, and the 9 is cut off because all four slots are
    // full.
    press('Delete');
    expect(screen.queryByText('Next')).toBeNull();
    type('19');
    press('Next');
    type('2581');
    press('Confirm');
    expect(heard.onPasscodeCreate).toHaveBeenCalledWith('2581');
  });

  test('the back arrow of the first step leaves the pad', () => {
    const heard = openPad({ flow: 'CHANGE' });
    press('Back');
    expect(heard.onBackArrowClick).toHaveBeenCalledTimes(1);
  });
});

describe('unlocking', () => {
  // With 3 attempts the first miss reports 3 - 1 = 2. The rule against repeated digits applies to
  // new PINs only, so 1111 still unlocks.
  test('wrong PINs count down, and the right one unlocks though it could not be created today', () => {
    const heard = openPad({ storedPin: '1111' });
    for (const wrong of ['1234', '0000', '1112', '9876']) type(wrong);
    expect(heard.onRetry.mock.calls).toEqual([[2], [1], [0], [-1]]);
    expect(heard.onPasscodeMatch).not.toHaveBeenCalled();

    type('1111');
    expect(heard.onPasscodeMatch.mock.calls).toEqual([[true]]);
  });

  test.each([undefined, null, ''])('nothing matches a stored PIN of %p', storedPin => {
    const heard = openPad({ storedPin });
    type('0000');
    expect(heard.onPasscodeMatch).not.toHaveBeenCalled();
  });

  // Had such an answer filled in the stored PIN, the 7 would be cut off 25807, and the remaining
  // 2580 would be checked and match.
  test.each<[string, () => unknown]>([
    ['a dispatched action', () => ({ type: 'core/biometric/PROMPT' })],
    ['a cancelled prompt', async () => ({ success: false })],
    ['a no', async () => false],
    ['a failure', () => Promise.reject(new Error('sensor busy'))],
  ])('after %s from the sensor the next digit does not unlock', async (_, onBiometric) => {
    const heard = openPad({ storedPin: '2580', onBiometric });
    await askSensor();
    type('7');

    expect(heard.onPasscodeMatch).not.toHaveBeenCalled();
    expectDots(1);
  });

  // The sensor fills the digits directly, without the check that follows a typed digit, so the
  // match callback stays silent.
  test('a yes from the sensor fills the dots and leaves the unlocking to the caller', async () => {
    const heard = openPad({ storedPin: '2580', onBiometric: async () => true });
    await askSensor();

    expectDots(4);
    expect(heard.onPasscodeMatch).not.toHaveBeenCalled();
  });
});
