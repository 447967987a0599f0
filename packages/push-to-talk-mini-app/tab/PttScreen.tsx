/*
 * Lays out the tab: banners, then one scroll view with the DND card, the filter bar and three
 * pages, and toasts outside it. The selected filter in the store decides which page is visible and
 * is also handed to `usePageLoads`, which supplies the props of the pull gesture. Bar and pages
 * exist only for a clocked-in user with the roster flag on. The pages share one scroll position,
 * so a change of filter jumps back to the top.
 */
import { useSelector } from '@velmora/global-store';
import { RefreshControl } from '@velmora/ui-components/refreshControl';
import { type ReactNode, useRef } from 'react';
import { Platform, type ScrollView, StyleSheet, View } from 'react-native';
import { ClockedOutAlert, ImpersonationBanner, MessageBanner } from '../components/banners';
import { ToastNotificationArea } from '../components/Toast';
import { RowsScrollView } from '../components/WindowedRows';
import { RecentCallsPage } from '../roster/RecentCallsPage';
import { RosterPage } from '../roster/RosterPage';
import { FilterTypes } from '../shared/constants';
import { AssociateSelectors } from '../state/associates';
import { isServiceAccount } from '../state/coreState';
import { FilterSelectors } from '../state/filter';
import { enableRosterFlag } from '../state/remoteConfig';
import { ToastNotificationType } from '../state/toastNotifications';
import { ApplicationStyles } from '../theme';
import { VoiceMessagesPage } from '../voiceMessages/VoiceMessagesPage';
import { DndCard } from './DndCard';
import { DndToast } from './DndToast';
import { FilterBar } from './FilterBar';
import { usePageLoads } from './usePageLoads';

/**
 * Counts the scroll view's children from 0: DndCard is 0, the View around the filter bar is 1. A
 * new child above the bar must move this number.
 */
const FILTER_BAR_INDEX = [1];

/** Hidden, not removed: a page keeps its state while another is shown. */
const Page = ({ shown, children }: { readonly shown: boolean; readonly children: ReactNode }) => (
  <View style={[ApplicationStyles.page, !shown && styles.hidden]}>{children}</View>
);

export function PttScreen() {
  const scrollView = useRef<ScrollView>(null);
  const filter = useSelector(FilterSelectors.getSelectedFilter);
  // The roster gets this instead of `filter`, so it keeps its list while Recent or Messages is
  // selected.
  const statusFilter = useSelector(FilterSelectors.getSelectedStatusFilter);
  const isClockedIn = useSelector(AssociateSelectors.isUserClockedIn);
  const isRosterOn = useSelector(enableRosterFlag);
  const isShared = useSelector(isServiceAccount);
  const pull = usePageLoads(filter);

  const showsPages = isClockedIn && isRosterOn;
  // Defined by exclusion, so that any status filter lands on the roster page and only Recent and
  // Messages do not.
  const isOnRoster = filter !== FilterTypes.Recent && filter !== FilterTypes.Messages;
  const mayPull = isOnRoster && !isShared;
  // iOS knows no `enabled`. Elsewhere, taking the control away would build all pages anew.
  const refreshControl =
    mayPull || Platform.OS !== 'ios' ? <RefreshControl {...pull} enabled={mayPull} /> : undefined;
  const scrollToTop = () => scrollView.current?.scrollTo({ y: 0, animated: false });

  // The View around the bar is rendered even when it is empty. React Native drops `false` children
  // before it counts, so without that View the clocked-out notice would move to index 1 and stick.
  // Clocking out removes the pages altogether, and their local state with them, whereas a filter
  // change only hides them.
  return (
    <View style={[ApplicationStyles.screen, styles.clipped]}>
      <MessageBanner retryOptions />
      <ImpersonationBanner />
      <RowsScrollView ref={scrollView} stickyHeaderIndices={FILTER_BAR_INDEX} refreshControl={refreshControl}>
        <DndCard />
        <View>{showsPages && <FilterBar onFilterChange={scrollToTop} />}</View>
        {showsPages && (
          <View>
            <Page shown={isOnRoster}>
              <RosterPage activeFilter={statusFilter} scrollToTop={scrollToTop} />
            </Page>
            <Page shown={filter === FilterTypes.Recent}>
              <RecentCallsPage />
            </Page>
            <Page shown={filter === FilterTypes.Messages}>
              <VoiceMessagesPage />
            </Page>
          </View>
        )}
        {!isClockedIn && (
          <View style={styles.notice}>
            <ClockedOutAlert />
          </View>
        )}
      </RowsScrollView>
      {showsPages && <DndToast />}
      <ToastNotificationArea notificationType={ToastNotificationType.HOME} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Toasts slide in from below the screen.
  clipped: { overflow: 'hidden' },
  hidden: { display: 'none' },
  notice: { paddingHorizontal: 16 },
});
