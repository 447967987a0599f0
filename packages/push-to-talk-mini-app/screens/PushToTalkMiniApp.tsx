/*
 * Shows the empty place named `walkieTalkie` after the impersonation strip.
 */
import { EmptyPlace, ImpersonationStrip } from '@velmora/ui-components/emptyPlace';

export function PushToTalkMiniApp() {
  return (
    <>
      <ImpersonationStrip />
      <EmptyPlace name="walkieTalkie" />
    </>
  );
}
