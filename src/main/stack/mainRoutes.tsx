/*
 * Maps each route name above the tabs to its screen, its stack options and, for some, a title key.
 * `MainStackNav` walks this table and registers one stack screen per entry. The record type
 * demands an entry for each `MainRouteName` and refuses other names. Header settings that several
 * routes share are constants, and the store tools go through `guarded`, which adds the clock-out
 * check while the table is built.
 */
import type { ParamListBase } from '@react-navigation/native';
import type { StackNavigationOptions, StackScreenProps } from '@react-navigation/stack';
import { AskDunmereMiniApp } from '@velmora/ask-dunmere-mini-app';
import { ExceptionMiniApp } from '@velmora/exception-mini-app';
import {
  FeedbackDialogScreen,
  FeedbackMiniApp,
  SurveySaysDialogScreen,
} from '@velmora/feedback-velmora-miniapp';
import { ImpersonationMiniApp } from '@velmora/impersonation-mini-app';
import { ItemInfoMiniApp } from '@velmora/iteminfo-mini-app';
import { ApprovalsMiniApp } from '@velmora/manager-approvals-miniapp';
import { Components as Ptt, Properties as PttOptions } from '@velmora/push-to-talk-mini-app';
import { ScheduleMiniApp } from '@velmora/schedule-mini-app';
import { SettingsMiniApp } from '@velmora/settings-mini-app';
import { ShelfAvailabilityMiniApp } from '@velmora/shelfavailability-mini-app';
import {
  NewTorScreen,
  TimeClockScreen,
  TimeClockTabs,
  TorInboxScreen,
  TorReviewScreen,
  TorSubmissionScreen,
} from '@velmora/time-clock-mini-app';
import { HealthSurveyMiniApp } from '@velmora/velmora-health-survey-mini-app';
import { Screens as HomeScreens } from '@velmora/velmora-home-mini-app';
import { CloseIcon } from '@velmora/xnr-shared-components/icons';
import type { ComponentType } from 'react';
import { bottomSheetTransitionOptions, modalTransitionOptions } from '../../navigation/options';
import type { t } from '../../texts';
import { FeatureRestrictionsScreen, WhatsNewModal, WhatsNewScreen } from '../../whatsNew';
import type { MainRouteName } from '../routes';
import { withClockOutGuard } from './ClockOutGuard';
import { ImpersonationHeader } from './ImpersonationHeader';

interface MainRoute {
  // biome-ignore lint/suspicious/noExplicitAny: each screen knows the parameters of its own route
  readonly screen: ComponentType<any>;
  /**
   * An object is used as it stands. A function is called with the navigation and route of the
   * screen, so its result can depend on the parameters.
   */
  readonly options:
    | StackNavigationOptions
    | ((props: StackScreenProps<ParamListBase>) => StackNavigationOptions);
  /**
   * A text key, not the text. `MainStackNav` translates it when it works out the options and
   * spreads it last, so it wins over a title in `options`. Where it is left out, such a title
   * stands.
   */
  readonly title?: Parameters<typeof t>[0];
}

/**
 * The stack draws no header for these, so a bar or a way back has to come from the screen itself.
 */
const noHeader = { headerShown: false };
/**
 * The direction follows the spread, so it holds whatever the shared options say. Without `as
 * const` it would widen to `string` and no longer fit the options type.
 */
const assistantSheet = { ...bottomSheetTransitionOptions, gestureDirection: 'vertical' } as const;
/**
 * `header` is a plain callback. Returning an element lets `ImpersonationHeader` read the store
 * with its own hooks.
 */
const withHeader: StackNavigationOptions = { header: props => <ImpersonationHeader {...props} /> };
// These pages render an impersonation strip of their own.
const timeClockPage: StackNavigationOptions = {
  // `ImpersonationHeader` spreads its props after the value from the store, so this one wins:
  // while the store says true, the kit's header still gets false.
  header: props => <ImpersonationHeader {...props} isImpersonated={false} />,
};
/**
 * The spread brings `header` along, so these pages keep the impersonation strip.
 */
