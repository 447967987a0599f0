/*
 * Builds the records of the modal messages. They hold text keys, not texts, and each key is made
 * from the message's name. Three small builders cover a plain notice, one with an undetermined
 * outcome and one that offers a punch.
 */
import { PunchType } from '../shared/punchCodes';
import { ClockAppActions, type ModalMessageRecord } from './clockApp';

/**
 * Every message is laid over this one, so a text that a message doesn't name stays empty. Set as
 * the message, it also clears the one before.
 */
const defaultModalMessage: ModalMessageRecord = {
  headerText: '',
  bodyText1: '',
  bodyText2: '',
  buttonText: '',
  clockAction: '',
  minutes: 0,
  isIndeterminateStatus: false,
};

/**
 * The header and first body text are always included. `notice('mealConstraint', 'bodyText2')` adds
 * "modalMessages.mealConstraint.bodyText2" to them and leaves `buttonText` empty.
 */
function notice(
  name: string,
  ...furtherTexts: ('bodyText2' | 'buttonText' | 'buttonText2')[]
): ModalMessageRecord {
  const texts = ['headerText', 'bodyText1', ...furtherTexts].map(text => [
    text,
    `modalMessages.${name}.${text}`,
  ]);
  return { ...defaultModalMessage, ...Object.fromEntries(texts) };
}

const undetermined = (name: string): ModalMessageRecord => ({ ...notice(name), isIndeterminateStatus: true });

/**
 * `buttonFunction` is made while this module loads, so `ClockAppActions` must be ready by then. It
 * puts the default message back.
 */
const offeringPunch = (name: string, clockAction: PunchType): ModalMessageRecord => ({
  ...notice(name, 'buttonText'),
  clockAction,
  buttonFunction: ClockAppActions.setModalMessage(defaultModalMessage),
});

/**
 * Each key is repeated as the name from which the text keys are built, so rename both together,
 * along with the texts.
 */
export const modalMessages = {
  defaultModalMessage,
  missingMealStart: offeringPunch('missingMealStart', PunchType.MealStart),
  torRequestOverride: notice('torRequestOverride', 'bodyText2', 'buttonText', 'buttonText2'),
  missingMealEnd: offeringPunch('missingMealEnd', PunchType.MealEnd),
  systemError: undetermined('systemError'),
  punchSendFailure: undetermined('punchSendFailure'),
  signedOutElsewhere: notice('signedOutElsewhere'),
  genericError: notice('genericError'),
  missingQinClocking: undetermined('missingQinClocking'),
  missingStoreNumberClocking: undetermined('missingStoreNumberClocking'),
  missingPunchTypeClocking: notice('missingPunchTypeClocking'),
  missingPunchTimeClocking: notice('missingPunchTimeClocking'),
  missingBusinessUnitClocking: undetermined('missingBusinessUnitClocking'),
  proximityError: notice('proximityError'),
  locationServicesError: undetermined('locationServicesError'),
  locationUserDeclineError: notice('locationUserDeclineError'),
  locationMockedError: notice('locationMockedError'),
  timeZoneError: undetermined('timeZoneError'),
  sameMinuteError: notice('sameMinuteError'),
  futurePunchError: notice('futurePunchError'),
  previousPunchError: notice('previousPunchError'),
  missingPunches: notice('missingPunches'),
  clockServiceUnavailable: undetermined('clockServiceUnavailable'),
  minorNoSchedule: notice('minorNoSchedule'),
  minorFiveMinutes: notice('minorFiveMinutes'),
  scheduleCheck: offeringPunch('scheduleCheck', PunchType.ClockIn),
  clockOutLockOut: notice('clockOutLockOut', 'bodyText2'),
  mealConstraint: notice('mealConstraint', 'bodyText2'),
  noKorvaniTime: undetermined('noKorvaniTime'),
  salariedAssociateRestriction: notice('salariedAssociateRestriction'),
};
