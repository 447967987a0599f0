/*
 * Names the health screens and their parameters for the shared navigation, and wraps opening and
 * leaving them. The module declaration adds the navigator to the shared route types, so that
 * navigate accepts its name and checks the screen and parameters.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import { navigate } from '@velmora/shared-navigation';

export interface HealthParams {
  /** The tab to which closing leads; "me" unless given. */
  readonly originalScreen?: 'home' | 'me';
  /** The summary follows a submission. */
  readonly thankYou?: boolean;
}

export type HealthRoutes = Record<
  'healthNav.summary' | 'healthNav.summaryV2' | 'healthNav.Questionnaire',
  HealthParams | undefined
>;

declare module '@velmora/shared-navigation' {
  interface Routes {
    HealthSurveyNav: NavigatorScreenParams<HealthRoutes> | undefined;
  }
}

export const summaryRoute = (isV2: boolean) => (isV2 ? 'healthNav.summaryV2' : 'healthNav.summary');

export const openHealth = (screen: keyof HealthRoutes, params?: HealthParams) =>
  navigate('HealthSurveyNav', { screen, params });

/**
 * Without parameters, or without an original screen in them, this leads to "me".
 */
export const leaveHealth = (params?: HealthParams) => navigate(params?.originalScreen ?? 'me');
