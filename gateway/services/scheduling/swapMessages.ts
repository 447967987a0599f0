import type { Company, NewMessage, Person } from '../../company';
import { storeTime, WALL_CLOCK } from '../time/timeCard';
import { serviceName } from './routes';
import { eventsOf, type Shift } from './shifts';

export interface Side {
  readonly person: Person;
  /** The one that the person gives away. */
  readonly shift: Shift;
}

export interface Swap {
  readonly id: number;
  readonly swapper: Side;
  readonly swappee: Side;
  /** Requested; then yes, no or cancelled. */
  status: 'r' | 'y' | 'n' | 'c';
  time: number;
}

const payloadOf = (shift: Shift) => ({
  shiftId: shift.id,
  scheduleId: shift.id,
  shiftStart: shift.start.format(),
  shiftEnd: shift.end.format(),
  events: eventsOf(shift),
});

/** The swap as one of its sides sees it. It names only the other. */
export function recordOf(swap: Swap, reader: 'swapper' | 'swappee') {
  const other = reader === 'swapper' ? 'swappee' : 'swapper';
  return {
    swapRequestId: swap.id,
    requestStatus: swap.status,
    lostShift: payloadOf(swap[reader].shift),
    gainedShift: payloadOf(swap[other].shift),
    [`${other}Name`]: serviceName(swap[other].person),
    lastUpdatedTimestamp: storeTime(swap[reader].person, swap.time).format(WALL_CLOCK),
  };
}

export function createSwapMessages({ messages }: Company) {
  const requestPayload = (swap: Swap) => ({
    ...recordOf(swap, 'swappee'),
    swapId: swap.id,
    swappeeStatusCode: swap.status,
  });

  /** Without a text it is the reader's own answer, for which the app has its own words. */
  function tell(
    swap: Swap,
    reader: 'swapper' | 'swappee',
    component: NewMessage['component'],
    text?: string,
  ) {
    const customPayload = { swap: JSON.stringify(recordOf(swap, reader)), swappee: String(!!text) };
    messages.post(swap[reader].person, {
      component,
      title: 'Shift swap',
      text,
      customPayload,
      quiet: !text,
      read: !text,
    });
  }

  return {
    request(swap: Swap, quiet: boolean) {
      messages.post(swap.swappee.person, {
        id: swap.id,
        source: 'scheduling',
        component: 'ssrPending',
        title: 'Shift swap request',
        text: `${swap.swapper.person.firstName} would like to swap shifts with you.`,
        customPayload: requestPayload(swap),
        time: swap.time,
        quiet,
      });
    },

    outcome(swap: Swap) {
      const { swapper, swappee, status, id } = swap;
      if (status === 'y') {
        // The inbox shows a request whose code has become "a" as an accepted swap.
        messages.update(swappee.person, id, {
          customPayload: { ...requestPayload(swap), swappeeStatusCode: 'a' },
        });
        return tell(swap, 'swapper', 'ssrAccept', `${swappee.person.firstName} accepted your shift swap`);
      }
      messages.remove(swappee.person, id);
      if (status === 'c')
        return tell(swap, 'swappee', 'ssrClose', `${swapper.person.firstName} cancelled the shift swap`);
      tell(swap, 'swappee', 'ssrDeny');
      tell(swap, 'swapper', 'ssrDeny', `${swappee.person.firstName} rejected your shift swap`);
    },
  };
}
