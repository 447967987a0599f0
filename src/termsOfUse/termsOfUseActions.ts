/*
 * Defines the action that reports the terms of use as accepted.
 */
import { defineActions, noFields } from '@velmora/global-store';

export const { types: TermsOfUseTypes, creators: TermsOfUseCreators } = defineActions('core/', {
  termsOfUseAccepted: noFields,
});
