import type { MomentInput } from '@velmora/dates';
import type { FunctionAction } from '@velmora/global-store';
import type { RequestCardRecord } from '@velmora/wfm-ui';
import type { ComponentType } from 'react';

export interface TimeOffRequest {
  readonly id: string;
  readonly timeoffStartDate: MomentInput;
  readonly timeoffEndDate: MomentInput;
  readonly createTime?: MomentInput;
  readonly lastUpdateTime?: MomentInput;
  /** In minutes. */
  readonly timeoffMinQty?: number | null;
  readonly timeoffStatusDesc?: string | null;
  readonly tofftypDesc?: string | null;
  readonly timeoffReasonDesc?: string | null;
}

type Loader<Item> = (qin: string) => FunctionAction<Promise<readonly Item[]>>;

export interface TimeOffSource {
  readonly getAllTorDetails: Loader<TimeOffRequest>;
  readonly getCurrentTors: Loader<RequestCardRecord>;
  readonly getPastTors: Loader<RequestCardRecord>;
  /** The card that starts a new request. */
  readonly RequestTorWidget?: ComponentType;
}

const none = () => async () => [];

let source: TimeOffSource = { getAllTorDetails: none, getCurrentTors: none, getPastTors: none };

/** The time clock imports the schedule for its rules, so it hands its time off over instead of being imported. */
export function provideTimeOff(given: TimeOffSource) {
  source = given;
}

export const getTimeOffSource = () => source;
