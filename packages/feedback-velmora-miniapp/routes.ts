/*
 * Defines the routes of the feedback screens with their parameters, and the two functions that
 * open a survey from elsewhere. The routes are nested: `Feedback` holds three navigators, and each
 * of these holds its own screens. The declaration at the end adds the outer routes to the shared
 * navigation, so that `navigate` checks their names and parameters.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import { navigate } from '@velmora/shared-navigation';

/** The names of the screens that led to the feedback. They are sent along with it. */
export type BreadCrumbs = readonly string[];

export interface ReferrerParams {
  readonly feedbackMiniAppReferrerBreadCrumbs?: BreadCrumbs;
}

/** What the service keeps for the request forms, in one language. */
export interface FeedbackWidgetConfig {
  readonly categories?: readonly string[];
}

export type SnackBarMessageType = 'error' | 'success';

/** The invitation, the thanks, or the reminder for someone who left early. */
export const SurveySaysDialogScreenStatus = { NEW: 'NEW', END: 'END', REMINDER: 'REMINDER' } as const;
/**
 * The type shares its name with the constant. It is built from the keys, so each key must equal
 * its value.
 */
export type SurveySaysDialogScreenStatus = keyof typeof SurveySaysDialogScreenStatus;

/**
 * Allows a route to be opened without parameters, or with an object that lacks some of them.
 * Screens therefore read them as `route.params?.name`.
 */
type Optional<Params> = Readonly<Partial<Params>> | undefined;

export type MainRoutes = {
  'feedbackNav.menu': Optional<{ snackbarMessage: SnackBarMessageType }>;
  'feedbackNav.asus': undefined;
  'feedbackNav.featureRequest': Optional<{ feedbackConfig: FeedbackWidgetConfig }>;
  'feedbackNav.reportBug': Optional<{ feedbackConfig: FeedbackWidgetConfig }>;
};

export type SurveyRoutes = { 'feedbackNav.surveyScreen': Optional<{ surveyId: string }> };
export type SurveySaysRoutes = { 'feedbackNav.surveySaysScreen': Optional<{ surveyId: string }> };

export type FeedbackRoutes = {
  Main: NavigatorScreenParams<MainRoutes>;
  Survey: NavigatorScreenParams<SurveyRoutes>;
  SurveySays: NavigatorScreenParams<SurveySaysRoutes>;
};

/**
 * These names are also written out in `OWN_ROUTES` of useCloseFeedback.ts, and `Feedback` is how
 * the main stack is found there and in rememberScreen.ts. A renamed route must change in those
 * places too.
 */
declare module '@velmora/shared-navigation' {
  interface Routes {
    /**
     * Opened either plainly or with a nested screen to go to; the breadcrumbs fit both.
     */
    Feedback: ReferrerParams | (NavigatorScreenParams<FeedbackRoutes> & ReferrerParams) | undefined;
    FeedbackDialogScreen: ReferrerParams | undefined;
    SurveySaysDialog: Optional<{ status: SurveySaysDialogScreenStatus; surveyId: string }>;
  }
}

/**
 * The outer `screen` picks the navigator and the inner one the screen within it. The id may be
 * left out here, unlike in `openSurveySays`.
 */
export const openAppSurvey = (surveyId?: string) =>
  navigate('Feedback', {
    screen: 'Survey',
    params: { screen: 'feedbackNav.surveyScreen', params: { surveyId } },
  });

export const openSurveySays = (surveyId: string) =>
  navigate('Feedback', {
    screen: 'SurveySays',
    params: { screen: 'feedbackNav.surveySaysScreen', params: { surveyId } },
  });
