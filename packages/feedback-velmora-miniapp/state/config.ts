import { remoteSection } from '@velmora/global-store';

type Texts<Key extends string> = Readonly<Record<Key, string>>;

export interface SurveySaysTranslation {
  readonly dialog: Texts<'title' | 'description' | 'subHeader' | 'button' | 'footer'>;
  readonly finished: Texts<'title' | 'description'>;
  readonly reminder: Texts<'title' | 'description'>;
  readonly card: Texts<'title' | 'description' | 'button' | 'footer'>;
}

/** The tab whose card offers a survey. */
export const DismissedTo = { HOME: 'home', INBOX: 'inbox' } as const;
export type DismissedTo = (typeof DismissedTo)[keyof typeof DismissedTo];

export interface SurveySaysSurveyConfig {
  readonly surveyId: string;
  /** After how many days a survey that was taken opens again. The key is spelt as the configuration has it. */
  readonly numberOfDaysBetweenSurvays?: number;
  /** "division-department-job". Without any, the survey is for everyone. */
  readonly jobCodes?: readonly string[];
  readonly dismissedTo?: DismissedTo;
  /** By language: "en", "es". */
  readonly translations?: Readonly<Record<string, Partial<SurveySaysTranslation>>>;
  /** Base64 of a JSON object: the answers to the hidden questions, by their keys. */
  readonly hiddenAnswersEncoded?: string;
}

export const getFeedbackConfig = remoteSection('feedback', {
  enableSurveySaysSurveys: false,
  enableAppInitiatedSurveys: false,
  enableJobCodeTargeting: false,
  opinaraSurveys: [] as readonly SurveySaysSurveyConfig[],
  surveyPriority: [] as readonly string[],
  surveyDelayTimeSeconds: 1800,
});
