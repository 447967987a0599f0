import { getStore, getUser } from '@velmora/global-store';
import { entriesOf, graphqlString } from '@velmora/platform/http';
import { client, expectStatus, SERVICES_URL } from '../../services/client';
import { GET_MERVANE_ASSOCIATE_FAILURE, GET_MERVANE_ASSOCIATE_SUCCESS } from '../../services/events';
import { reported } from '../../services/reporting';

type Code = string | number | null;

interface Associate {
  readonly payType?: string;
  readonly mdseDivNumber?: Code;
  readonly department?: Code;
  readonly jobCategoryCode?: Code;
  readonly previousStoreJobs?: readonly {
    readonly previousStoreJobCodesSeq?: number;
    readonly previousStoreMdseDivNumber?: Code;
    readonly previousStoreDeptNumber?: Code;
    readonly previousStoreJobCode?: Code;
  }[];
}

const DIRECTORY_URL = `${SERVICES_URL}/Associate/Read-Orchestrator/v1/graphql`;

async function getMervaneAssociateById(qin?: string) {
  const query = `{
    getAssociateById(id: ${graphqlString(qin)}, idType: QIN) {
      userId payType mdseDivNumber department jobCategoryCode
      previousStoreJobs {
        previousStoreJobCodesSeq previousStoreMdseDivNumber previousStoreDeptNumber previousStoreJobCode
      }
    }
  }`;
  const request = client.post<{ data?: { getAssociateById?: Associate } }>(DIRECTORY_URL, {
    data: { query },
  });
  const associate = (await expectStatus(200, request))?.data?.getAssociateById;
  if (!associate) throw new Error('The answer holds no associate');
  return associate;
}

/** "division-department-job". A salaried associate counts by the store job that they came from. */
export function getAssociateJobCode(associate: Associate) {
  const storeJobs = associate.payType === 'S' ? entriesOf(associate.previousStoreJobs) : [];
  const job =
    storeJobs.find(({ previousStoreJobCodesSeq }) => previousStoreJobCodesSeq === 1) ?? storeJobs[0];
  const codes = job
    ? [job.previousStoreMdseDivNumber, job.previousStoreDeptNumber, job.previousStoreJobCode]
    : [associate.mdseDivNumber, associate.department, associate.jobCategoryCode];
  return codes.every(code => code || code === 0) ? codes.join('-') : undefined;
}

/**
 * Whether a survey for these jobs is for the user. When the directory cannot tell, it is not. The job is asked anew
 * for each targeted survey of each check, so also whenever the home tab comes back into view.
 */
export async function checkSurveySaysAvailableForJobCode(jobCodes: readonly string[]) {
  if (!jobCodes.length) return true;
  const user = getUser(getStore().getState());
  if (!user) return false;
  try {
    const associate = await reported(getMervaneAssociateById(user.qin), {
      success: GET_MERVANE_ASSOCIATE_SUCCESS,
      failure: GET_MERVANE_ASSOCIATE_FAILURE,
    });
    const jobCode = getAssociateJobCode(associate);
    return jobCode !== undefined && jobCodes.includes(jobCode);
  } catch {
    return false;
  }
}
