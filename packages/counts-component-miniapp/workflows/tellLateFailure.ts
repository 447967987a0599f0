import { put, type Workflow } from '@velmora/global-store/effects';
import { navContainerProps, navigate } from '@velmora/shared-navigation';
import { LateFailuresActions } from '../state/lateFailures';

const CARD = 'Core.AlertModal';

let screens = 0;

/** Notes a screen that shows the failures itself. Returns the way to stop. */
export function registerScreen() {
  screens += 1;
  return () => {
    screens -= 1;
  };
}

/** A card over whatever is on show; the PIN prompt holds it back. One that is still open goes on with what it says. */
function openCard(title: string, message: string) {
  const { name, params } = navContainerProps.ref.getCurrentRoute() ?? {};
  const open = name === CARD ? (params as { title: string; message: string }) : undefined;
  navigate(
    CARD,
    open ? { title: open.title, message: `${open.message}\n\n${title}: ${message}` } : { title, message },
  );
}

/** For what was sent from a screen that its associate has left: it must not fail without a word. */
export function* tellLateFailure(itemName: string, message: string): Workflow {
  if (screens > 0) yield* put(LateFailuresActions.lateFailureAdd(`${itemName}: ${message}`));
  else openCard(itemName, message);
}
