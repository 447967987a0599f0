import type { Moment } from '@velmora/dates';
import { type ActionOf, defineActions, fieldsOf } from '@velmora/global-store';
import { Status } from '../shared/enums';
import type { PunchType, ShiftRecord } from '../shared/punchCodes';
import { fieldSelectors } from './fieldSelectors';

/**
 * Who changed the punches last: a read of today's punches ("zq"), a punch just sent ("local", or "local-refresh"
 * when no shifts were held), a clock-status read ("MervaneApi"), a push ("pelko") or the server clock.
 */
export type UpdateSource = 'zq' | 'local' | 'local-refresh' | 'MervaneApi' | 'pelko' | 'midnight';

interface PunchState {
  /** The server time for which today's punches were last asked. */
  readonly date: Moment | null;
  readonly shifts: readonly ShiftRecord[] | null;
  readonly lastPunchType: PunchType | null;
  readonly lastPunchTime: Moment | null;
  /** Only a push has told of the last punch, and a push tells no time: the one held is that of its arrival. */
  readonly isLastPunchPushed: boolean;
  readonly businessUnit: string | null;
  readonly lastUpdated: Moment | null;
  readonly hasMissingPunchesGreaterThanTwoDays: boolean | null;
  readonly expectedPunch: number | null;
  readonly ymkPunchApiStatus: Status;
  readonly ymkPunchApiErrorMsg: string | null;
  readonly lastUpdateSource: UpdateSource | null;
  /** The buttons on offer: "cin" clock in alone, "osp" all four, "reg" and any other text the other three. */
  readonly punchFlow: string | null;
}

const INITIAL_STATE: PunchState = {
  date: null,
  shifts: null,
  lastPunchType: null,
  lastPunchTime: null,
  isLastPunchPushed: false,
  businessUnit: null,
  lastUpdated: null,
  hasMissingPunchesGreaterThanTwoDays: null,
  expectedPunch: null,
  ymkPunchApiStatus: Status.idle,
  ymkPunchApiErrorMsg: null,
  lastUpdateSource: null,
  punchFlow: null,
};

/** What a read of today's punches brings. */
export type DayOfPunches = Pick<
  PunchState,
  | 'shifts'
  | 'lastPunchType'
  | 'lastPunchTime'
  | 'businessUnit'
  | 'lastUpdated'
  | 'hasMissingPunchesGreaterThanTwoDays'
  | 'expectedPunch'
>;

export const { types: PunchTypes, creators: PunchActions } = defineActions('timeClock/punch/', {
  createPunchReq: (date: Moment) => ({ date }),
  punchReqSuccess: (day: DayOfPunches) => day,
  punchReqFailure: (ymkPunchApiErrorMsg: string) => ({ ymkPunchApiErrorMsg }),
  setShifts: (shifts: readonly ShiftRecord[]) => ({ shifts }),
  setLastPunchType: (lastPunchType: PunchType | null, lastUpdateSource: UpdateSource | null) => ({
    lastPunchType,
    lastUpdateSource,
  }),
  setLastPunchTime: (lastPunchTime: Moment | null) => ({ lastPunchTime }),
  setBusinessUnit: (businessUnit: string | null) => ({ businessUnit }),
  setLastUpdateSource: (lastUpdateSource: UpdateSource) => ({ lastUpdateSource }),
  setPunchFlow: (punchFlow: string | null) => ({ punchFlow }),
  setExpectedPunch: (expectedPunch: number) => ({ expectedPunch }),
});

export function PunchReducer(state = INITIAL_STATE, action: ActionOf<typeof PunchActions>): PunchState {
  switch (action.type) {
    case PunchTypes.CREATE_PUNCH_REQ:
      return { ...state, date: action.date, ymkPunchApiStatus: Status.loading };
    case PunchTypes.PUNCH_REQ_SUCCESS:
      return {
        ...state,
        ...fieldsOf(action),
        ymkPunchApiStatus: Status.succeeded,
        ymkPunchApiErrorMsg: null,
        lastUpdateSource: 'zq',
      };
    case PunchTypes.PUNCH_REQ_FAILURE:
      return { ...state, ...fieldsOf(action), ymkPunchApiStatus: Status.failed, lastUpdateSource: 'zq' };
    case PunchTypes.SET_LAST_PUNCH_TYPE:
      return { ...state, ...fieldsOf(action), isLastPunchPushed: action.lastUpdateSource === 'pelko' };
    case PunchTypes.SET_SHIFTS:
    case PunchTypes.SET_LAST_PUNCH_TIME:
    case PunchTypes.SET_BUSINESS_UNIT:
    case PunchTypes.SET_LAST_UPDATE_SOURCE:
    case PunchTypes.SET_PUNCH_FLOW:
    case PunchTypes.SET_EXPECTED_PUNCH:
      return { ...state, ...fieldsOf(action) };
    default:
      return state;
  }
}

const field = fieldSelectors('punch', INITIAL_STATE);

export const PunchSelectors = {
  getShifts: field('shifts'),
  getShiftDate: field('date'),
  getPunchFlow: field('punchFlow'),
  getLastPunchTime: field('lastPunchTime'),
  getLastPunchType: field('lastPunchType'),
  getIsLastPunchPushed: field('isLastPunchPushed'),
  getLastUpdateSource: field('lastUpdateSource'),
  getBusinessUnit: field('businessUnit'),
  getExpectedPunch: field('expectedPunch'),
  getPunchApiStatus: field('ymkPunchApiStatus'),
  getPunchApiErrorMsg: field('ymkPunchApiErrorMsg'),
};
