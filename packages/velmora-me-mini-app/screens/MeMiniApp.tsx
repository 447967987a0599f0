import { TimeClockIconWidget } from '@velmora/time-clock-mini-app';
import { EmptyPlace } from '@velmora/ui-components/emptyPlace';

export function MeMiniApp() {
  return (
    <EmptyPlace name="profile">
      <TimeClockIconWidget />
    </EmptyPlace>
  );
}
