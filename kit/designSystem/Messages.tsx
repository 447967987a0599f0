/*
 * Shows the library's banners, inline messages and snackbars with a short and a long text. The
 * section keeps no state: it picks both texts in the page's language and passes them to the
 * components as children. The long text shows how a component copes with more than one line.
 */
import {
  Alert,
  AlertError,
  AlertInfo,
  AlertInfo2,
  AlertInfo3,
  CheckCircleIcon,
  ExclamationCircleIcon,
  InfoCircleIcon,
  Message,
  MessageError,
  MessageSuccess,
  MessageWarning,
  Snackbar,
  WarningIcon,
} from '@velmora/xnr-shared-components';
import { Example, Section } from '../Section';
import { useSample } from '../samples';

/**
 * Shared by all four snackbars to ask for no margin around them, since they stand in a list here.
 */
const NO_MARGIN = { margin: 0 };

export function Messages() {
  const sample = useSample();
  // Also serves as the caption of a button, so one snackbar has to fit a long text beside a long
  // caption.
  const short = sample('Your punch was saved.', 'Se guardó tu marcación.');
  const long = sample(
    'You are offline. Your shifts will load as soon as you are back on the network.',
    'No tienes conexión. Tus turnos se cargarán en cuanto vuelvas a conectarte a la red.',
  );
  // The shorthand object pairs each banner with its name, which becomes its key, and keeps the
  // order in which they are written.
  return (
    <Section title="Messages">
      <Example name="Alert, AlertInfo, AlertInfo2, AlertInfo3, AlertError">
        {Object.entries({ Alert, AlertInfo, AlertInfo2, AlertInfo3, AlertError }).map(([name, Banner]) => (
          <Banner key={name} icon={<InfoCircleIcon />}>
            {short}
          </Banner>
        ))}
        <Alert>{long}</Alert>
      </Example>
      <Example name="Message, MessageSuccess, MessageWarning, MessageError">
        <Message>{short}</Message>
        <MessageSuccess icon={<CheckCircleIcon />}>{short}</MessageSuccess>
        <MessageWarning icon={<WarningIcon color="#662b0d" />}>{long}</MessageWarning>
        <MessageError icon={<ExclamationCircleIcon />}>{long}</MessageError>
      </Example>
      <Example name="Snackbar: plain, with an action, a long one, a disabled one">
        <Snackbar style={NO_MARGIN}>{long}</Snackbar>
        <Snackbar style={NO_MARGIN} button={{ caption: sample('Got It', 'Entendido') }}>
          {short}
        </Snackbar>
        <Snackbar style={NO_MARGIN} button={{ caption: short }}>
          {long}
        </Snackbar>
        <Snackbar style={NO_MARGIN} button={{ caption: sample('Details', 'Detalles'), disabled: true }}>
          {short}
        </Snackbar>
      </Example>
    </Section>
  );
}
