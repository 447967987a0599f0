export interface FeatureFlags {
  readonly shiftSwaps: boolean;
  readonly availableShifts: boolean;
  /** The user has no schedule: its card and shortcuts are hidden. */
  readonly noSchedule: boolean;
  readonly availability: boolean;
  /** The health questionnaire. */
  readonly covidQuestions: boolean;
  /** The questionnaire is offered only round a shift. */
  readonly covidScheduleCheck: boolean;
  readonly covidV2: boolean;
  /** Minutes for which a fetched day stays fresh. */
  readonly freshLimit: number;
  /** Minutes before its start from which a shift cannot be swapped. */
  readonly swapDeadline: number;
  readonly hideMeals: boolean;
}

export const DEFAULT_CONFIG: FeatureFlags = {
  shiftSwaps: false,
  availableShifts: false,
  noSchedule: false,
  availability: false,
  covidQuestions: true,
  covidScheduleCheck: false,
  covidV2: false,
  freshLimit: 30,
  swapDeadline: 1440,
  hideMeals: false,
};

export const ConfigKey = Object.fromEntries(Object.keys(DEFAULT_CONFIG).map(key => [key, key])) as {
  readonly [Key in keyof FeatureFlags]: Key;
};
