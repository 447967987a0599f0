/*
 * Frames a page with banners, scrolling content and an optional footer, and gives a screen its way
 * out through a separate hook. The hook puts one handler behind both the header button and the
 * navigator's own "go back".
 */
import { useNavigation } from '@react-navigation/native';
import { ChevronLeftIcon, CloseIcon } from '@velmora/xnr-shared-components';
import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DataSaverBanner, ImpersonationMode } from '../../components/banners';
import { IconPress } from '../../components/IconPress';
import { useTitle } from '../../components/useTitle';
import { useTexts } from '../../texts';
import { colors, metrics, shadowStyles } from '../../theme';

interface Exit {
  readonly icon: 'back' | 'close';
  readonly testID?: string;
  readonly onPress: () => void;
}

/** The header's left button. The device's back key does the same, so that it skips no clean-up. */
export function useExit({ icon, testID, onPress }: Exit) {
  const navigation = useNavigation();
  const label = useTexts()(`buttons.${icon}`);
  // The header button and the removal listener outlive a render. Reading the handler through this
  // ref lets them call the newest `onPress`, with its current props and state, without being set
  // up again each time.
  const latest = useRef(onPress);
  useEffect(() => {
    latest.current = onPress;
  });

  // A layout effect runs before the screen is painted, so no other header button shows first. The
  // swipe back is turned off, which leaves no gesture that could pass the handler by.
  useLayoutEffect(() => {
    const Icon = icon === 'back' ? ChevronLeftIcon : CloseIcon;
    const headerLeft = () => (
      <View style={styles.exit}>
        <IconPress label={label} testID={testID} onPress={() => latest.current()}>
          <Icon size={24} color={colors.white} />
        </IconPress>
      </View>
    );
    navigation.setOptions({ headerLeft, gestureEnabled: false });
  }, [navigation, icon, label, testID]);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        // Other actions, such as a reset or a pop, go through untouched. The handler must leave by
        // one of those: a plain `goBack()` in it would be stopped here and call the handler again,
        // without end.
        if (event.data.action.type !== 'GO_BACK') return;
        event.preventDefault();
        latest.current();
      }),
    [navigation],
  );
}

interface TimeOffPageProps {
  readonly title: string;
  readonly testID?: string;
  /** Stays at the bottom. */
  readonly footer?: ReactNode;
  readonly children: ReactNode;
}

export function TimeOffPage({ title, testID, footer, children }: TimeOffPageProps) {
  const { bottom } = useSafeAreaInsets();
  useTitle(title);
  // The inset of the device goes to whichever part is lowest: the footer if there is one,
  // otherwise the end of the scrolled content.
  const safeBottom = { paddingBottom: bottom + metrics.margins.large };
  return (
    <View testID={testID} style={styles.page}>
      <ImpersonationMode />
      <DataSaverBanner />
      {/* Under a new title, as for the next day of a request, the page starts from its top. */}
      <ScrollView key={title} tabIndex={0} contentContainerStyle={[styles.content, !footer && safeBottom]}>
        {children}
      </ScrollView>
      {footer && <View style={[styles.footer, safeBottom]}>{footer}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  // The icon stands where the usual back arrow does, however large its target.
  exit: { marginHorizontal: -metrics.margins.medium },
  page: { flex: 1, backgroundColor: colors.screenBackground },
  content: { gap: metrics.margins.large, padding: metrics.margins.large },
  footer: {
    ...shadowStyles.drawerShadow,
    gap: metrics.margins.medium,
    padding: metrics.margins.large,
    backgroundColor: colors.white,
  },
});
