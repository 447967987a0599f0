import { type GlobalState, getOriginalUser, isPreHire, type SSOUser } from '@velmora/global-store';

export const idOfPerson = (user?: SSOUser | null) =>
  isPreHire(user?.userType) ? user?.emailId : user?.userId;

/** The id of whoever gave their password, whomever they are viewing. */
export const getSignedInPerson = (state: GlobalState) => idOfPerson(getOriginalUser(state));
