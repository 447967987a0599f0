import { useIsFocused } from '@react-navigation/native';
import { capture } from '@velmora/platform/capture';
import { Spinner } from '@velmora/xnr-shared-components/indicators';
import { useEffect, useRef, useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../components/Icon';
import { Text } from '../components/Text';
import { useHasBeenFocused } from '../hooks/useHasBeenFocused';
import { useTexts } from '../texts';
import { Colors, Images, isBrowser, layout, Metrics } from '../theme';
import { MapWebView } from './MapWebView';
import type { MapWebViewProps, UnavailableReason } from './protocol';

interface Props extends Omit<MapWebViewProps, 'onLoadingChange' | 'onFailedToLoad'> {
  /** Only to be looked at. Where the device can, a picture replaces the live map, which takes much memory. */
  readonly snapshot?: boolean;
  readonly loadingStyle?: StyleProp<ViewStyle>;
  readonly emptyStyle?: StyleProp<ViewStyle>;
}

function Unavailable({
  reason,
  style,
}: {
  readonly reason: UnavailableReason;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useTexts();
  return (
    <View style={[layout.centered, styles.unavailable, style]}>
      <Icon icon={reason === 'remodel' ? 'StoreIcon' : 'map'} />
      <Text bold align="center">
        {t(`storeMap.unavailableTitle.${reason}`)}
      </Text>
      <Text size="small" align="center">
        {t(`storeMap.unavailableMessage.${reason}`)}
      </Text>
    </View>
  );
}

/** The store map as cards and screens show it: over a placeholder, with a spinner, or with the reason why not. */
export function InStoreMap({ snapshot, style, loadingStyle, emptyStyle, ...map }: Props) {
  const t = useTexts();
  const hasBeenFocused = useHasBeenFocused();
  const area = useRef<View>(null);
  const [loading, setLoading] = useState(true);
  const [reason, setReason] = useState<UnavailableReason>();
  const [picture, setPicture] = useState<string>();
  const [wantsPicture, setWantsPicture] = useState(false);
  // A map that finishes loading under another screen waits: a phone would capture it blank, for good.
  const isFocused = useIsFocused();
  if (snapshot && isFocused && !loading && !reason && !wantsPicture) setWantsPicture(true);

  useEffect(() => {
    if (!wantsPicture || !area.current) return;
    // When no picture can be taken, the live map stays.
    const taken = capture.view(area.current).catch(() => undefined);
    void taken.then(setPicture);
    return () => void taken.then(address => address && capture.release(address));
  }, [wantsPicture]);

  const asPicture = { accessible: true, role: 'img', accessibilityLabel: t('labels.storeMap') } as const;
  const isLive = hasBeenFocused && !reason && !picture;
  return (
    <View style={[styles.box, style]} {...(snapshot && !reason && asPicture)}>
      <Image source={picture ? { uri: picture } : Images.mapBg} style={styles.background} />
      {reason && <Unavailable reason={reason} style={emptyStyle} />}
      {isLive && (
        <View
          ref={area}
          collapsable={false}
          aria-hidden={snapshot}
          style={[StyleSheet.absoluteFill, snapshot && styles.still]}
        >
          <MapWebView
            // A picture that is taken any earlier has no pins. A browser takes none.
            delayLoadForPins={snapshot && !isBrowser}
            {...map}
            onLoadingChange={setLoading}
            onFailedToLoad={setReason}
            style={loading && styles.unseen}
          />
        </View>
      )}
      {isLive && loading && <Spinner color={Colors.gray74} style={[styles.spinner, loadingStyle]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { justifyContent: 'center', overflow: 'hidden' },
  background: { position: 'absolute', width: '100%', height: '100%' },
  unavailable: { flexGrow: 1, padding: Metrics.margins.base, backgroundColor: Colors.grayF1 },
  still: { pointerEvents: 'none' },
  unseen: { opacity: 0 },
  spinner: { alignSelf: 'center' },
});
