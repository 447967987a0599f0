import type { PunchType, ShiftRecord } from '../shared/punchCodes';

// A service may leave out any field, and the body itself.

export interface StorePunch {
  readonly clockStatus?: string | null;
  /** 0 before the first punch. */
  readonly lastPunchType?: number | string | null;
  /** The store's wall clock. */
  readonly lastPunchTime?: string | null;
}

export interface StorePunchAnswer {
  readonly data?: { readonly getAssociateById?: { readonly storePunch?: StorePunch | null } | null } | null;
}

export interface ClockAuthPunch {
  /** The store's wall clock. */
  readonly date: string;
  readonly punchType: number;
  /** Inserted by the service, to carry a shift over midnight. */
  readonly isPhantomPunch?: boolean;
  /** The service's guess at a punch that was not made. */
  readonly isEstimatedPunch?: boolean;
  readonly isEdit?: boolean;
  readonly extraData?: string;
  readonly readerName?: string | null;
}

export interface ClockAuthAnswer {
  readonly currentPunches: readonly ClockAuthPunch[];
  readonly lastPunchType?: number;
  readonly lastPunchTime?: string | null;
  readonly expectedPunch?: number;
  readonly hasMissingPunchesGreaterThanTwoDays?: boolean;
  readonly basicEmployeeData?: { readonly businessUnit?: string };
}

/** Times are ISO 8601 texts. */
export interface ServicePunch {
  readonly punchType: PunchType;
  readonly punchTime?: string | null;
  readonly prevPunchTime?: string | null;
  readonly readerName?: string | null;
  /** Inserted by the service, to carry a shift over midnight. */
  readonly isPhantomPunch?: boolean;
}

export type ServiceShift = ShiftRecord<ServicePunch>;

export interface PunchServiceAnswer {
  readonly shifts?: readonly ServiceShift[];
  readonly clockStatus?: number | string;
  readonly lastPunchType?: PunchType | null;
  readonly lastPunchTime?: string | null;
  readonly punchButtonState?: string;
  readonly expectedPunch?: number;
  readonly hasMissingPunchesGreaterThanTwoDays?: boolean;
}
