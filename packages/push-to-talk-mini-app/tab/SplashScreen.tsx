/*
 * Shows the banners above a spinner, a text, or nothing, depending on the store and on whether the
 * set-up has failed.
 */
import { useSelector } from '@velmora/global-store';
import { Spinner } from '@velmora/xnr-shared-components';
import { Text, View } from 'react-native';
import { ImpersonationBanner, MessageBanner } from '../components/banners';
import { hasStoreNumber } from '../state/coreState';
import { enableRosterFlag } from '../state/remoteConfig';
import { useTexts } from '../texts';
import { ApplicationStyles } from '../theme';
import { usePTTNavigation } from './usePTTNavigation';

/** Stands in the tab while the first set-up runs, and for as long as it fails. */
export function SplashScreen() {
  const t = useTexts();
  const hasFailed = usePTTNavigation().navigateTo === 'error';
  // Without a store number the text shows. With one, the flag matters only after a failure: flag
  // off shows the text, flag on leaves the middle empty below the banners. Before a failure the
  // spinner turns either way.
  const isOffered = useSelector(state => hasStoreNumber(state) && (enableRosterFlag(state) || !hasFailed));
  return (
    <View style={ApplicationStyles.screen}>
      <MessageBanner retryOptions />
      <ImpersonationBanner />
      <View style={ApplicationStyles.centered}>
        {isOffered && !hasFailed && <Spinner />}
        {!isOffered && <Text style={ApplicationStyles.emptyText}>{t('roster.disabledMain')}</Text>}
      </View>
    </View>
  );
}
