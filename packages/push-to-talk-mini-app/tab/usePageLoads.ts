/*
 * Dispatches the requests that keep the lists current, and returns the flag and handler for a pull
 * to refresh. Separate effects answer to the focus, to the chosen filter and to the end of the
 * set-up; the first two do nothing while the user is off the clock. Loading is read back from the
 * store, not tracked here.
 */
import { useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { useEffect, useRef, useState } from 'react';
import { InteractionManager } from 'react-native';
import { type FilterType, FilterTypes } from '../shared/constants';
import { AssociateActions, AssociateSelectors } from '../state/associates';
import { GroupsActions, GroupsSelectors } from '../state/groups';
import { SpeechSelectors } from '../state/speech';
import { VoiceMessagingActions } from '../state/voiceMessaging';

/** Keeps the main screen's pages fresh: when it comes into view, when the page changes, and on a pull. */
export function usePageLoads(filter: FilterType) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isClockedIn = useSelector(AssociateSelectors.isUserClockedIn);

  useEffect(() => {
    if (!isFocused || !isClockedIn) return;
    // Waits for running animations, so that the request does not compete with a screen transition.
    // The cleanup cancels it if the focus goes first.
    const task = InteractionManager.runAfterInteractions(
      () => void dispatch(AssociateActions.associateListRequest()),
    );
    return () => task.cancel();
  }, [isFocused, isClockedIn, dispatch]);

  useEffect(() => {
    if (!isClockedIn) return;
    if (filter === FilterTypes.Roster) dispatch(AssociateActions.associateListRequest());
    if (filter !== FilterTypes.Messages) return;
    dispatch(VoiceMessagingActions.checkAndroidPermissions());
    dispatch(VoiceMessagingActions.fetchVoiceMessages());
    // Runs when the filter changes, the user clocks out or the screen unmounts, so no message
    // stays marked as playing or ready.
    return () => {
      dispatch(VoiceMessagingActions.audioPlaying(null));
      dispatch(VoiceMessagingActions.voiceReadyToPlay(null));
    };
  }, [filter, isClockedIn, dispatch]);

  // Opened off the clock, the screen could not know whether its user still has to choose a group.
  const isGroupCheckDue = useRef(!isClockedIn);
  const isSetUp = useSelector(
    state => !!AssociateSelectors.getPresenceData(state) && !SpeechSelectors.isDataLoading(state),
  );
  useEffect(() => {
    // The ref makes this a check of at most once per mount. Mounted on the clock, it starts as
    // false and the check never runs.
    if (!isGroupCheckDue.current || !isFocused || !isSetUp) return;
    isGroupCheckDue.current = false;
    dispatch(GroupsActions.checkSelectedGroups());
  }, [isFocused, isSetUp, dispatch]);

  const [wasPulled, setPulled] = useState(false);
  const isLoading = useSelector(
    state => AssociateSelectors.isFetchingAssociateList(state) || !GroupsSelectors.isGroupListReady(state),
  );
  useEffect(() => {
    if (wasPulled && !isLoading) setPulled(false);
  }, [wasPulled, isLoading]);

  function onRefresh() {
    // The requests go out before the flag is set, so that the store can already report loading
    // when the effect above runs. With the flag set and nothing loading, that effect clears it at
    // once.
    dispatch(AssociateActions.associateListRequest());
    dispatch(GroupsActions.pttGroupsRequest(true));
    setPulled(true);
  }

  return { refreshing: wasPulled, onRefresh };
}
