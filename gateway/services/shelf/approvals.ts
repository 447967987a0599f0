/*
 * Serves a manager's approval work: summaries and lists of what waits in a store, and a route that
 * records decisions in small batches. What waits comes from the company's counts and from a set of
 * opening requests, which drop out once the decisions map holds their id. The lists, summaries and
 * decisions admit only salaried associates. Reading and deciding share waitingIn, so a decision is
 * checked against what the lists show.
 */
import { type Company, type Store, stores } from '../../company';
import { type Desk, Refusal, SERVICES, type SignedRequest } from '../../desk';
import { type ApprovalRequest, countRequest, openingRequests } from './approvalRequests';
import { requireHeaders, storeOf } from './inventoryGateway';

const ORCHESTRATOR = `${SERVICES}/manager/approvals-orchestrator/v1`;
const STORE = `${ORCHESTRATOR}/country/:country/store/:store`;
const OVERDUE_AFTER_MS = 24 * 3_600_000;
const LARGEST_BATCH = 3;

interface Decision {
  readonly id: string;
  readonly action: string;
  readonly site: string | number;
  readonly approvedBy?: string;
}

/**
 * The result can be fixed at "No Action" because only requests that still wait are turned into
 * records.
 */
const toRecord = ({ id, subWorkType, item, store, gtin, information }: ApprovalRequest) => ({
  id,
  gtin,
  country: 'US',
  store: Number(store.number),
  department: item.department.number,
  subWorkType,
  metadata: {
    information: [
      { key: 'itemDescription', value: `${item.name}, ${item.size}` },
      ...information.map(([key, value, ...styles]) => ({ key, value, styles })),
    ],
    userInputOptions: { primaryActions: { actions: ['Approve', 'Deny'] } },
    managerApprovalResult: 'No Action',
  },
});

export function addApprovals(desk: Desk, { associates, counts, stock }: Company) {
  /** By the request's id, oldest first. */
  const decisions = new Map<string, Decision>();
  let opening: readonly ApprovalRequest[] | undefined;

  // Stores are compared as objects, not by number. The opening requests all belong to one store,
  // so elsewhere only counts can wait.
  function waitingIn(store: Store) {
    // Made when first asked for, so that their ages follow a clock that a test has set.
    opening ??= openingRequests(desk.clock.now(), item => stock.of(item, stores.supercenter).onHand);
    return [
      ...counts.waiting(store).map(countRequest),
      ...opening.filter(one => one.store === store && !decisions.has(one.id)),
    ];
  }

  function admitManager(request: SignedRequest) {
    requireHeaders(request, 'kv_svc.name', 'kv_svc.env', 'krv-svc-userid');
    if (request.person.payType !== 'S') throw new Refusal(403, 'Only salaried associates may approve');
  }

  // The summary by type has no type in its path, and so gets the requests of all types.
  function waitingFor(request: SignedRequest) {
    admitManager(request);
    const { type } = request.params;
    return waitingIn(storeOf(request)).filter(({ subWorkType }) => !type || subWorkType === type);
  }

  // Answers a bare true or false: whether any salaried associate has this job code.
  desk.route('GET', `${ORCHESTRATOR}/jobcode/:jobCode`, ({ params }) =>
    associates.some(({ jobCode, payType }) => jobCode === params.jobCode && payType === 'S'),
  );

  desk.route('GET', `${STORE}/summaryForTypes`, request => {
    const waiting = waitingFor(request);
    // A type with nothing waiting is absent rather than listed with zero.
    return [...new Set(waiting.map(one => one.subWorkType))].map(workType => {
      const ofType = waiting.filter(one => one.subWorkType === workType);
      // Exactly 24 hours is not yet late. Of the opening orders, the one made 22 hours before the
      // start is in time and the one made 27 hours before is late.
      const late = ofType.filter(({ time }) => desk.clock.now() - time > OVERDUE_AFTER_MS);
      return { workType, totalCount: ofType.length, lateCount: late.length };
    });
  });

  desk.route('GET', `${STORE}/subWorkType/:type/summaryForDepartments`, request => {
    const ofEach = waitingFor(request).map(({ item }) => item.department);
    return {
      totalCount: ofEach.length,
      departmentSummaries: [...new Set(ofEach)].map(department => ({
        department: department.number,
        departmentName: department.name.toLowerCase(),
        totalManagerApprovalsCount: ofEach.filter(one => one === department).length,
      })),
    };
  });

  desk.route('GET', `${STORE}/subWorkType/:type`, request => {
    // Without a department in the query, all of them are listed.
    const { department } = request.query;
    return waitingFor(request)
      .filter(({ item }) => !department || item.department.number === Number(department))
      .map(toRecord);
  });

  desk.route('PUT', `${ORCHESTRATOR}/complete`, request => {
    admitManager(request);
    const batch = request.body as readonly Decision[];
    // An empty list passes and gets an empty answer.
    if (!Array.isArray(batch) || batch.length > LARGEST_BATCH)
      throw new Refusal(400, 'Send a list of at most three');

    // All or none. The same decision again is no fault: its first answer may have been lost.
    for (const { id, action, site, approvedBy } of batch) {
      if (!approvedBy || (action !== 'APPROVE' && action !== 'DENY'))
        throw new Refusal(400, 'An action and approvedBy are needed');
      // Each decision names its own site, so the store is looked up per decision.
      const isWaiting = waitingIn(storeOf(request, site)).some(one => one.id === id);
      // Once "APPROVE" is recorded, a second "APPROVE" passes and a "DENY" gets 409. An id that
      // neither waits nor was decided gets 409 too.
      if (!isWaiting && decisions.get(id)?.action !== action)
        throw new Refusal(409, 'The request does not wait for approval');
    }
    // Reached only when the whole batch has passed, so a refused batch records nothing.
    return batch.map(decision => {
      // Setting an id again replaces the decision but keeps its place in the map, so a repeat does
      // not disturb the order.
      decisions.set(decision.id, decision);
      counts.settle(decision.id, decision.action === 'APPROVE' ? 'approved' : 'denied', request.person);
      return { id: decision.id, status: 'COMPLETED' };
    });
  });

  return { decisions };
}
