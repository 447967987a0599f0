import {
  type GlobalState,
  getEncryptionKey,
  getIsPreHire,
  getOriginalSite,
  getOriginalUser,
  getOriginalUserCountryCode,
  getOriginalUserDomain,
  getOriginalUserId,
} from '@velmora/global-store';
import { encryptUserId } from '@velmora/logger/pseudonyms';

/** Who logs and telemetry speak of: the person who signed in, under a pseudonym. Nobody until their site is known. */
export function getReportedUser(state: GlobalState) {
  const user = getOriginalUser(state);
  const id = getOriginalUserId(state);
  const site = getOriginalSite(state);
  if (!user || !id || !(site || getIsPreHire(state))) return undefined;
  return {
    pseudonym: encryptUserId(id, getEncryptionKey(state)),
    site: String(site ?? ''),
    country: getOriginalUserCountryCode(state),
    domain: getOriginalUserDomain(state),
    division: user.division,
    regionNumber: String(user.regionNumber ?? ''),
    employeeType: user.employeeType,
    jobCode: user.jobCode ?? '',
    title: user.title ?? '',
  };
}
