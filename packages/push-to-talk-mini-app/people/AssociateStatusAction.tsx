/*
 * Works out which button, if any, a row offers for an associate or for the group they called in.
 * The checks run from the broadest to the narrowest: whether the user may talk at all, whether a
 * message fits better, whether the person should be left alone, and last whether the talk button
 * is active or dimmed. Their order matters, as the later ones count on the earlier ones having
 * returned.
 */
import { useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { LinkButton, SecondaryButton } from '@velmora/xnr-shared-components';
import type { OnTalkBlocked } from '../components/TalkBlockedDialog';
import { ImPresenceEnum, TalkBlockedReason } from '../shared/constants';
import { getFullName, getPresence, isClockedIn, isDndPresence } from '../shared/people';
import type { PttAssociate } from '../shared/types';
import { AssociateSelectors } from '../state/associates';
import { DndSelectors } from '../state/dnd';
import { OnboardingSelectors } from '../state/onboarding';
import { enablePushToTalkFlag } from '../state/remoteConfig';
import { SpeechSelectors } from '../state/speech';
import { VoiceMessagingSelectors } from '../state/voiceMessaging';
import { useTexts } from '../texts';
import { ApplicationStyles } from '../theme';

interface Props {
  readonly associate: PttAssociate;
  /** The row stands for the group in which the associate called. */
  readonly groupName?: string;
  readonly onTalk: () => void;
  readonly onTalkBlocked?: OnTalkBlocked;
}

/** The one thing that can be done with a colleague just now: talk, leave a message, or nothing. */
export function AssociateStatusAction({ associate, groupName, onTalk, onTalkBlocked }: Props) {
  const t = useTexts();
  const mayTalk = useSelector(
    state => enablePushToTalkFlag(state) && AssociateSelectors.isUserInRoster(state),
  );
  const mayLeaveMessage = useSelector(VoiceMessagingSelectors.getVmEnabledForCurrentUser);
  const knowsMessages = useSelector(OnboardingSelectors.getVmOnboardingHasBeenDisplayed);
  const isAvailable = useSelector(SpeechSelectors.isPTTAvailable);
  const isDndActive = useSelector(DndSelectors.getDndModeActive);

  const isGroup = groupName !== undefined;
  const presence = getPresence(associate);
  // A person needs a known presence and must be clocked in, unless the user may leave messages. So
  // a clocked-out colleague still passes for a user with voice messaging, and gets no button
  // otherwise.
  const canBeCalled = isGroup || (!!presence && (isClockedIn(associate) || mayLeaveMessage));
  if (!mayTalk || !canBeCalled) return null;

  // The user's own do-not-disturb counts here too. In a group row the message goes to the
  // associate who called, not to the group.
  if (mayLeaveMessage && (isDndActive || presence === ImPresenceEnum.Offline || isDndPresence(presence))) {
    return (
      <LinkButton
        small
        aria-label={`${t('associateStatus.leaveMessage')}: ${getFullName(associate)}`}
        onPress={() => navigate(knowsMessages ? 'PttVoiceMessaging' : 'PttVmOnboarding', { associate })}
      >
        {t('associateStatus.leaveMessage')}
      </LinkButton>
    );
  }
  // A group is never busy.
  const status = isGroup ? ImPresenceEnum.Online : presence;
  // Do-not-disturb reaches this point only when no message can be left, and then nothing is
  // offered. A meal blocks a talk to the person but not to the group.
  if (isDndPresence(status) || (associate.isAtMeal && !isGroup)) return null;

  const isBusy = status === ImPresenceEnum.Busy;
  // Offline still allows a talk. For a person it gets this far only when the user may not leave
  // messages, since the branch above has taken the other case.
  const talkDisabled =
    !isAvailable || !(status === ImPresenceEnum.Offline || status === ImPresenceEnum.Online);
  const busyReason = isBusy ? TalkBlockedReason.Busy : undefined;
  // An engine that is not ready outranks a busy colleague: with both, the reason is `NotReady`.
  const disabledReason = isAvailable ? busyReason : TalkBlockedReason.NotReady;
  const label = t(isBusy ? 'associateStatus.busy' : 'associateStatus.talk');
  // The button is dimmed instead of disabled, so that a press still arrives and `onTalkBlocked`
  // can tell the reason.
  return (
    <SecondaryButton
      small
      aria-label={`${label}: ${groupName ?? getFullName(associate)}`}
      style={talkDisabled && ApplicationStyles.dimmed}
      onPress={() => (talkDisabled ? onTalkBlocked?.(disabledReason, associate) : onTalk())}
    >
      {label}
    </SecondaryButton>
  );
}
