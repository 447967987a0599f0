import { WebView } from '@velmora/platform/webPage';
import { SecondaryButton, Subheader } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '../texts';
import { Loading } from './Loading';

const LONGEST_COVER_MS = 10_000;

// Some pages never report the end of their load, but they do run a script.
const ANNOUNCE = 'window.ReactNativeWebView.postMessage(JSON.stringify(window.location)); true;';

interface PortalPageProps {
  readonly uri: string;
  readonly title: string;
  readonly testID?: string;
}

/** A page of the associate portal. However its load goes, the spinner ends. */
export function PortalPage({ uri, ...view }: PortalPageProps) {
  const t = useTexts();
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  // Android reports a finished load after an error too.
  const show = () => setState(before => (before === 'failed' ? before : 'shown'));

  useEffect(() => {
    if (state !== 'loading') return;
    const timer = setTimeout(() => setState('shown'), LONGEST_COVER_MS);
    return () => clearTimeout(timer);
  }, [state]);

  if (state === 'failed')
    return (
      <View style={styles.failure}>
        <Subheader style={styles.message}>{t('common.pageFailed')}</Subheader>
        <SecondaryButton onPress={() => setState('loading')}>{t('common.tryAgain')}</SecondaryButton>
      </View>
    );
  return (
    <>
      <WebView
        {...view}
        source={{ uri }}
        injectedJavaScript={ANNOUNCE}
        onLoadStart={() => setState('loading')}
        onLoad={show}
        onMessage={show}
        onError={() => setState('failed')}
      />
      {state === 'loading' && <Loading />}
    </>
  );
}

const styles = StyleSheet.create({
  failure: { flex: 1, justifyContent: 'center', gap: 16, padding: 24 },
  message: { textAlign: 'center' },
});