const closablePage: StackNavigationOptions = {
  ...withHeader,
  // Only the picture of the back button changes, in the tint that the header passes in. What a
  // press does is left to the header.
  headerBackImage: ({ tintColor }) => <CloseIcon size={24} color={tintColor} />,
};

/**
 * Runs once per tool, so the wrapped component stays the same type across renders. The name is
 * shown untranslated at the end of the notice: `itemInfo` ends its text with "Item Info".
 */
const guarded = (tool: ComponentType, appName: string) => ({
  screen: withClockOutGuard(tool, appName),
  options: noHeader,
});

/** Every route above the tabs. Mini apps, pushes and the remote side menu open them by these names. */
export const mainRoutes: Readonly<Record<MainRouteName, MainRoute>> = {
  askDunmere: { screen: AskDunmereMiniApp, options: assistantSheet },

  PttGroupPreview: { screen: Ptt.GroupPreviewScreen, options: PttOptions.GroupPreviewNavProperties },
  PttTalkDialog: { screen: Ptt.DialogScreen, options: PttOptions.TalkDialogNavProperties },
  PttJoinGroupDialog: { screen: Ptt.JoinGroupScreen, options: PttOptions.JoinGroupNavProperties },
  PTTDndConfirmation: { screen: Ptt.DndConfirmationScreen, options: PttOptions.DndConfirmationNavProperties },
  PTTFilterScreen: { screen: Ptt.FilterScreen, options: PttOptions.FilterScreenNavProperties },
  PttStoreConfirmation: {
    screen: Ptt.StoreConfirmationScreen,
    options: PttOptions.StoreConfirmationNavProperties,
  },
  PttVmOnboarding: { screen: Ptt.VmOnboardingScreen, options: PttOptions.VmOnboardingNavProperties },
  PttVoiceMessaging: { screen: Ptt.VoiceMessagingScreen, options: PttOptions.VoiceMessagingNavProperties },
  PttSearchScreen: { screen: Ptt.SearchScreen, options: PttOptions.SearchNavProperties },

  timeClock: { screen: TimeClockScreen, options: timeClockPage },
  timeClockTabs: { screen: TimeClockTabs, options: timeClockPage },
  newTor: { screen: NewTorScreen, options: withHeader },
  torSubmission: { screen: TorSubmissionScreen, options: withHeader },
  torReview: { screen: TorReviewScreen, options: withHeader },
  torInbox: { screen: TorInboxScreen, options: withHeader },

  scheduleScreen: { screen: ScheduleMiniApp, options: noHeader },
  Feedback: { screen: FeedbackMiniApp, options: noHeader },
  Settings: { screen: SettingsMiniApp, options: noHeader },
  HealthSurveyNav: { screen: HealthSurveyMiniApp, options: noHeader },
  WhatsNewModal: { screen: WhatsNewModal, options: modalTransitionOptions },
  FeedbackDialogScreen: { screen: FeedbackDialogScreen, options: modalTransitionOptions },
  SurveySaysDialog: { screen: SurveySaysDialogScreen, options: modalTransitionOptions },
  WhatsNew: { screen: WhatsNewScreen, options: closablePage, title: 'navigation.whatsNew' },
  FeatureRestrictions: {
    screen: FeatureRestrictionsScreen,
    options: closablePage,
    title: 'navigation.featureRestrictions',
  },
  Impersonation: { screen: ImpersonationMiniApp, options: noHeader },
  AnniversaryListScreen: { screen: HomeScreens.CelebrationListScreen, options: noHeader },

  Vantra: guarded(ExceptionMiniApp, 'Vantra'),
  ManagerApprovals: guarded(ApprovalsMiniApp, 'Manager Approvals'),
  itemInfo: guarded(ItemInfoMiniApp, 'Item Info'),
  shelfAvailability: guarded(ShelfAvailabilityMiniApp, 'Shelf Availability'),
};
