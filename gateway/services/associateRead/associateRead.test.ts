/*
 * Exercises the associate directory through whole calls to its endpoint. `ask` sends a query with
 * the header the endpoint demands, and `about` and `aboutMe` write the query for one person's
 * record. The cases cover field selection, lookup by support, refusals and fields added by other
 * services.
 */
import { people } from '../../company';
import { type Call, gatewayForEachTest } from '../../testing';
import { ASSOCIATE_READ } from '.';

const { gateway, call } = gatewayForEachTest();

/**
 * `headers` is taken out of the options so that spreading them cannot replace the merged headers.
 * A case can still unset the default by passing undefined.
 */
const ask = (query: string, { headers, ...options }: Call = {}, variables?: object) =>
  call(ASSOCIATE_READ, {
    body: { query, variables },
    headers: { ping_token_idp: 'yes', ...headers },
    ...options,
  });

const about = (qin: string, fields: string) =>
  `{ getAssociateById(id: "${qin}", idType: QIN) { ${fields} } }`;
const aboutMe = (fields: string) => about(people.hourly.qin, fields);

test('an associate reads just the selected fields of their punch', async () => {
  const { body } = await ask(aboutMe('storePunch(storeId: "100", countryCode: "US") { clockStatus }'));

  expect(body).toEqual({ data: { getAssociateById: { storePunch: { clockStatus: '2' } } } });
});

// Someone who does not exist and someone who is no associate give support the same null, not an
// error.
test.each([
  [people.hourly.login, { fullName: 'Ana Reyes' }],
  ['nobody.s00100', null],
  [people.candidate.login, null],
])('support looks up %s', async (id, expected) => {
  const query = 'query ($id: String!) { getAssociateById(id: $id, idType: USERID) { fullName } }';

  const { body } = await ask(query, { as: people.support }, { id });

  expect(body).toEqual({ data: { getAssociateById: expected } });
});

// The colleague's row fails when the selected field is read; the unquoted 100 fails because it
// arrives as a number.
test.each<[string, number, string, Call?]>([
  ["a colleague's record", 403, about(people.colleague.qin, 'fullName')],
  ['a broken document', 400, '{ getAssociateById('],
  ['an unknown field', 400, aboutMe('salary')],
  ['a record without subfields', 400, aboutMe('birthDate')],
  ['a store id that is no text', 400, aboutMe('storePunch(storeId: 100, countryCode: "US") { clockStatus }')],
  ['a missing variable', 400, 'query ($id: String!) { getAssociateById(id: $id, idType: QIN) { qin } }'],
  ['a mutation', 400, `mutation ${aboutMe('qin')}`],
  ['a token of unnamed origin', 401, aboutMe('qin'), { headers: { ping_token_idp: undefined } }],
])('%s is refused with %i', async (...[, status, query, options]) => {
  expect((await ask(query, options)).status).toBe(status);
});

// Fields are added after the gateway exists, which works because the lists are read on each
// request. One is a plain value, the other a function.
test('other services add root fields and fields of an associate', async () => {
  gateway().associateRead.addRootFields(({ person }) => ({ asker: person.firstName }));
  gateway().associateRead.addAssociateFields(({ lastName }) => ({ locker: () => `${lastName}'s` }));

  expect((await ask('{ asker }')).body.data).toEqual({ asker: 'Ana' });
  expect((await ask(aboutMe('locker'))).body.data).toEqual({ getAssociateById: { locker: "Reyes's" } });
});
