/*
 * Turns a person into the claims of the identity token. Everybody gets the name and contact
 * fields; somebody not yet hired gets only an employee number besides, while others also get their
 * site, job and groups.
 */
import { birthDate, type Person } from '../../company';

/**
 * Sent as text in place of a missing value, so a person without a store still has every site
 * field.
 */
const NOT_FOUND = 'NOT_FOUND';

/** What the identity token tells of a person. */
export function directoryRecord(person: Person, now: number) {
  const { login, firstName, lastName, store } = person;
  const name = `${firstName} ${lastName}`;
  const anybody = {
    emailId: person.email,
    userType: person.userType,
    countryCode: 'US',
    displayName: name,
    fullName: name,
    preferredFullName: name,
    preferredFirstName: firstName,
    preferredLastName: lastName,
  };
  // Returns early, so a pre-hire's record has no `userId`, `memberOf` or site fields at all, not
  // even as `NOT_FOUND`.
  if (person.userType === 'PRE_HIRE') return { ...anybody, employeeID: person.qin };
  return {
    ...anybody,
    userId: login,
    fullyQualifiedUserID: `${login}@korvani.example`,
    qin: person.qin,
    employeeId: person.qin,
    employeeID: person.qin,
    domain: person.domain,
    siteId: store?.number ?? NOT_FOUND,
    workingSite: store?.number ?? NOT_FOUND,
    regionNumber: String(store?.region ?? NOT_FOUND),
    division: String(store?.division.code ?? NOT_FOUND),
    mdseDivNumber: String(store?.division.code ?? NOT_FOUND),
    geographicCategoryCode: person.domain === 'store' ? 'FL' : NOT_FOUND,
    employeeType: person.payType,
    fullTimePartTime: person.fullTimePartTime,
    jobCode: person.jobCode,
    title: person.title,
    memberOf: person.groups,
    enabledFeatures: person.domain === 'store' ? ['covidQR'] : [],
    hireDate: person.hireDate.replaceAll('-', ''),
    dateOfBirth: birthDate(person, now),
  };
}
