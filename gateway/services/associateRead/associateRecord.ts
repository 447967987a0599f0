/*
 * Builds the directory's record of one person as a plain object, from which a query picks its
 * fields. Name, division and punch are worked out once and shared by several fields. People
 * without a store get undefined for the store's fields, which the query answers as null.
 */
import { birthDate, findStore, type Person } from '../../company';
import { type Arguments, BadQuery } from '../../desk';

/** What the time service knows of a person's last punch; nothing for someone who does not clock. */
export type LastPunchOf = (person: Person) => object | null | undefined;

export function associateRecord(person: Person, now: number, lastPunchOf: LastPunchOf) {
  const { firstName, lastName, store } = person;
  const name = `${firstName} ${lastName}`;
  // `Number` drops leading zeros, so a code "07" would become 7.
  const division = store && Number(store.division.code);
  const punch = lastPunchOf(person);
  return {
    qin: person.qin,
    userId: person.login,
    fullyQualifiedUserID: `${person.login}@korvani.example`,
    workEmail: person.email,
    firstName,
    lastName,
    fullName: name,
    displayName: name,
    preferredFullName: name,
    preferredFirstName: firstName,
    preferredLastName: lastName,
    preferredMiddleName: null,
    preferredNameTitle: null,
    preferredNameSocialSuffix: null,
    birthDate: { raw: birthDate(person, now) },
    hireDate: person.hireDate.replaceAll('-', ''),
    employmentStatus: 'A',
    associateTypeCode: person.fullTimePartTime,
    payType: person.payType,
    jobCategoryCode: person.jobCode,
    jobCategoryCodeDesc: person.title,
    centralizedJobCode: person.jobCode,
    department: person.department,
    secondaryJobs: [],
    previousStoreJobs: [],
    facilityNumber: store && Number(store.number),
    facilityRegionNumber: store && Number(store.region),
    facilityCountryCode: store?.country,
    facilityStateProvCode: store?.address.state,
    facilityDivNumber: division,
    mdseDivNumber: division,
    geographicCategoryCode: person.domain === 'store' ? 'FL' : null,
    punch: punch && { clockStatusDesc: null, ...punch, siteNbr: store?.number },
    storePunch({ storeId, countryCode }: Arguments) {
      // Without this check, an unknown store and an omitted country would both be undefined and
      // match in the comparison below.
      if (typeof storeId !== 'string' || typeof countryCode !== 'string') {
        throw new BadQuery('Field "storePunch" needs the texts "storeId" and "countryCode"');
      }
      // The store only has to exist in the named country. The punch is returned as received,
      // without the `siteNbr` that the `punch` field adds.
      return findStore(storeId)?.country === countryCode ? punch : null;
    },
  };
}
