/** One slot for each digit of the PIN, filled from the left. */
export type Passcode = readonly (number | undefined)[];

export const toPasscode = (pin: string, length: number): Passcode =>
  Array.from({ length }, (_, slot) => (slot < pin.length ? Number(pin[slot]) : undefined));

export const stringifyPin = (passcode: Passcode) => passcode.join('');

const goesInStepsOf = (step: number, passcode: Passcode) =>
  passcode.slice(1).every((digit, before) => Number(digit) - Number(passcode[before]) === step);

/** Such as 1234 or 4321. */
export const isPinSequential = (passcode: Passcode) =>
  goesInStepsOf(1, passcode) || goesInStepsOf(-1, passcode);

/** Such as 7777. */
export const isRepeatingPin = (passcode: Passcode) => goesInStepsOf(0, passcode);
