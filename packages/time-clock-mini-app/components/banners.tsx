/*
 * Holds the notices that screens place above or between their content. Two of them are plain boxes
 * that show the text they are given, and the other two read the global store themselves and render
 * nothing while their condition does not hold. A screen can therefore mount the latter pair
 * unconditionally.
 */
import { useSelector } from '@velmora/global-store';
import { ConnectivityBanner, IndicatorBar } from '@velmora/ui-components';
import { Message, MessageError } from '@velmora/xnr-shared-components/messaging';
import { Body } from '@velmora/xnr-shared-components/typography';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getTestProps } from '../shared/testProps';
import { GlobalSelectors } from '../state/globalSelectors';
import { colors, metrics } from '../theme';
import { Picture } from './Picture';

/**
 * Style and test id are passed on to the message box as a whole, not to the text within it.
 */
interface BannerProps {
  readonly errorText: string;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
}

const ICON_SIZE = metrics.icons.xxtiny;

/**
 * Just the exact string 'error' gives the error look. A missing type or another string falls back
 * to a warning, so a type from outside can be passed as it is.
 */
export const ErrorBanner = ({ errorText, type, ...box }: BannerProps & { readonly type?: string }) => (
  <Message
    type={type === 'error' ? 'error' : 'warning'}
    icon={
      <Picture name="warning" size={ICON_SIZE} style={styles.warningIcon} {...getTestProps('bannerIcon')} />
    }
    {...box}
  >
    <Body style={styles.warningText} {...getTestProps('bannerText')}>
      {errorText}
    </Body>
  </Message>
);

export const AlertBanner = ({ errorText, ...box }: BannerProps) => (
  <MessageError
    icon={<Picture name="hollowCircleExclamation" size={ICON_SIZE} style={styles.alertIcon} />}
    {...box}
  >
    <Body style={styles.alertText}>{errorText}</Body>
  </MessageError>
);

export function DataSaverBanner() {
  return useSelector(GlobalSelectors.getConnectivity) ? null : <ConnectivityBanner />;
}

/**
 * The selector hook runs before the early return, so the order of hooks stays the same when the
 * mode changes.
 */
export function ImpersonationMode() {
  if (!useSelector(GlobalSelectors.getImpersonated)) return null;
  return (
    <IndicatorBar
      title="Impersonation mode"
      icon={() => <Picture name="impersonationMode" size={ICON_SIZE} />}
      indicatorContainerStyle={styles.impersonation}
    />
  );
}

const styles = StyleSheet.create({
  warningIcon: { tintColor: colors.warningMessageText },
  warningText: { color: colors.warningMessageText },
  alertIcon: { tintColor: colors.criticalText },
  alertText: { color: colors.criticalText },
  impersonation: { minHeight: 27 },
});
