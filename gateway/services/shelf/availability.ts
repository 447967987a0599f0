/*
 * Records which items associates scan as out of stock on the shelf, and sums them up by department
 * for the current week. A session is started for one store, collects and drops items, and is
 * completed when the caller's total agrees with its own. The sessions live in one map, and the
 * weekly summary reads from it directly, alongside a few fixed items for one store. Another route
 * looks up a single item with its places and stock.
 */
import { randomUUID } from 'node:crypto';
import { moment } from '@velmora/dates';
import { type Company, departments, type Item, items, nth, type Store, stores } from '../../company';
import { type Desk, Refusal, type SignedRequest } from '../../desk';
import { INVENTORY_ADDRESSES, itemOf, requireHeaders, routesAt, storeOf } from './inventoryGateway';

const SESSIONS = '/shelfAvailability/sa/api/v1/countries/:country/stores/:store';
const SATURDAY = 6;

/** Colleagues have scanned these in store 100, whichever week it is: their places in the list of items. */
const FIRST_OUTS = [30, 31, 33, 60, 61].map(index => nth(items, index));

interface Session {
  readonly store: Store;
  readonly user: unknown;
  readonly startedAt: number;
  /**
   * A set of item objects, so scanning an item twice counts once.
   */
  readonly outs: Set<Item>;
  isCompleted: boolean;
}

interface Body {
  readonly sessionId?: string;
  readonly user?: string;
  readonly gtin?: string;
  readonly totalItemScanned?: number;
  readonly scanItemsInfo?: readonly { readonly gtin?: string }[];
}

/**
 * A request without a body is read as an empty one, so the handlers can test single fields.
 */
const bodyOf = ({ body }: SignedRequest) => (body ?? {}) as Body;

export function addAvailability(desk: Desk, { stock }: Company) {
  const sessions = new Map<string, Session>();
  const route = routesAt(desk, INVENTORY_ADDRESSES);

  function sessionOf(request: SignedRequest, { mayBeCompleted = false } = {}) {
    const session = sessions.get(bodyOf(request).sessionId ?? '');
    // A session of another store is answered like an unknown one, with 404.
    if (session?.store !== storeOf(request)) throw new Refusal(404, 'No such session');
    if (session.isCompleted && !mayBeCompleted) throw new Refusal(409, 'The session is completed');
    return session;
  }

  route(
    'GET',
    '/intelligentQorv/shelfAvailability/countries/:country/stores/:store/itemIdentifiers/:code',
    request => {
      const item = itemOf(request.params.code);
      return {
        gtinWithoutCheckDigit: item.gtin.slice(0, -1),
        basicInfo: {
          departmentNumber: item.department.number,
          itemNumber: item.itemNumber,
          itemDesc: item.name.toUpperCase(),
        },
        locations: { salesfloor: item.places.map(({ zone, aisle, section }) => ({ zone, aisle, section })) },
        product: {
          replenishmentGroup: {
            replenishmentGroupNumber: item.replenishmentGroupNumber,
            inventory: [{ state: 'AVAILABLE', quantity: stock.of(item, storeOf(request)).onHand }],
          },
        },
      };
    },
  );

  route('POST', `${SESSIONS}/startSession`, request => {
    requireHeaders(request, 'kv_sec.key_version');
    const { user } = bodyOf(request);
    // The time zone must be present but is not kept; the weekly summary goes by the store's own
    // zone.
    if (!user || !request.query.timezone) throw new Refusal(400, 'A session needs a user and a time zone');
    const sessionId = `SA-${randomUUID()}`;
    sessions.set(sessionId, {
      store: storeOf(request),
      user,
      startedAt: desk.clock.now(),
      outs: new Set(),
      isCompleted: false,
    });
    return { data: { sessionId } };
  });

  route('POST', `${SESSIONS}/scans`, request => {
    const { outs } = sessionOf(request);
    const scans = bodyOf(request).scanItemsInfo;
    if (!scans?.length) throw new Refusal(400, 'scanItemsInfo is missing');
    for (const { gtin } of scans) outs.add(itemOf(gtin));
    // The total is of different items in the whole session, not of this request: scans of A, B and
    // A give 2.
    return { data: { totalItemScanned: outs.size } };
  });

  route('POST', `${SESSIONS}/updateScans`, request => {
    const { outs } = sessionOf(request);
    // Removing an item that was not scanned changes nothing, so a repeat gets the same total.
    outs.delete(itemOf(bodyOf(request).gtin));
    return { data: { totalItemScanned: outs.size } };
  });

  route('POST', `${SESSIONS}/completeSession`, request => {
    const session = sessionOf(request, { mayBeCompleted: true });
    // With three items held, a total of 2 leaves the session in progress and a total of 3
    // completes it. Once completed it stays so, whatever total a repeated request brings.
    session.isCompleted ||= bodyOf(request).totalItemScanned === session.outs.size;
    return { data: { status: session.isCompleted ? 'COMPLETED' : 'IN_PROGRESS' } };
  });

  // A scan counts from the moment it is posted: a session that is never completed loses nothing.
  route('GET', `${SESSIONS}/outsSummaryByWeek`, request => {
    const store = storeOf(request);
    const today = moment.tz(desk.clock.now(), store.timeZone).startOf('day');
    // Goes back to the latest Saturday: Tuesday is day 2, and (2 + 1) % 7 is 3 days back, while a
    // Saturday gives 0 and is itself the start. The clone keeps today unchanged, as moments are
    // altered in place.
    const start = today.clone().subtract((today.day() + 7 - SATURDAY) % 7, 'days');
    // The start of the session decides the week, not the time of each scan.
    const scanned = [...sessions.values()].filter(
      session => session.store === store && session.startedAt >= start.valueOf(),
    );
    // The set spans all these sessions, so an item found out by two colleagues counts once.
    const outs = [
      ...new Set([
        ...(store === stores.supercenter ? FIRST_OUTS : []),
        ...scanned.flatMap(session => [...session.outs]),
      ]),
    ];
    // The week ends on the Friday six days after its start. Departments without outs are listed
    // too, with zero.
    return {
      totalOuts: outs.length,
      startDate: start.format('YYYY-MM-DD'),
      endDate: start.clone().add(6, 'days').format('YYYY-MM-DD'),
      rfidEnabled: false,
      departments: departments.map(department => ({
        number: department.number,
        description: department.name,
        outsScanned: outs.filter(item => item.department === department).length,
      })),
    };
  });

  return { sessions };
}
