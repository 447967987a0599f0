/*
 * Shows the requests of one department, lets the manager choose an action for each, and leads on
 * to the review. Choices go into the store by request id, and the review button follows from what
 * the store holds. The list is asked for on focus, so it is loaded again on return from the review
 * while the choices stay.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { RefreshControl } from '@velmora/ui-components/refreshControl';
import { ColorScale, PrimaryButton, shadowLarge } from '@velmora/xnr-shared-components';
import { useLayoutEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ApprovalsListItem } from '../components/ApprovalsListItem';
import { ErrorScreen, LoadingScreen, NoApporvalsScreen } from '../components/statusScreens';
import { logEvent } from '../services/reporting';
import { ApprovalsActions } from '../state/approvals';
import type { ApprovalRecord } from '../state/records';
import { ApprovalsSelectors, appConfigSelector, getApprovalsState } from '../state/selectors';
import { useTexts } from '../texts';
import type { ScreenProps } from './routes';
import { useRequestOnFocus } from './useRequestOnFocus';

/**
 * An id may be a number, so it is made a text before the search. Dividing by ten and rounding down
 * drops the last digit: 987 becomes 98.
 */
function openItemInfo({ id, gtin }: ApprovalRecord) {
  // Requests with a hyphen in their id come from a system that keeps the check digit.
  const upc = String(id).includes('-') ? Math.floor(gtin / 10) : gtin;
  navigate('itemInfo', { screen: 'item_info_information', params: { upc } });
}

export function ApprovalsScreen({ navigation, route }: ScreenProps<'approvals'>) {
  const { subWorkType, department } = route.params;
  const t = useTexts();
  const dispatch = useDispatch();
  const { approvals, approvalsFetching, approvalsError, noApprovals } = useSelector(getApprovalsState);
  // Selects a yes or no instead of the choices themselves, as the button needs nothing more.
  const hasChoices = useSelector(state => ApprovalsSelectors.getUpdatedManagerApprovals(state).length > 0);
  const enableIteminfo = useSelector(appConfigSelector.at('enableIteminfo'));

  // Choices belong to one visit of the list.
  useLayoutEffect(() => void dispatch(ApprovalsActions.listOpened()), [dispatch]);
  // The clearing above runs once when the screen is mounted, in a layout effect and so ahead of
  // ordinary effects. The review opens on top and leaves this screen mounted, which is why a
  // return from it clears nothing.
  const { showsSpinner, pull, retry } = useRequestOnFocus(
    ApprovalsActions.approvalsRequest(subWorkType, department),
    approvalsFetching,
  );

  function choose({ id }: ApprovalRecord, choice: string) {
    logEvent('approvals_chip_pressed', { choice });
    dispatch(ApprovalsActions.setManagerApprovalChoice(id, choice));
  }

  // Just the work type goes along as a param; the choices stay in the store.
  function review() {
    logEvent('review_approvals_button_pressed');
    navigation.navigate('reviewApprovals', { subWorkType });
  }

  // The order matters: the spinner hides whatever an earlier load left behind, and an empty result
  // goes before an error if both are set.
  if (showsSpinner) return <LoadingScreen />;
  if (noApprovals) return <NoApporvalsScreen {...pull} />;
  if (approvalsError) return <ErrorScreen {...pull} onRetry={retry} />;
  // Records without metadata have nothing to show and are left out. The button is disabled during
  // a reload as well, since the requests under the choices may be about to change.
  return (
    <>
      <FlatList
        style={styles.list}
        contentContainerStyle={styles.content}
        data={approvals.filter(({ metadata }) => metadata)}
        keyExtractor={({ id }) => String(id)}
        refreshControl={<RefreshControl {...pull} />}
        renderItem={({ item }) => (
          <ApprovalsListItem
            approval={item}
            onChoose={choose}
            onLookUp={enableIteminfo ? openItemInfo : undefined}
          />
        )}
      />
      <View style={styles.bar}>
        <PrimaryButton
          block
          testID="ma-review-approvals-btn"
          disabled={!hasChoices || approvalsFetching}
          onPress={review}
        >
          {t('approvals.reviewApprovals')}
        </PrimaryButton>
      </View>
    </>
  );
}

/**
 * The list takes the height that the bar leaves, so the button stays in view however long the list
 * is.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: 16 },
  bar: { ...shadowLarge, padding: 16, backgroundColor: ColorScale.white },
});
