/*
 * Names the routes of the main app and adds them, with the root routes, to the navigation
 * package's own route map. These are types alone and leave nothing to run.
 */
import type { RootRoutes } from '../navigation/rootRoutes';

export type TabRoute = 'home' | 'me' | 'myTeam' | 'inbox';

/**
 * `mainRoutes` is a record over this union, so a name added here does not compile until it has a
 * screen there.
 */
export type MainRouteName =
  | 'askDunmere'
  | 'PttGroupPreview'
  | 'PttTalkDialog'
  | 'PttJoinGroupDialog'
  | 'PTTDndConfirmation'
  | 'PTTFilterScreen'
  | 'PttStoreConfirmation'
  | 'PttVmOnboarding'
  | 'PttVoiceMessaging'
  | 'PttSearchScreen'
  | 'timeClock'
  | 'timeClockTabs'
  | 'newTor'
  | 'torSubmission'
  | 'torReview'
  | 'torInbox'
  | 'scheduleScreen'
  | 'Feedback'
  | 'Settings'
  | 'HealthSurveyNav'
  | 'WhatsNewModal'
  | 'FeedbackDialogScreen'
  | 'SurveySaysDialog'
  | 'WhatsNew'
  | 'FeatureRestrictions'
  | 'Impersonation'
  | 'AnniversaryListScreen'
  | 'Vantra'
  | 'ManagerApprovals'
  | 'itemInfo'
  | 'shelfAvailability';

declare module '@velmora/shared-navigation' {
  // The shell knows the names. The package behind a route narrows its parameters by declaring it again.
  interface Routes extends RootRoutes, Record<'tabs' | TabRoute | MainRouteName, object | undefined> {}
}
