/*
 * Asks the directory over GraphQL for a store's associates and for one person's shift. The
 * associates pass through `transformAssociate`, the shift is given as it came. Both calls log a
 * failure and give an empty result instead of throwing, so a caller can't tell a failed request
 * from a store without associates or a day without a shift.
 */
import type { DirectoryAssociate } from '../shared/types';
import { createClient, logBadReply, logFailedRequest } from './client';
import { transformAssociate } from './transformAssociate';

const { initClient, graphql } = createClient('PTT-MERVANE-SERVICE-API', 'Mervane Service API');

/**
 * The flag changes the query itself: the preferred names are requested with it, the presence's
 * `groupId` without it.
 */
const searchAssociates = (preferredNames: boolean) => `query ($storeId: String!, $countryCode: String!) {
  searchAssociates(storeId: $storeId, countryCode: $countryCode) {
    userId qin firstName lastName fullName
    ${preferredNames ? 'preferredFirstName preferredLastName preferredMiddleName' : ''}
    displayName payType employmentStatus jobCategoryCodeDesc
    imPresence { status ${preferredNames ? '' : 'groupId'} groups }
    punch { clockStatus clockStatusDesc lastPunchTime lastPunchType }
    schedule { startTime endTime }
  }
}`;

const STORE_SCHEDULE = `query ($storeId: String!, $startDate: Date!, $days: Int!, $userId: String!) {
  getAssociateById(id: $userId, idType: USERID) {
    storeSchedule(stores: [$storeId], days: $days, startDate: $startDate) { startTime }
  }
}`;

/** The associate directory. */
export const MervaneServiceApi = {
  initClient,

  /** Empty when it fails. */
  async getAllAssociates(storeId: string, countryCode: string, usePreferredNames: boolean) {
    const operation = 'Get All Associates (Mervane)';
    try {
      const { reply, answer = [] } = await graphql<readonly DirectoryAssociate[]>(
        'searchAssociates',
        searchAssociates(usePreferredNames),
        { storeId, countryCode },
      );
      // The default above covers a missing field, which then counts as an empty list. A field that
      // is null gets here instead, and the throw sends it to the catch to be logged.
      if (!answer) throw new Error('The answer holds no list');
      if (reply.status === 200) return transformAssociate(answer, usePreferredNames);
      logBadReply(operation, reply);
    } catch (error) {
      logFailedRequest(operation, error);
    }
    return [];
  },

  /** The first shift of a day, "YYYY-MM-DD". */
  async getScheduleForAssociate(storeId: string, userId: string, startDate: string) {
    const operation = 'Get Schedule for Associates (Mervane)';
    try {
      const { reply, answer } = await graphql<{ storeSchedule?: readonly { startTime: string }[] }>(
        'getAssociateById',
        STORE_SCHEDULE,
        { storeId, startDate, userId, days: 1 },
      );
      // An unknown person or a day without shifts gives null with no log entry.
      if (reply.status === 200) return answer?.storeSchedule?.[0] ?? null;
      logBadReply(operation, reply);
    } catch (error) {
      logFailedRequest(operation, error);
    }
    return null;
  },
};
