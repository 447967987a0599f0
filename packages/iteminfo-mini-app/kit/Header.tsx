/*
 * Draws the app's top bar: navigation buttons on the left, the title, and action buttons on the
 * right, with notice bars below it for impersonation and lost connectivity. Each button appears
 * only if its `enable` flag is set, and what it does comes from a matching callback. Apart from
 * the step back, which defaults to the navigator, the header decides nothing itself and holds no
 * state, so the owner keeps values such as the torch and passes them in.
 */
import { useNavigation } from '@react-navigation/native';
import {
  baseHeaderHeight,
  ConnectivityBanner,
  FontIcon,
  type GlyphName,
  IndicatorBar,
} from '@velmora/ui-components';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TEXTS } from '../constants/texts';
import { Colors } from './Colors';
import { bold } from './typography';

/**
 * A flag and its callback are independent: a button that is enabled without a callback shows but
 * does nothing when pressed. `isFlashOn` only picks the glyph, so the owner must change it in
 * `onFlash`.
 */
export interface HeaderProps {
  readonly title?: string;
  readonly testID?: string;
  readonly enableBack?: boolean;
  readonly enableClose?: boolean;
  /** Takes the place of the navigator's step back. */
  readonly customGoBack?: () => void;
  readonly enableDrawer?: boolean;
  readonly toggleNavDrawer?: () => void;
  readonly enableSearch?: boolean;
  readonly onSearch?: (visible: boolean) => void;
  readonly enablePrint?: boolean;
  readonly onPrint?: () => void;
  readonly enableFlash?: boolean;
  readonly isFlashOn?: boolean;
  readonly onFlash?: () => void;
  readonly enableContextMenu?: boolean;
  readonly isImpersonated?: boolean;
  readonly connectivity?: boolean;
}

/**
 * `label` is what a screen reader speaks, as the button itself shows only a glyph.
 */
interface GlyphButtonProps {
  readonly glyph: GlyphName;
  readonly label: string;
  readonly testID: string;
  readonly onPress?: () => void;
}

/**
 * Calls `onPress` without arguments, so the press event never reaches a callback such as the
 * navigator's `goBack`.
 */
const GlyphButton = ({ glyph, label, testID, onPress }: GlyphButtonProps) => (
  <Touchable
    testID={testID}
    accessibilityLabel={label}
    style={styles.button}
    pressedStyle={styles.pressed}
    onPress={() => onPress?.()}
  >
    <FontIcon name={glyph} size={25} color={Colors.white} />
  </Touchable>
);

/**
 * `connectivity` defaults to true, so a screen that does not track the connection shows no banner.
 */
export function Header({ title, testID = 'header', connectivity = true, ...props }: HeaderProps) {
  // Called even when `customGoBack` is given, so the header has to be rendered where React
  // Navigation provides a navigation object. That holds for the camera overlay as well.
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  // Back and close share this one action, so `customGoBack` replaces both.
  const goBack = props.customGoBack ?? navigation.goBack;

  // The top inset is added to both the padding and the height, which leaves `baseHeaderHeight` for
  // the buttons: an inset of 44 gives 44 of padding and a bar 44 taller. The notices stand outside
  // this fixed height and push the content below further down.
  return (
    <View style={styles.above}>
      <View
        testID="Header-container"
        style={[styles.bar, { paddingTop: insets.top, height: baseHeaderHeight + insets.top }]}
      >
        {props.enableBack && (
          <GlyphButton
            glyph="chevron-back"
            label="MainHeader BackButton"
            testID="header-back-icon"
            onPress={goBack}
          />
        )}
        {props.enableClose && (
          <GlyphButton
            glyph="close"
            label="MainHeader CloseButton"
            testID="header-close-icon"
            onPress={goBack}
          />
        )}
        {props.enableDrawer && (
          <GlyphButton
            glyph="menu"
            label="MainHeader MenuButton"
            testID="header-menu-icon"
            onPress={props.toggleNavDrawer}
          />
        )}
        <Text testID={`${testID}-title`} role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {props.enableSearch && (
          <GlyphButton
            glyph="search"
            label="MainHeader SearchButton"
            testID="header-search-icon"
            onPress={() => props.onSearch?.(true)}
          />
        )}
        {props.enablePrint && (
          <GlyphButton
            glyph="printer"
            label="MainHeader PrintButton"
            testID="header-printer-icon"
            onPress={props.onPrint}
          />
        )}
        {props.enableFlash && (
          <GlyphButton
            glyph={props.isFlashOn ? 'status-flash' : 'flash-off'}
            label="MainHeader FlashIcon"
            testID="header-flash-icon"
            onPress={props.onFlash}
          />
        )}
        {props.enableContextMenu && (
          <GlyphButton
            glyph="context-menu-icon"
            label="MainHeader ContextMenuButton"
            testID="header-context-menu-icon"
          />
        )}
      </View>
      {props.isImpersonated && (
        <View testID="impersonation-indicator-bar">
          <IndicatorBar title={TEXTS.IMPERSONATED} />
        </View>
      )}
      {!connectivity && <ConnectivityBanner testID="connectivity-indicator-bar" />}
    </View>
  );
}

/**
 * The `zIndex` of 1 stays under the 2 of the camera overlay, which has to cover a header beside
 * it. `flex: 1` on the title takes up the free width and so moves the action buttons to the right
 * edge.
 */
const styles = StyleSheet.create({
  above: { zIndex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
    backgroundColor: Colors.headerBlue,
  },
  button: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  title: { ...bold(18, 24, Colors.white), flex: 1, marginLeft: 6 },
});
