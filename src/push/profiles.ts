/*
 * Builds the profile a person is registered with for push: candidates by email, associates by user
 * id and site. The result is undefined when one of these is missing.
 */
import {
  DC_DOMAIN,
  defaultCountryCode,
  type GlobalState,
  getIsPreHire,
  getUser,
  getUserDomain,
  getUserEmailId,
  getUserSite,
  hasValidValue,
} from '@velmora/global-store';
import { Domain, type PelkoProfile } from '@velmora/push-sdk';

/**
 * A domain not listed here, or none at all, becomes `STOREORCLUB`.
 */
const DOMAINS: Readonly<Record<string, PelkoProfile['domain'] | undefined>> = {
  homeoffice: Domain.HOMEOFFICE,
  dc: Domain.DC,
  [DC_DOMAIN]: Domain.DC,
};

export function getPreHireProfile(state: GlobalState): PelkoProfile | undefined {
  const userId = getUserEmailId(state);
  return userId ? { domain: Domain.CANDIDATE, userId, countryCode: defaultCountryCode() } : undefined;
}

export function getAssociateProfile(state: GlobalState): PelkoProfile | undefined {
  const user = getUser(state);
  const siteId = getUserSite(state);
  if (!user?.userId || !hasValidValue(siteId)) return undefined;
  // The user id loses its site suffix: 'ana.s00100' becomes 'ana', while 'tom' stays as it is.
  return {
    siteId,
    domain: DOMAINS[getUserDomain(state) ?? ''] ?? Domain.STOREORCLUB,
    userId: user.userId.replace(/\.s\d+/, ''),
    countryCode: defaultCountryCode(user.countryCode),
  };
}

/** While impersonating, that of the associate being viewed. */
export const getProfileForUser = (state: GlobalState) =>
  getIsPreHire(state) ? getPreHireProfile(state) : getAssociateProfile(state);
