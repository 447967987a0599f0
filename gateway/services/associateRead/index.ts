import { findPerson, findPersonByQin, IMPERSONATOR_GROUP, type Person } from '../../company';
import {
  type Arguments,
  answerGraphql,
  BadQuery,
  type Desk,
  Refusal,
  SERVICES,
  type SignedRequest,
} from '../../desk';
import { associateRecord, type LastPunchOf } from './associateRecord';

export const ASSOCIATE_READ = `${SERVICES}/Associate/Read-Orchestrator/v1/graphql`;

type RootFields = (request: SignedRequest) => object;
type AssociateFields = (associate: Person, request: SignedRequest) => object;

function refuse(): never {
  throw new Refusal(403, "Only support may read another associate's record");
}

/** Of a colleague in the same store, anyone may read the shifts, and nothing else. */
const onlyShiftsOf = (record: object) =>
  Object.fromEntries(
    Object.entries(record).map(([name, value]) => [name, name === 'storeSchedule' ? value : refuse]),
  );

function findAssociate({ id, idType }: Arguments, asker: Person) {
  if (typeof id !== 'string' || (idType !== 'USERID' && idType !== 'QIN')) {
    throw new BadQuery('Field "getAssociateById" needs a text "id", and USERID or QIN as "idType"');
  }
  // A user id without its store's suffix is one of the asker's own store.
  const found =
    idType === 'QIN'
      ? findPersonByQin(id)
      : (findPerson(id) ?? findPerson(id + asker.login.replace(/^[^.]*/, '')));
  return found?.userType === 'ASSOCIATE' ? found : undefined;
}

/** The associate directory: one GraphQL endpoint, to which other services add their fields. */
export function addAssociateRead(desk: Desk, lastPunchOf: LastPunchOf) {
  const queries: RootFields[] = [];
  const mutations: RootFields[] = [];
  const associateFields: AssociateFields[] = [];

  const recordOf = (associate: Person, request: SignedRequest): object =>
    Object.assign(
      associateRecord(associate, desk.clock.now(), lastPunchOf),
      ...associateFields.map(fieldsOf => fieldsOf(associate, request)),
    );

  queries.push(request => ({
    getAssociateById(args: Arguments) {
      const associate = findAssociate(args, request.person);
      const { person: asker } = request;
      if (associate === asker || asker.groups.includes(IMPERSONATOR_GROUP))
        return associate && recordOf(associate, request);
      return associate?.store && associate.store === asker.store
        ? onlyShiftsOf(recordOf(associate, request))
        : refuse();
    },
  }));

  desk.route(
    'POST',
    ASSOCIATE_READ,
    request => {
      const { headers, body } = request;
      if (!headers['kv_consumer.id']) throw new Refusal(400, 'KV_CONSUMER.ID is missing');
      if (headers.ping_token_idp !== 'yes') throw new Refusal(401, 'ping_token_idp must be "yes"');
      const rootOf = (all: RootFields[]) => Object.assign({}, ...all.map(fieldsOf => fieldsOf(request)));
      return answerGraphql({ query: rootOf(queries), mutation: rootOf(mutations) }, body);
    },
    'bearer',
  );

  return {
    addRootFields: (fields: RootFields) => void queries.push(fields),
    addMutations: (fields: RootFields) => void mutations.push(fields),
    /** They are built for every record that is read, so make a costly field a function. */
    addAssociateFields: (fields: AssociateFields) => void associateFields.push(fields),
    /** For a root field that gives associates. The caller decides who may see them. */
    recordOf,
  };
}

export type AssociateRead = ReturnType<typeof addAssociateRead>;
