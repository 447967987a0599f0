import { useDispatch } from '@velmora/global-store';
import type { StyleProp, ViewStyle } from 'react-native';
import { LoadFailure } from '../components/LoadFailure';
import { useTexts } from '../texts';
import { loadMissingLinkedUser } from './loadLinkedUser';

/** For someone whose right to clock hangs on a record that did not load. */
export function EligibilityFailure({ style }: { readonly style?: StyleProp<ViewStyle> }) {
  const t = useTexts();
  const dispatch = useDispatch();
  return (
    <LoadFailure
      style={style}
      text={t('clocking.punchContainer.eligibilityUnknown')}
      onRetry={() => dispatch(loadMissingLinkedUser())}
    />
  );
}
