import { NOT_FOUND, type SSOUser } from '@velmora/global-store';
import { textOf } from '@velmora/platform/http';
import type { Attribute, DirectoryAssociate } from './associateLookup';

/** The directory's attribute for each field of a user record. */
export const userAttrMap: Readonly<Record<string, Attribute | 'birthDate'>> = {
  qin: 'qin',
  userId: 'userId',
  regionNumber: 'facilityRegionNumber',
  employeeType: 'payType',
  jobCode: 'jobCategoryCode',
  countryCode: 'facilityCountryCode',
  displayName: 'displayName',
  hireDate: 'hireDate',
  emailId: 'workEmail',
  email: 'workEmail',
  division: 'mdseDivNumber',
  state: 'facilityStateProvCode',
  title: 'jobCategoryCodeDesc',
  fullName: 'fullName',
  geographicCategoryCode: 'geographicCategoryCode',
  mdseDivNumber: 'mdseDivNumber',
  dateOfBirth: 'birthDate',
  preferredFirstName: 'preferredFirstName',
  preferredLastName: 'preferredLastName',
  preferredMiddleName: 'preferredMiddleName',
  preferredNameTitle: 'preferredNameTitle',
  preferredNameSocialSuffix: 'preferredNameSocialSuffix',
  preferredFullName: 'preferredFullName',
};

/** Fields that are never copied: they keep their value, or take it by a rule of their own. */
export const filteredAttributeList: readonly string[] = ['memberOf', 'division', 'title'];

/** An empty attribute counts as a missing one. */
const filledText = (value: unknown) => textOf(value) || undefined;

function copiedAttributes(signedIn: SSOUser, associate: DirectoryAssociate): SSOUser {
  const copies = Object.entries(signedIn).map(([field, own]) => {
    const attribute = filteredAttributeList.includes(field) ? undefined : userAttrMap[field];
    // An associate without a preferred name must not be shown under the support user's.
    const fallback = field.startsWith('preferred') ? NOT_FOUND : own;
    return [field, attribute ? (filledText(associate[attribute]) ?? fallback) : own];
  });
  return Object.fromEntries(copies);
}

/** The signed-in user's record, overwritten with all that the directory knows of the associate. */
export function transformImpersonateeData(signedIn: SSOUser, associate: DirectoryAssociate): SSOUser {
  const { punch } = associate;
  return {
    ...copiedAttributes(signedIn, associate),
    clockStatus: 'NOT_REQUIRED',
    ...(punch && {
      clockStatus: filledText(punch.clockStatus),
      siteId: filledText(punch.siteNbr) ?? signedIn.siteId,
      lastPunchTime: filledText(punch.lastPunchTime) ?? '',
      lastPunchType: filledText(punch.lastPunchType) ?? '',
    }),
    division: filledText(associate.mdseDivNumber ?? associate.facilityDivNumber) ?? NOT_FOUND,
    title: filledText(associate.jobCategoryCodeDesc ?? associate.centralizedJobCode) ?? NOT_FOUND,
    dateOfBirth: associate.birthDate?.raw,
    fullyQualifiedUserID: filledText(associate.fullyQualifiedUserID) ?? filledText(associate.userId),
  };
}
