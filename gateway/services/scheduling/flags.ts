import { type Arguments, answerGraphql, BadQuery, type Desk, SERVICES } from '../../desk';

/** By the service's own names. One with a number is sent as "freshLimit=15". */
type Flags = Readonly<Record<string, boolean | number>>;

const USUAL_FLAGS: Flags = {
  swapShifts: true,
  availableShifts: true,
  availability: true,
  covidQuestions: true,
  alwaysAllowCovidSubmissions: true,
};

/** "covidV2,-swapShifts,freshLimit=1" switches one on, one off, and sets a number. */
const readFlags = (list = ''): Flags =>
  Object.fromEntries(
    [...list.matchAll(/(-?)(\w+)(?:=(\d+))?/g)].map(([, minus, name, number]) => [
      name,
      number ? Number(number) : !minus,
    ]),
  );

export function addFlags(desk: Desk) {
  const flags = { ...USUAL_FLAGS, ...readFlags(process.env.SCHEDULE_FLAGS) };

  function getFeatureFlags({ user }: Arguments) {
    const fields = ['userId', 'domain', 'divisionNbr', 'storeNbr', 'countryCode'];
    if (!fields.every(field => (user as Arguments | undefined)?.[field]))
      throw new BadQuery('"user" is incomplete');
    return Object.entries(flags).flatMap(([name, value]) =>
      value === false ? [] : value === true ? name : `${name}=${value}`,
    );
  }

  desk.route('POST', `${SERVICES}/hvlt/auxiliary/v1/graphql`, ({ body }) =>
    answerGraphql({ query: { getFeatureFlags } }, body),
  );

  /** An app fetches its flags once a sign-in. */
  return (changes: Flags) => void Object.assign(flags, changes);
}
