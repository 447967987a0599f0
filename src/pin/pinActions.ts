/*
 * Defines the actions the PIN sagas wait for; just the prompt request carries data.
 */
import { defineActions, noFields } from '@velmora/global-store';

export const { types: PinAccessTypes, creators: PinAccessActionCreators } = defineActions('core/', {
  createPin: noFields,
  passcodeMatch: noFields,
  passcodeCreated: noFields,
  promptForPasscode: (reason: string) => ({ reason }),
});
