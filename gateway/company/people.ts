/*
 * Defines what the gateway knows of a person and the named accounts, one for each situation worth
 * trying. All of them go through one function that fills in an ordinary hourly associate of store
 * 100, so an entry states only where it differs. The generated colleagues are built with the same
 * function. Other modules compare these people and their stores by identity, so they should be
 * passed on and not copied.
 */
import { type Store, stores } from './stores';

export interface Person {
  /** What the person types to sign in: the user id, or a candidate's e-mail address. */
  readonly login: string;
  /** Why one would try this account. */
  readonly about: string;
  /** The associate number. */
  readonly qin: string;
  readonly firstName: string;
  /**
   * Everything after the first space of the full name.
   */
  readonly lastName: string;
  readonly email: string;
  /**
   * Only an ASSOCIATE is counted among a company's associates; a PRE_HIRE can still be found by
   * login.
   */
  readonly userType: 'ASSOCIATE' | 'PRE_HIRE';
  readonly domain: 'store' | 'distribution center' | 'homeoffice';
  /** Where the directory says the person works. */
  readonly store: Store | undefined;
  /**
   * H is hourly and S salaried.
   */
  readonly payType: 'H' | 'S';
  readonly fullTimePartTime: 'F' | 'P';
  readonly title: string;
  readonly jobCode: string;
  readonly department: string;
  /** "YYYY-MM-DD" */
  readonly hireDate: string;
  /** In whole years, on whatever day the gateway runs. */
  readonly age: number;
  /** "MM-DD". Without one, the birthday is always half a year away. */
  readonly birthday?: string;
  /**
   * An entry that gives groups replaces the usual list, so it must name 'associates' again to keep
   * it.
   */
  readonly groups: readonly string[];
}

/** Members may view the app as another associate. */
export const IMPERSONATOR_GROUP = 'velmora-support';

/**
 * The fields in `more` are spread last and win over every default, even when they are undefined:
 * that is how an account comes to have no store. The e-mail address is built from the login, so a
 * person whose login is already an address must give `email` as well.
 */
export function person(
  login: string,
  name: string,
  qin: string,
  about: string,
  more: Partial<Person> = {},
): Person {
  const [firstName = '', ...lastNames] = name.split(' ');
  return {
    login,
    about,
    qin,
    firstName,
    lastName: lastNames.join(' '),
    email: `${login}@korvani.example`,
    userType: 'ASSOCIATE',
    domain: 'store',
    store: stores.supercenter,
    payType: 'H',
    fullTimePartTime: 'F',
    title: 'Stocking Associate',
    jobCode: '00-0470',
    department: '92',
    hireDate: '2021-04-12',
    age: 31,
    groups: ['associates'],
    ...more,
  };
}

/**
 * Without `as const`, payType would widen to string and no longer fit Person. Entries spread this
 * first and then add what differs, such as their groups.
 */
const salaried = (title: string, jobCode: string) =>
  ({ payType: 'S', title, jobCode, department: '99' }) as const;
const homeOffice = { domain: 'homeoffice', store: stores.homeOffice } as const;

/**
 * These accounts are employed whatever the staffCount, since createCompany adds them before it
 * cuts the staff list. The associates of store 100 also lead that list, so one more of them means
 * one generated colleague fewer. A new login must be in lower case, and a new number must stay
 * below 210001000, where the generated ones begin.
 */
export const people = {
  hourly: person('areyes.s00100', 'Ana Reyes', '210000101', 'hourly associate'),
  colleague: person('bokafor.s00100', 'Ben Okafor', '210000102', 'hourly, same store', {
    title: 'Cashier',
    jobCode: '00-0201',
    department: '82',
  }),
  minor: person('jlind.s00100', 'Jo Lindqvist', '210000103', 'hourly, 17 years old', {
    age: 17,
    fullTimePartTime: 'P',
    hireDate: '2026-06-08',
  }),
  otherStore: person(
    'mvillan.s05260',
    'Maximiliana Villanueva-Featherstonehaugh',
    '210000104',
    'hourly, another division and time zone',
    { store: stores.market },
  ),
  salaried: person(
    'dpatel.s00100',
    'Dev Patel',
    '210000105',
    'salaried associate',
    salaried('Coach', '01-1020'),
  ),
  manager: person('gnowak.s00100', 'Grace Nowak', '210000106', 'store manager', {
    ...salaried('Store Manager', '01-1000'),
    groups: ['associates', 'store-managers'],
  }),
  distributionCenter: person('twalsh', 'Tom Walsh', '210000107', 'distribution centre', {
    domain: 'distribution center',
    store: stores.distributionCenter,
    title: 'Freight Handler',
    jobCode: '07-0310',
  }),
  homeOffice: person('hkim', 'Hana Kim', '210000108', 'home office', {
    ...salaried('Merchant', '99-2100'),
    ...homeOffice,
  }),
  support: person('sortiz', 'Sal Ortiz', '210000109', 'support, may impersonate', {
    ...salaried('Support Engineer', '99-4400'),
    ...homeOffice,
    groups: ['associates', IMPERSONATOR_GROUP],
  }),
  candidate: person('casey@mail.example', 'Casey Morgan', '210000110', 'candidate, before the first day', {
    email: 'casey@mail.example',
    userType: 'PRE_HIRE',
    groups: [],
  }),
  withoutStore: person('nfloyd', 'Noor Floyd', '210000111', 'no store number yet', { store: undefined }),
} as const satisfies Record<string, Person>;
