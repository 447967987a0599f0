import { useIsFocused } from '@react-navigation/native';
import { CountsBottomSheet } from '@velmora/counts-component-miniapp';
import { useSelector } from '@velmora/global-store';
import { useWhenUncovered } from '@velmora/xnr-shared-components/CoveredContext';
import { itemInfoAdditionalSelector } from '../../state/selectors';
import { appConfigSelector } from '../../state/shellSelectors';

interface OnHandCountsProps {
  readonly visible: boolean;
  readonly onClose: () => void;
}

/** The counts sheet for the item on show. Its state is shared, so only the screen on top has one. */
export function OnHandCounts(props: OnHandCountsProps) {
  const isOnTop = useWhenUncovered(useIsFocused());
  const { enableCounts } = useSelector(appConfigSelector);
  const { primeGtin14 } = useSelector(itemInfoAdditionalSelector);
  return isOnTop && enableCounts ? <CountsBottomSheet gtin={String(primeGtin14)} {...props} /> : null;
}
