/*
 * Shows a store's map with an item's pins, or a loader or an error message in its place. The
 * wrapper gives all three the same 4:3 box, so the screen around it doesn't shift as one follows
 * another. Inside, the caller's flags are combined with a flag of the component's own, which the
 * web view sets when it fails to load.
 */
import { Components as Assistant } from '@velmora/ask-dunmere-mini-app';
import { ExclamationCircleIcon } from '@velmora/xnr-shared-components/icons';
import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { TEXTS } from '../constants/texts';
import { AnimatedLoaderFill } from './AnimatedLoaderFill';
import { Colors } from './Colors';
import { regular } from './typography';

interface InStoreMapWrapperProps {
  /** The pins, such as "A12-3". */
  readonly locations: readonly string[];
  readonly isLoading: boolean;
  readonly hasError: boolean;
  readonly siteId: string;
  readonly style?: StyleProp<ViewStyle>;
}

function StoreMap({ locations, isLoading, hasError, siteId }: InStoreMapWrapperProps) {
  // Nothing here sets it back, so after a failure the error message stays until the component is
  // mounted anew.
  const [hasMapFailed, setHasMapFailed] = useState(false);
  if (isLoading) return <AnimatedLoaderFill />;
  // Comes after the loading check, so that a list that is still empty while loading isn't taken
  // for an error.
  if (hasError || hasMapFailed || locations.length === 0) {
    return (
      <View style={styles.error}>
        <ExclamationCircleIcon size={32} />
        <Text style={styles.errorText}>{TEXTS.ERROR_MESSAGE_STORE_MAP}</Text>
      </View>
    );
  }
  return (
    <Assistant.MapWebView
      storeNbr={siteId}
      locations={locations}
      zoomLevel={0}
      onLoadingChange={() => {}}
      onFailedToLoad={() => setHasMapFailed(true)}
      style={styles.map}
    />
  );
}

export const InStoreMapWrapper = (props: InStoreMapWrapperProps) => (
  <View testID="in-store-map" style={[styles.box, props.style]}>
    <StoreMap {...props} />
  </View>
);

const styles = StyleSheet.create({
  box: { width: '100%', aspectRatio: 4 / 3, marginBottom: 16, backgroundColor: Colors.white },
  // An opaque web view inside a scroll view crashes some Android versions.
  map: { opacity: 0.99, overflow: 'hidden' },
  error: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  errorText: { ...regular(16, 24, Colors.greyText), textAlign: 'center' },
});
