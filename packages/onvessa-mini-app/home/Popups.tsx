import { useDispatch, useSelector } from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import { Modal } from '@velmora/ui-components';
import { useState } from 'react';
import { getCandidateDataJson } from '../content/candidateHome';
import { open } from '../routes';
import { getNotificationData, notificationActions } from '../state/notification';
import { type Notice, noticeFor, type Orientation } from './orientation';
import { signOutFromHome } from './signOutFromHome';

interface NotificationModalProps extends Notice {
  readonly onButtonPress: () => void;
  /** Without it the button is the only way out. */
  readonly onClosePress?: () => void;
}

function NotificationModal({
  header,
  desc,
  buttonTitle,
  onButtonPress,
  onClosePress,
}: NotificationModalProps) {
  function press() {
    onClosePress?.();
    onButtonPress();
  }

  return (
    <Modal
      visible
      title={header}
      content={desc}
      allowClosing={!!onClosePress}
      backdropClose={!!onClosePress}
      onClose={onClosePress}
      primaryButton={buttonTitle ? { title: buttonTitle, onPress: press } : undefined}
    />
  );
}

/** One at a time, the most pressing first. Each has its own key, since a modal that was closed stays closed. */
export function Popups({ orientation }: { readonly orientation: Orientation }) {
  const dispatch = useDispatch();
  const language = useLanguage();
  const texts = getCandidateDataJson(language);
  const push = useSelector(getNotificationData);
  const notice = push && noticeFor(push, texts, language);
  const [remindsOfTomorrow, setRemindsOfTomorrow] = useState(orientation.isTomorrow);

  if (orientation.isOver)
    return <NotificationModal key="over" {...texts.popup} onButtonPress={signOutFromHome} />;
  if (notice)
    return (
      <NotificationModal
        key="push"
        {...notice}
        onButtonPress={() => open('onvessaCustomizeGear', 'ntfcn_gear_btn_clicked')}
        onClosePress={() => dispatch(notificationActions.notificationReset())}
      />
    );
  if (!remindsOfTomorrow || !orientation.isTomorrow) return null;
  return (
    <NotificationModal
      key="tomorrow"
      header={texts.popup2.header2}
      desc={texts.popup2.desc2}
      buttonTitle={texts.popup2.buttonTitle2}
      onButtonPress={() => open('onvessaWhatToBring', 'ntfcn_wtb_btn_clicked')}
      onClosePress={() => setRemindsOfTomorrow(false)}
    />
  );
}
