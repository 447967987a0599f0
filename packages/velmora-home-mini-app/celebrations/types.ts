export interface CelebrationPerson {
  readonly fullName?: string;
  /** Both dates are written for showing. */
  readonly birthDate?: string;
  readonly hireDate?: string;
  readonly timeFrame?: number;
  /** "week", "month" or "year" */
  readonly timeUnit?: string;
  readonly jobTitle?: string;
  /** "online", "offline" or "absent", in any letter case. */
  readonly chatStatus?: string;
  /** The day of the celebration, as "YYYY-MM-DD". */
  readonly fullMatchingDisplayDate?: string;
  /** The same for anniversaries of the same length. */
  readonly key?: string | number;
}

export interface CelebrationGroup {
  readonly titleKey: 'today' | 'tomorrow';
  readonly data?: readonly CelebrationPerson[];
}

export interface Celebrations {
  readonly homeCardData: {
    readonly birthday?: CelebrationGroup;
    readonly anniversary?: CelebrationGroup;
    readonly canDrillDown?: boolean;
    readonly additionalFooterKey?: string;
    readonly moreCount?: number;
  };
  readonly localStoreDate?: string;
  readonly birthday?: { readonly hasData?: boolean; readonly birthdayList?: readonly CelebrationPerson[] };
  readonly anniversary?: {
    readonly hasData?: boolean;
    readonly anniversaryList?: readonly CelebrationPerson[];
  };
}

export interface CelebrationListParams {
  readonly localStoreDate?: string;
  readonly birthdayData?: Celebrations['birthday'];
  readonly anniversaryData?: Celebrations['anniversary'];
}

declare module '@velmora/shared-navigation' {
  interface Routes {
    AnniversaryListScreen: CelebrationListParams;
  }
}
