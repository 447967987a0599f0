// The time-and-attendance system speaks JSON-LD. A node refers to another as "kind:number", such as "emp:71".

export interface LinkedDocument<Node> {
  readonly '@context'?: string;
  readonly date?: string;
  readonly '@graph'?: readonly Node[];
}

/** The associate's user record. */
export interface QrxDocument extends LinkedDocument<QrxNode> {
  /** The link to their current requests. */
  readonly paidTimeOffRequests?: string;
}

interface QrxNode {
  readonly emp?: string;
  /** The associate number. */
  readonly qrxName?: string;
  readonly qrxEmail?: string;
}

export interface EmployeeNode {
  readonly '@id'?: string;
  readonly empFullname?: string;
  readonly empBirthDate?: string;
  /** The business unit. */
  readonly empVal5?: string;
  /** The pay type. */
  readonly empVal6?: string;
}

export type EmployeeDocument = LinkedDocument<EmployeeNode>;

/** One day off, as it is submitted. */
export interface NewRequestNode {
  readonly emp?: string;
  readonly tcode: string;
  readonly timeoffMinQty: number;
  readonly timeoffReason: string;
  readonly timeoffStartDate: string;
  readonly timeoffEndDate: string;
}

export interface RequestNode extends NewRequestNode {
  readonly '@id': string;
  readonly timeoffStatus?: string;
  readonly validateRsn?: string;
  /** Who decided it. */
  readonly timeoffValidateEmp?: string;
  readonly createTime?: string;
  readonly lastUpdateTime?: string;
  readonly etoUpdateTime?: string;
}

/** Beside the requests it has links: to the past ones, and to three of the lookup tables. */
export interface RequestsDocument extends LinkedDocument<RequestNode> {
  readonly previousTimeOffRequests?: string;
  readonly allTimeOffTypes?: string;
  readonly allTimeoffReasons?: string;
  readonly allTimeoffStatuses?: string;
}

/** A row of one of the four lookup tables. Each table fills its own columns. */
export interface LookupNode {
  readonly '@id': string;
  readonly clientId?: number;
  readonly tcode?: string;
  readonly tofftypName?: string;
  readonly tofftypDesc?: string;
  readonly timeoffReasonDesc?: string;
  readonly timeoffReasonEto?: number;
  readonly timeoffStatusDesc?: string;
  readonly validateRsnDesc?: string;
  /** The service's own settings and translations, which the app never reads. */
  readonly [column: string]: unknown;
}

export type LookupTable = LinkedDocument<LookupNode>;

export type Balance = number | string | null;

/** Its one key is the day of the balances. */
export type BalancesNode = Readonly<
  Record<string, readonly { readonly tcode: string; readonly balance: Balance }[] | undefined>
>;

export type EligibilityDocument = LinkedDocument<{ readonly isMobileTorEligible?: boolean }>;
