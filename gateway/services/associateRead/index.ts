import { findPerson, findPersonByQin, IMPERSONATOR_GROUP, type Person } from '../../company';
import { type Desk, Refusal, Reply, SERVICES } from '../../desk';
import { type Arguments, answerQuery, BadQuery } from './answerQuery';
import { associateRecord, type LastPunchOf } from './associateRecord';

export const ASSOCIATE_READ = `${SERVICES}/Associate/Read-Orchestrator/v1/graphql`;

function findAssociate({ id, idType }: Arguments, asker: Person) {
  if (typeof id !== 'string' || (idType !== 'USERID' && idType !== 'QIN')) {
    throw new BadQuery('Field "getAssociateById" needs a text "id", and USERID or QIN as "idType"');
  }
  const found = idType === 'QIN' ? findPersonByQin(id) : findPerson(id);
  if (found !== asker && !asker.groups.includes(IMPERSONATOR_GROUP)) {
    throw new Refusal(403, "Only support may read another associate's record");
  }
  return found?.userType === 'ASSOCIATE' ? found : undefined;
}

/** The associate directory: one GraphQL endpoint. */
export function addAssociateRead(desk: Desk, lastPunchOf: LastPunchOf) {
  desk.route(
    'POST',
    ASSOCIATE_READ,
    ({ headers, body, person }) => {
      if (!headers['kv_consumer.id']) throw new Refusal(400, 'KV_CONSUMER.ID is missing');
      if (headers.ping_token_idp !== 'yes') throw new Refusal(401, 'ping_token_idp must be "yes"');

      function getAssociateById(args: Arguments) {
        const associate = findAssociate(args, person);
        return associate && associateRecord(associate, desk.clock.now(), lastPunchOf);
      }

      try {
        return { data: answerQuery({ getAssociateById }, body) };
      } catch (error) {
        if (error instanceof BadQuery) return Reply.json(400, { errors: [{ message: error.message }] });
        throw error;
      }
    },
    'bearer',
  );
}
