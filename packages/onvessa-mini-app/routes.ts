/*
 * Names the mini app's screens, types them for the shared navigation, and joins the opening of a
 * screen with its report.
 */
import { navigate } from '@velmora/shared-navigation';
import { logEvent } from './services/reporting';

/**
 * `undefined` as the value means that no screen here takes parameters.
 */
export type OnvessaRoutes = Record<
  | 'onvessaGuestHome'
  | 'onvessaBenefits'
  | 'onvessaOurHistory'
  | 'onvessaCultures'
  | 'onvessaSplash'
  | 'onvessaCandidateHome'
  | 'onvessaCustomizeGear'
  | 'onvessatipsDay1'
  | 'onvessaWhatToWear'
  | 'onvessaWhatToBring'
  | 'onvessaCandidateFeedback'
  | 'onvessaCandidateProfile'
  | 'onvessaFaqScreen'
  | 'onvessaCandidateExplore'
  | 'onvessaCandidateBenefits'
  | 'onvessaCovidScreen',
  undefined
>;

declare module '@velmora/shared-navigation' {
  // Merged into the shared interface, so that `navigate` accepts these names.
  interface Routes extends OnvessaRoutes {}
}

/** Opens a screen, and counts the press. */
export function open(route: keyof OnvessaRoutes, event: string) {
  logEvent(event);
  navigate(route);
}
