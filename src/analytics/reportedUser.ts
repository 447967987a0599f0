import {
  type GlobalState,
  getIsPreHire,
  getOriginalSite,
  getOriginalUser,
  getOriginalUserCountryCode,
  getOriginalUserDomain,
  getOriginalUserId,
} from '@velmora/global-store';

/** Who logs and telemetry speak of: the person who signed in. Nobody until their site is known. */
export function getReportedUser(state: GlobalState) {
  const user = getOriginalUser(state);
  const site = getOriginalSite(state);
  if (!user || !getOriginalUserId(state) || !(site || getIsPreHire(state))) return undefined;
  return {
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
