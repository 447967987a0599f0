/*
 * Reads the groups and changes a user's membership in them. The operations share `send`, which
 * throws on a status other than 200 and otherwise gives the envelope unopened. Callers must
 * therefore look at `success` themselves.
 */
import type { PttGroup } from '../shared/types';
import { createClient, type Envelope, logBadReply, logFailedRequest } from './client';

const { initClient, graphql } = createClient('PTT-GROUPS-SERVICE-API', 'Group Service API');

const GET_ALL_GROUPS = `{
  getAllGroups { success code message response { groupId groupName groupImageUrl sortOrder isStoreGroup } }
}`;

async function send<Response>(operation: string, rootField: string, query: string, variables?: object) {
  const { reply, answer } = await graphql<Envelope<Response>>(rootField, query, variables);
  // A reply without the root field gives null, not an error.
  if (reply.status === 200) return answer ?? null;
  logBadReply(operation, reply);
  throw new Error(`Request failed with status code ${reply.status}`);
}

/**
 * `name` is both the name of the mutation and the root field under which the answer is looked up,
 * so it must be the service's own field name.
 */
function changeMembership(operation: string, name: string, parameter: object) {
  const query = `mutation ${name}($parameter: GroupInput!) { ${name}(parameters: $parameter) { success code message } }`;
  return send(operation, name, query, { parameter });
}

/** Unlike those of the other services, these fail outward. */
export const GroupServiceApi = {
  initClient,

  getPttGroups: () =>
    send<readonly PttGroup[]>('Get Ptt Group', 'getAllGroups', GET_ALL_GROUPS).catch(error => {
      // Logged and thrown again; the two membership changes pass an error on without this log.
      logFailedRequest('Get Ptt Group', error);
      throw error;
    }),

  // The store goes out as a number: "00100" is sent as 100.
  setUserGroup: (groups: readonly number[], countryCode: string, store: string, userId: string) =>
    changeMembership('Set User Group', 'setActiveGroup', {
      groups,
      countryCode,
      store: Number(store),
      userId,
    }),

  leaveUserGroup: (groupId: number, countryCode: string, store: string, userId: string) =>
    changeMembership('Leave User Group', 'leaveActiveGroup', {
      groupId,
      countryCode,
      store: Number(store),
      userId,
    }),
};
