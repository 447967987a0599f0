/*
 * Draws a stack's header bar and, below it, strips for impersonation and lost connectivity.
 * Options are merged in layers: the common ones first, then the screen's own, then the values
 * computed here, which win. Since headerStyle is an array with the screen's entry last, a screen
 * can still change the height or color.
 */
import { Header as StackHeader, type StackHeaderProps } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ConnectivityBanner } from '../components/ConnectivityBanner';
import { IndicatorBar } from '../components/IndicatorBar';
import { useIsNarrow } from '../utils/useIsNarrow';
import { baseHeaderHeight, commonHeaderProps } from './headerOptions';
import { styles } from './styles';

export interface HeaderProps extends StackHeaderProps {
  readonly isImpersonated?: boolean;
  readonly indicatorBarTitle?: string;
  /**
   * Shows the connectivity banner, which receives handleWifiSettings.
   */
  readonly noConnectivity?: boolean;
  readonly handleWifiSettings?: () => void;
  /**
   * The component that draws the bar itself; the stack's own header unless given.
   */
  readonly originalHeaderType?: ComponentType<StackHeaderProps>;
}

export function Header({
  isImpersonated,
  indicatorBarTitle = '',
  noConnectivity,
  handleWifiSettings,
  originalHeaderType: Bar = StackHeader,
  options,
  ...stackProps
}: HeaderProps) {
  const insets = useSafeAreaInsets();
  // A height of 0 set by the screen is kept; just a missing one falls back to the inset. With an
  // inset of 24 the bar is 56 + 24 = 80 high.
  const statusBarHeight = options.headerStatusBarHeight ?? insets.top;

  // A title of 21 characters shrinks on a narrow screen, one of 20 does not. The hook stands first
  // so that it runs on every render.
  const isTight = useIsNarrow() && (options.title?.length ?? 0) > 20;

  return (
    <>
      <Bar
        {...stackProps}
        options={{
          ...commonHeaderProps,
          // The common container pins the title to the left.
          ...(options.headerTitleAlign === 'center' && { headerTitleContainerStyle: undefined }),
          ...options,
          ...(isTight && {
            headerTitleStyle: [options.headerTitleStyle ?? styles.headerTitle, styles.tightTitle],
          }),
          headerStatusBarHeight: statusBarHeight,
          headerStyle: [
            { height: baseHeaderHeight + statusBarHeight },
            styles.primaryHeader,
            options.headerStyle,
          ],
        }}
      />
      {isImpersonated && <IndicatorBar title={indicatorBarTitle} />}
      {noConnectivity && <ConnectivityBanner handleWifiSettings={handleWifiSettings} />}
    </>
  );
}
