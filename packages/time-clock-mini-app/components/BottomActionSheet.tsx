import { BottomModal } from '@velmora/xnr-shared-components/BottomModal';
import { ArrowLeftIcon, CloseIcon } from '@velmora/xnr-shared-components/icons';
import { Spinner } from '@velmora/xnr-shared-components/Spinner';
import { Body, Headline } from '@velmora/xnr-shared-components/typography';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTestProps } from '../shared/testProps';
import { useTexts, useTranslated } from '../texts';
import { colors, metrics } from '../theme';
import { ErrorBanner } from './banners';
import { IconPress } from './IconPress';

interface BottomActionSheetProps {
  readonly show: boolean;
  /** Covers the sheet with a spinner, and keeps it open. */
  readonly busy?: boolean;
  readonly loadingTestID?: string;
  readonly header: string;
  readonly subheader?: string;
  readonly isBack?: boolean;
  readonly onBack?: () => void;
  readonly closeActionSheet: () => void;
  readonly onModalHide?: () => void;
  /** Text keys or finished texts, joined by "-". */
  readonly errorText?: string | null;
  readonly type?: string;
  readonly style?: StyleProp<ViewStyle>;
  readonly headerStyle?: StyleProp<TextStyle>;
  readonly mainViewStyles?: StyleProp<ViewStyle>;
  readonly cardStyles?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

export function BottomActionSheet(props: BottomActionSheetProps) {
  const { header, subheader, errorText, busy, loadingTestID = 'sheetLoading' } = props;
  const closeActionSheet = () => busy || props.closeActionSheet();
  const t = useTexts();
  const translated = useTranslated();
  const { bottom } = useSafeAreaInsets();
  return (
    <BottomModal
      isVisible={props.show}
      accessibilityLabel={header}
      style={props.style}
      onBackdropPress={closeActionSheet}
      onBackButtonPress={closeActionSheet}
      onModalHide={props.onModalHide}
      {...getTestProps('Modal')}
    >
      <View style={[styles.surface, { paddingBottom: bottom }, props.mainViewStyles]}>
        <View style={[styles.card, props.cardStyles]}>
          <View style={styles.headerRow}>
            <View style={styles.corner}>
              {props.isBack && (
                <IconPress
                  label={t('buttons.back')}
                  onPress={props.onBack}
                  {...getTestProps('BackBottomSheetButton')}
                >
                  <ArrowLeftIcon size={24} />
                </IconPress>
              )}
            </View>
            <Headline role="heading" style={[styles.header, props.headerStyle]}>
              {header}
            </Headline>
            <IconPress
              label={t('buttons.close')}
              onPress={closeActionSheet}
              {...getTestProps('CloseBottomSheetButton')}
            >
              <CloseIcon size={24} />
            </IconPress>
          </View>
          {!!errorText && (
            <ErrorBanner
              type={props.type}
              errorText={errorText.split('-').map(translated).join(' ')}
              {...getTestProps('errorBanner')}
            />
          )}
          {!!subheader && <Body style={styles.subheader}>{subheader}</Body>}
          {props.children}
        </View>
        {/* In the sheet's own window: iOS shows no second one beside it. */}
        {busy && (
          <View style={[StyleSheet.absoluteFill, styles.cover]} {...getTestProps(loadingTestID)}>
            <Spinner />
          </View>
        )}
      </View>
    </BottomModal>
  );
}

const { margins, modalRadius, touchTarget } = metrics;

const styles = StyleSheet.create({
  surface: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: modalRadius,
    borderTopRightRadius: modalRadius,
    backgroundColor: colors.white,
  },
  card: { flexShrink: 1, gap: margins.base, padding: margins.large, paddingTop: margins.medium },
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white + colors.Opacity(75),
  },
  headerRow: { flexDirection: 'row', alignItems: 'center', marginHorizontal: -margins.medium },
  corner: { width: touchTarget },
  header: { flex: 1, textAlign: 'center' },
  subheader: { textAlign: 'center', color: colors.subHeaderText },
});
