import { useDispatch, useSelector } from '@velmora/global-store';
import { decideLeaving, getLeaving, getSendings } from '@velmora/global-store/outbox';
import { Dialog } from '@velmora/ui-components';
import { useIsLocked } from '../../navigation/navigationLock';
import { useTexts } from '../../texts';

const MANY = 3;

/** While somebody waits to sign out, or to see the app as somebody else: what is on its way, then what did not arrive. */
export function LeavingDialog() {
  const t = useTexts();
  const dispatch = useDispatch();
  const leaving = useSelector(getLeaving);
  const sendings = useSelector(getSendings);
  const isLocked = useIsLocked();
  const isSending = sendings.length > 0;
  const things = isSending ? sendings.map(({ name }) => name) : (leaving?.lost ?? []);

  // At the PIN prompt it may be anyone who asks.
  const names =
    isLocked || things.length > MANY ? t('leaving.changes', { count: things.length }) : things.join(', ');
  const state = isSending ? 'sending' : 'notArrived';
  const signOutText = isSending ? 'leaving.signOutNow' : 'signoutDialog.signOutButtonText';
  return (
    <Dialog
      testID="leavingDialog"
      visible={!!leaving && things.length > 0}
      headerText={t(`leaving.${state}.title`, { names })}
      subTitle={t(`leaving.${state}.text`, { context: leaving?.goal })}
      primaryButtonText={t(leaving?.goal ? 'leaving.goOn' : signOutText)}
      primaryButtonPress={() => dispatch(decideLeaving(true))}
      secondaryButtonText={t('leaving.stay')}
      secondaryButtonPress={() => dispatch(decideLeaving(false))}
    />
  );
}
