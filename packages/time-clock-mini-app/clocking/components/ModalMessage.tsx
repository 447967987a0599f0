/*
 * Shows the current message of the store in a modal and carries out its buttons. The primary one
 * takes up the punch on offer and leads on to the override request or back to the punch dialog;
 * the secondary one, like closing, just dismisses. When the modal has gone, the follow-up runs and
 * the next message is asked for.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { Modal } from '@velmora/ui-components';
import { useAfterHiding } from '@velmora/ui-components/hooks';
import { useLastValue } from '../../components/useLastValue';
import { ClockAppSelectors } from '../../state/clockApp';
import { modalMessages } from '../../state/modalMessages';
import { useTranslated } from '../../texts';
import { resumePunchDialog, takeOfferedPunch } from '../workflows/openPunchDialog';
import { closeMessage, showNextMessage } from '../workflows/reportPunch';

interface ModalMessageProps {
  /** A message must not take the press that is meant for an open sheet. */
  readonly isHeldBack: boolean;
}

/** The time clock's one message, with the buttons that carry out what it offers. Others follow when it is closed. */
export function ModalMessage({ isHeldBack }: ModalMessageProps) {
  const dispatch = useDispatch();
  const translated = useTranslated();
  const isShown = useSelector(ClockAppSelectors.getShowModalMessage);
  const message =
    useLastValue(useSelector(ClockAppSelectors.getModalMessage), isShown) ??
    modalMessages.defaultModalMessage;
  const { afterHiding, onModalHide } = useAfterHiding();
  const hide = () => dispatch(closeMessage());

  function accept() {
    dispatch(takeOfferedPunch(message));
    // The override message is recognised by the text key of its second button, so another message
    // that used the same key would lead to 'torSubmission' as well.
    if (message.buttonText2 === modalMessages.torRequestOverride.buttonText2) navigate('torSubmission');
    else afterHiding(() => dispatch(resumePunchDialog()));
    hide();
  }

  const { headerText, minutes, buttonText, buttonText2 } = message;
  // With minutes and a second text the parts form one sentence, as "A 5 B"; otherwise the texts
  // that exist go on separate lines and the minutes are left out.
  const [first, second] = [message.bodyText1, message.bodyText2].map(translated);
  return (
    <Modal
      allowClosing
      backdropClose
      visible={isShown && !isHeldBack}
      title={translated(headerText)}
      content={
        minutes && second ? `${first} ${minutes} ${second}` : [first, second].filter(Boolean).join('\n')
      }
      primaryButton={buttonText ? { title: translated(buttonText), onPress: accept } : undefined}
      secondaryButton={buttonText2 ? { title: translated(buttonText2), onPress: hide } : undefined}
      onClose={hide}
      onModalHide={() => {
        onModalHide();
        dispatch(showNextMessage());
      }}
    />
  );
}
