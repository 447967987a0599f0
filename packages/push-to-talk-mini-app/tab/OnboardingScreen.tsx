/*
 * Shows an introduction and, where a group has to be chosen first, leads on to the group dialog.
 * `start` either finishes at once or sets `isJoining` and opens the dialog; the effect then waits
 * until the store reports success or failure, and both end in `finish`. A spinner replaces the
 * introduction while data load or a group action runs, but `isJoining` lives in the outer
 * component and survives that.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { PrimaryButton, Spinner } from '@velmora/xnr-shared-components';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { ClockedOutAlert, ImpersonationBanner, MessageBanner } from '../components/banners';
import { Images } from '../images';
import { AssociateSelectors } from '../state/associates';
import { GroupsSelectors } from '../state/groups';
import { OnboardingActions } from '../state/onboarding';
import { SpeechSelectors } from '../state/speech';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors, Fonts } from '../theme';

/**
 * The button needs both a clocked-in user and associates without an error. After an error the main
 * text tells the failure and the sub text goes; clocked out, the alert is shown whether or not
 * there was an error.
 */
function Introduction({ onStart }: { readonly onStart: () => void }) {
  const t = useTexts();
  const isClockedIn = useSelector(AssociateSelectors.isUserClockedIn);
  const hasFailed = !!useSelector(AssociateSelectors.getAssociatesError);
  const { centeredText } = ApplicationStyles;

  return (
    <>
      <View style={styles.pictureArea}>
        <Image aria-hidden source={Images.myTeam} resizeMode="contain" style={styles.picture} />
      </View>
      <View style={styles.textArea}>
        <Text style={[Fonts.name, centeredText]}>
          {t(hasFailed ? 'roster.failure' : 'landingScreen.onboardingMainText')}
        </Text>
        {!hasFailed && (
          <Text style={[styles.subText, centeredText]}>{t('landingScreen.onboardingSubText')}</Text>
        )}
        {!isClockedIn && <ClockedOutAlert />}
        {isClockedIn && !hasFailed && (
          <PrimaryButton testID="getStartedButton" onPress={onStart} style={styles.button}>
            {t('landingScreen.getStarted')}
          </PrimaryButton>
        )}
      </View>
    </>
  );
}

/** The first use on a device, and the way to the group picker for whoever is in no group. */
export function OnboardingScreen({ onDone }: { readonly onDone: () => void }) {
  const dispatch = useDispatch();
  const [isJoining, setJoining] = useState(false);
  // Both conditions are needed: without a joinable group the dialog would have nothing to offer,
  // so `start` finishes directly.
  const mustChoose = useSelector(
    state => AssociateSelectors.needsGroup(state) && GroupsSelectors.getJoinableGroups(state).length > 0,
  );
  const hasJoined = useSelector(GroupsSelectors.postPttHomeGroupSuccess);
  const joinFailed = useSelector(GroupsSelectors.postPttHomeGroupFailure);
  // The group id is compared with null, not tested for truth, so an id of 0 would count as a
  // running action too.
  const isBusy = useSelector(
    state => SpeechSelectors.isDataLoading(state) || GroupsSelectors.getGroupIdCurrentAction(state) !== null,
  );

  function finish() {
    dispatch(OnboardingActions.setOnboardingDisplayedStorage());
    onDone();
  }

  function start() {
    if (!mustChoose) return finish();
    setJoining(true);
    navigate('PttJoinGroupDialog');
  }

  // An effect event sees the latest `finish` without being a dependency. As a dependency, `finish`
  // would be new at each render and run the effect again.
  const onJoinEnded = useEffectEvent(finish);
  useEffect(() => {
    // A join counts only after `start` was pressed here; an outcome that arrives without it does
    // not end the introduction.
    if (isJoining && (hasJoined || joinFailed)) onJoinEnded();
  }, [isJoining, hasJoined, joinFailed]);

  return (
    <View style={ApplicationStyles.screen}>
      <MessageBanner retryOptions />
      <ImpersonationBanner />
      {isBusy ? (
        <View style={ApplicationStyles.centered}>
          <Spinner />
        </View>
      ) : (
        <Introduction onStart={start} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pictureArea: { flex: 2, padding: 16, backgroundColor: Colors.primaryBlue },
  picture: { flex: 1, width: '100%', height: '100%' },
  // At least a third, and as much more as its texts need.
  textArea: {
    minHeight: '33%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 16,
    paddingBottom: 32,
  },
  subText: { ...Fonts.medium, color: Colors.warningBoxTextColor },
  button: { marginTop: 16 },
});
