/*
 * Holds the pieces around scanning: a picture of the device, a card of instructions, a pill-shaped
 * container and the round floating button built on it. Only the button acts: it navigates to the
 * scan route, so it has to be rendered inside the navigator that knows that route. The container
 * puts the caller's style after its own, which is how the button turns the pill into a circle.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { FontIcon } from '@velmora/ui-components';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ROUTE_TITLES, TEXTS } from '../constants/texts';
import { InternalDeviceScanner } from '../images/InternalDeviceScanner';
import { type ItemInfoRoutes, ROUTES } from '../routes';
import { Colors } from './Colors';
import { bold, regular } from './typography';

/**
 * Takes the height that its siblings leave, so its parent needs a height of its own.
 */
export const ScanCard = () => (
  <View testID="ScarCard-image-container" style={styles.picture}>
    <InternalDeviceScanner />
  </View>
);

interface ScanInfoCardProps {
  readonly scanTitle?: string;
  readonly scanDetail?: string;
  /** Rounds the top corners, and lets what is above show behind them. */
  readonly borderRadius?: boolean;
}

/**
 * The default texts replace only undefined; an empty string is kept and leaves its line blank.
 */
export const ScanInfoCard = ({
  scanTitle = TEXTS.SCAN_ITEMS_AND_MORE,
  scanDetail = TEXTS.SCAN_BY_INTERNAL_DEVICE,
  borderRadius,
}: ScanInfoCardProps) => (
  <View testID="landingPageScanInfoCard" style={[styles.info, borderRadius && styles.rounded]}>
    <Text role="heading" style={styles.title}>
      {scanTitle}
    </Text>
    <Text style={styles.detail}>{scanDetail}</Text>
  </View>
);

/**
 * The floating button overrides the size of 40% by 75% with 50 by 50, and the radius of 50 kept
 * from here then makes it round.
 */
export const Chips = ({
  style,
  children,
}: {
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}) => (
  <View testID="chips" style={[styles.chips, style]}>
    {children}
  </View>
);

/** The floating button that opens the camera. */
export function ScanChip({ testID = 'chip' }: { readonly testID?: string }) {
  const navigation = useNavigation<NavigationProp<ItemInfoRoutes>>();
  // Added as a margin to the offset of 24, so a bottom inset of 34 puts the button 58 above the
  // edge, clear of the system's gesture area.
  const insets = useSafeAreaInsets();
  return (
    <Chips style={[styles.floating, { marginBottom: insets.bottom }]}>
      <Touchable
        testID={testID}
        accessibilityLabel={ROUTE_TITLES.LANDING_PAGE_TITLE}
        hitSlop={8}
        style={styles.chipButton}
        onPress={() => navigation.navigate(ROUTES.SCAN_ITEM_PAGE)}
      >
        <FontIcon name="barcode" size={24} color={Colors.white} />
      </Touchable>
    </Chips>
  );
}

/**
 * Shared by the radius and the negative top margin: the card moves up by 16 over what is above it,
 * which then shows in the cut-off corners instead of a bare gap.
 */
const CORNER = 16;

const styles = StyleSheet.create({
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.headerBlue },
  info: { width: '100%', alignItems: 'center', paddingVertical: '10%', backgroundColor: Colors.white },
  rounded: { marginTop: -CORNER, borderTopLeftRadius: CORNER, borderTopRightRadius: CORNER },
  title: { ...bold(18, 24), marginBottom: '3%', textAlign: 'center' },
  detail: { ...regular(14, 20), marginHorizontal: '15%', textAlign: 'center' },
  chips: {
    width: '40%',
    height: '75%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderWidth: 1,
    borderColor: Colors.grey_ddd,
    borderRadius: 50,
    backgroundColor: Colors.white,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.1)',
  },
  floating: {
    position: 'absolute',
    right: 24,
    bottom: 24,
    width: 50,
    height: 50,
    borderWidth: 0,
    backgroundColor: Colors.headerBlue,
    boxShadow: '4px 4px 6px rgba(0, 0, 0, 0.4)',
  },
  chipButton: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
});
