/*
 * Gives the screens their common frame, a scrolling page with gaps between its sections, and two
 * notices for when something fails. Each piece takes its content from the host and keeps no state.
 */
import { MessageWarning, Snackbar, WarningIcon } from '@velmora/xnr-shared-components';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import { useTexts } from '../texts';
import { colors } from '../theme';
import { InlineLink } from './links';

/** A screen of sections on a grey ground. */
export const Page = ({ children }: ViewProps) => (
  <ScrollView contentContainerStyle={styles.page}>{children}</ScrollView>
);

/**
 * `style` is taken out of the props so that a host's style adds to the section's and does not
 * replace it.
 */
export const Section = ({ style, ...others }: ViewProps) => (
  <View {...others} style={[styles.section, style]} />
);

/**
 * Renders nothing for missing or empty text, so a host can keep it mounted. It lets touches
 * through to what it covers.
 */
export const ErrorSnackbar = ({ children }: { readonly children?: string }) =>
  children ? <Snackbar style={styles.snackbar}>{children}</Snackbar> : null;

/** In place of a questionnaire. Without `onRefresh` there is nothing that a second try would mend. */
export function UnableToRetrieve({ onRefresh }: { readonly onRefresh?: () => unknown }) {
  const t = useTexts();
  return (
    <MessageWarning icon={<WarningIcon size={16} />} style={styles.warning}>
      {`${t('covidQuestionnaire.unable_to_retrieve')} `}
      {onRefresh && <InlineLink onPress={onRefresh}>{t('covidQuestionnaire.refresh')}</InlineLink>}
    </MessageWarning>
  );
}

const styles = StyleSheet.create({
  page: { gap: 8, paddingBottom: 8 },
  section: { gap: 12, padding: 16, backgroundColor: colors.card },
  snackbar: { position: 'absolute', left: 0, right: 0, bottom: 72, pointerEvents: 'none' },
  warning: { margin: 16 },
});
