import { useIsFocused } from '@react-navigation/native';
import { CountsBottomSheet } from '@velmora/counts-component-miniapp';
import { useSelector } from '@velmora/global-store';
import { CoveredContext } from '@velmora/xnr-shared-components/CoveredContext';
import { useContext, useState } from 'react';
import { itemInfoAdditionalSelector } from '../../state/selectors';
import { appConfigSelector } from '../../state/shellSelectors';

interface OnHandCountsProps {
  readonly visible: boolean;
  readonly onClose: () => void;
}

/** The PIN prompt takes the focus too, but what is typed below it must still be there afterwards. */
function useIsOnTop() {
  const isFocused = useIsFocused();
  const isLocked = useContext(CoveredContext);
  const [isOnTop, setIsOnTop] = useState(isFocused);
  if (!isLocked && isOnTop !== isFocused) setIsOnTop(isFocused);
  return isOnTop;
}

/** The counts sheet for the item on show. Its state is shared, so only the screen on top has one. */
export function OnHandCounts(props: OnHandCountsProps) {
  const isOnTop = useIsOnTop();
  const { enableCounts } = useSelector(appConfigSelector);
  const { primeGtin14 } = useSelector(itemInfoAdditionalSelector);
  return isOnTop && enableCounts ? <CountsBottomSheet gtin={String(primeGtin14)} {...props} /> : null;
}
