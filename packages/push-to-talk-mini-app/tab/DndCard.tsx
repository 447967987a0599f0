/*
 * Draws a card with the user's name, avatar and status and, when it can be used, the switch of
 * their walkie-talkie. `DndCard` reads the store and gets its status text key from
 * `DndStatusText`. `DndSwitch` asks for the change and shows a spotlight that explains the switch
 * once. The toggle stands for the walkie-talkie and not for do-not-disturb, so its value is the
 * reverse of `isOff`.
 */
import { useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { Spotlight } from '@velmora/ui-components/spotlight';
import { Toggle } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar } from '../components/Avatar';
import { getFullName } from '../shared/people';
import type { PttAssociate } from '../shared/types';
import { AssociateSelectors } from '../state/associates';
import { getUser } from '../state/coreState';
import { DndSelectors, requestWalkieOff } from '../state/dnd';
import { OnboardingActions, OnboardingSelectors } from '../state/onboarding';
import { isWalkieEnabled } from '../state/remoteConfig';
import { SpeechSelectors } from '../state/speech';
import { type PttTextKey, useTexts } from '../texts';
import { ApplicationStyles, Colors, Fonts } from '../theme';

/** The screen has come to rest by then, and the spotlight can measure the switch. */
const SPOTLIGHT_DELAY_MS = 500;

/**
 * A plain function that returns a text key, not a component. The first check that holds wins:
 * somebody at a meal with do-not-disturb active is shown as at a meal, and with push-to-talk
 * disabled an associate is shown as unavailable whatever else is true. `active` counts only for a
 * person who is clocked in and not at a meal.
 */
function DndStatusText(active: boolean, associate: PttAssociate | null, pttEnabled: boolean): PttTextKey {
  if (!associate) return 'common.blank';
  if (!pttEnabled) return 'associateStatus.unavailable';
  if (associate.isAtMeal) return 'associateStatus.atMeal';
  if (!associate.clockedIn) return 'common.clockedOut';
  return active ? 'associateStatus.dndActive' : 'associateStatus.available';
}

function DndSwitch({ isOff }: { readonly isOff: boolean }) {
  const t = useTexts();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const changeInProgress = useSelector(DndSelectors.getChangeInProgress);
  const wasWarned = useSelector(DndSelectors.getHasActivationWarningBeenDisplayed);
  const wasExplained = useSelector(OnboardingSelectors.getDndSpotlightHasBeenDisplayed);
  const [showsSpotlight, setShowsSpotlight] = useState(false);

  // The timer runs only while the screen has the focus and the spotlight is still unexplained.
  // Losing the focus within the 500 ms clears it, and coming back starts the full delay again. The
  // clean-up also stops it when the switch goes away.
  useEffect(() => {
    if (wasExplained || !isFocused) return;
    const timer = setTimeout(() => setShowsSpotlight(true), SPOTLIGHT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [wasExplained, isFocused]);

  // Turning the walkie-talkie on again needs no question: with `isOff` true this requests false.
  // Turning it off leads to the confirmation screen until the warning has been displayed, and
  // after that requests true directly. The toggle keeps no value of its own, so it moves only when
  // `isOff` changes in the store.
  function toggle() {
    if (isOff || wasWarned) dispatch(requestWalkieOff(!isOff));
    else navigate('PTTDndConfirmation', {});
  }

  // `showsSpotlight` stays true once the timer has fired, so focus and flag are tested again here;
  // otherwise the spotlight would remain when the user moves to another screen. Closing only hides
  // it, and the action that records it goes out when the modal has hidden.
  return (
    <Spotlight
      visible={showsSpotlight && isFocused && !wasExplained}
      message={t('dndSwitch.message')}
      placement="bottom-left"
      pointerConfig={{ buttonText: t('dndSwitch.button') }}
      onClose={() => setShowsSpotlight(false)}
      onModalHide={() => dispatch(OnboardingActions.setDndSpotlightDisplayedStorage())}
    >
      <Toggle
        aria-label={t('dndSwitch.label')}
        value={!isOff}
        disabled={changeInProgress}
        onValueChange={toggle}
      />
    </Spotlight>
  );
}

/** The user's name and status, with the switch of their walkie-talkie. */
export function DndCard() {
  const t = useTexts();
  const displayName = useSelector(getUser)?.displayName;
  const associate = useSelector(AssociateSelectors.getCurrentAssociate);
  const pttEnabled = useSelector(isWalkieEnabled);
  const isAvailable = useSelector(SpeechSelectors.isPTTAvailable);
  const isOff = useSelector(DndSelectors.getDndModeActive);
  // Without a display name an empty card keeps the place. This return must stay below the hooks,
  // since React needs the same hooks in each render.
  if (!displayName) return <View style={styles.card} />;

  const fullName = getFullName(associate) || displayName;
  const status = DndStatusText(isOff, associate, pttEnabled);
  // "On" would promise that talks are heard.
  const isConnecting = status === 'associateStatus.available' && !isAvailable;
  // The switch needs push-to-talk enabled and an associate who is clocked in. `isOff` is accepted
  // in place of availability, because otherwise a user whose walkie-talkie is off and unavailable
  // would have no switch to turn it on again.
  return (
    <View style={styles.card}>
      <Avatar fullName={fullName} associate={pttEnabled ? associate : null} />
      <View style={ApplicationStyles.fill}>
        <Text numberOfLines={1} style={Fonts.name}>
          {fullName}
        </Text>
        <Text style={Fonts.detail}>{t(isConnecting ? 'associateStatus.connecting' : status)}</Text>
      </View>
      {pttEnabled && associate?.clockedIn && (isAvailable || isOff) && <DndSwitch isOff={isOff} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 77,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: Colors.white,
    borderBottomWidth: 1,
    borderBottomColor: Colors.borderLight,
  },
});
