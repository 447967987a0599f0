/*
 * Chooses which single pop-up lies over the home page. Pushes arrive through the store and are
 * copied into local state, one slot for orientation news and one for gear, while the other two
 * pop-ups follow from `orientation`. The returns at the end of `Popups` set the priority: over,
 * news, gear, tomorrow. Dismissing one lets the next in line appear.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import { Modal } from '@velmora/ui-components';
import { useEffect, useState } from 'react';
import { getCandidateDataJson } from '../content/candidateHome';
import { open } from '../routes';
import {
  isAboutGear,
  isAboutOrientation,
  type NotificationData,
  notificationActions,
  notificationSelectors,
} from '../state/notification';
import { type Notice, noticeFor, type Orientation } from './orientation';
import { signOutFromHome } from './signOutFromHome';

interface NotificationModalProps extends Notice {
  /**
   * The button needs both this handler and a `buttonTitle`. News is shown without a handler, so it
   * can be closed but has no button.
   */
  readonly onButtonPress?: () => void;
  /** Without it the button is the only way out. */
  readonly onClosePress?: () => void;
}

const NotificationModal = ({
  header,
  desc,
  buttonTitle,
  onButtonPress,
  onClosePress,
}: NotificationModalProps) => (
  <Modal
    visible
    testID="NotificationModal"
    title={header}
    content={desc}
    allowClosing={!!onClosePress}
    backdropClose={!!onClosePress}
    onClose={onClosePress}
    primaryButton={
      buttonTitle && onButtonPress
        ? { title: buttonTitle, onPress: onButtonPress, testID: 'associateLoginButton' }
        : undefined
    }
  />
);

/** The latest push of one kind, until it is dismissed. A push of another kind does not take its pop-up away. */
function useWaitingPush(isOfKind: (push: NotificationData) => boolean) {
  const latest = useSelector(notificationSelectors.getNotification).notificationData;
  const [waiting, setWaiting] = useState<NotificationData>();

  // `isOfKind` must keep its identity between renders, as the two imported functions do. An inline
  // function would run the effect on every render and bring back a dismissed push that is still
  // the latest.
  useEffect(() => {
    if (latest && isOfKind(latest)) setWaiting(latest);
  }, [latest, isOfKind]);

  return [waiting, () => setWaiting(undefined)] as const;
}

/** One at a time, the most pressing first. Each has its own key, since a modal that was closed stays closed. */
export function Popups({ orientation }: { readonly orientation: Orientation }) {
  const dispatch = useDispatch();
  const language = useLanguage();
  const texts = getCandidateDataJson(language);
  const [news, dismissNews] = useWaitingPush(isAboutOrientation);
  const [gearReminder, dismissGearReminder] = useWaitingPush(isAboutGear);
  // The starting value is read on mount only. The present `isTomorrow` is checked again before the
  // reminder is drawn, so it disappears when the day turns.
  const [remindsOfTomorrow, setRemindsOfTomorrow] = useState(orientation.isTomorrow);
  // A push whose title `noticeFor` does not know gives undefined, and the next pop-up in line gets
  // its turn.
  const notice = news && noticeFor(news, texts, language);

  // Clearing the local copy is not enough: a new mount reads the latest push from the store again,
  // so that is reset as well.
  function closePush(dismiss: () => void) {
    dismiss();
    dispatch(notificationActions.notificationReset());
  }

  function openGear() {
    dismissGearReminder();
    open('onvessaCustomizeGear', 'ntfcn_gear_btn_clicked');
  }

  function openWhatToBring() {
    setRemindsOfTomorrow(false);
    open('onvessaWhatToBring', 'ntfcn_wtb_btn_clicked');
  }

  // No `onClosePress` is given, so signing out is the one action offered here.
  if (orientation.isOver)
    return <NotificationModal key="over" {...texts.popup} onButtonPress={signOutFromHome} />;
  if (notice) return <NotificationModal key="news" {...notice} onClosePress={() => closePush(dismissNews)} />;
  if (gearReminder)
    return (
      <NotificationModal
        key="gear"
        {...texts.popup3}
        onButtonPress={openGear}
        onClosePress={() => closePush(dismissGearReminder)}
      />
    );
  if (!remindsOfTomorrow || !orientation.isTomorrow) return null;
  return (
    <NotificationModal
      key="tomorrow"
      header={texts.popup2.header2}
      desc={texts.popup2.desc2}
      buttonTitle={texts.popup2.buttonTitle2}
      onButtonPress={openWhatToBring}
      onClosePress={() => setRemindsOfTomorrow(false)}
    />
  );
}
