/*
 * Shows a full-width strip with a warning icon and a translated message that there is no network.
 * It does not check the connection: it is visible for as long as its caller renders it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Glimmet100, Gray160, TARNEL_REGULAR } from '../constants';
import { useTexts } from '../texts';
import { FontIcon } from './FontIcon';

interface ConnectivityBannerProps {
  /** Accepted from callers; the banner has no control that would call it. */
  readonly handleWifiSettings?: () => void;
  readonly testID?: string;
}

export function ConnectivityBanner(props: ConnectivityBannerProps) {
  const t = useTexts();
  // The alert role lets screen readers announce the strip when it appears, without focus moving to
  // it.
  return (
    <View role="alert" testID={props.testID} style={styles.banner}>
      <FontIcon name="warning" size={16} color={Gray160} style={styles.icon} testID="indicator-icon" />
      <Text style={styles.text} testID="no-connectivity-banner">
        {t('not_connected_to_network')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: Glimmet100,
  },
  icon: { bottom: 8, left: 4 },
  text: { flex: 1, fontFamily: TARNEL_REGULAR, fontSize: 14, lineHeight: 20, color: Gray160 },
});
