/*
 * Shows the state of the last self-assessment as a card, with its layout chosen by the `view` that
 * `useHealthCard` returns. Once loading is over, the card offers exactly one action: a retry after
 * a failure, the start of an assessment when one is due, and the summary otherwise.
 */
import {
  Body,
  Headline,
  LinkButton,
  MessageWarning,
  SecondaryButton,
  SolidCard,
  WarningIcon,
} from '@velmora/xnr-shared-components';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Loading } from '../components/Loading';
import { StatusChip } from '../components/StatusChip';
import { useFormat } from '../hooks/useFormat';
import { useTexts } from '../texts';
import { colors } from '../theme';
import { useHealthCard } from './useHealthCard';

/** The Me tab's section. */
export function HealthCard({ style }: { readonly style?: StyleProp<ViewStyle> }) {
  const t = useTexts();
  const format = useFormat();
  const { view, status, takenAt, reload, start, openSummary } = useHealthCard();
  // Decides between the link beside the heading and the start button at the bottom, so the two
  // never appear together.
  const isDue = view === 'WARN' || view === 'EXPIRED';

  // The early returns stand below the hooks, because React needs the same hooks in each render,
  // whatever `view` is.
  if (view === 'off') return null;
  if (view === 'loading')
    return (
      <SolidCard elevation={1} contentInset="none" style={[styles.card, style]}>
        <Loading />
      </SolidCard>
    );
  // From here on `view` is 'failed' or tells of a status. A status may come without a time, which
  // then reads 'n/a'. In the time pattern the square brackets mark the translated word as plain
  // text; without them its letters could be taken for format codes, as the `a` at the end of the
  // pattern is for am or pm.
  return (
    <SolidCard testID="healthCard" elevation={1} contentInset="none" style={[styles.card, style]}>
      <View style={styles.row}>
        <Headline accessibilityRole="header" style={styles.title}>
          {t('card.self_assessment')}
        </Headline>
        {!isDue && (
          <LinkButton small hitSlop={12} onPress={view === 'failed' ? reload : openSummary}>
            {t(view === 'failed' ? 'card.retry' : 'card.learn_more')}
          </LinkButton>
        )}
      </View>
      {view === 'failed' ? (
        <MessageWarning icon={<WarningIcon size={16} />}>
          {t('card.could_not_load_last_assessment')}
        </MessageWarning>
      ) : (
        <>
          <Body style={styles.label}>{t('card.current_status')}</Body>
          <StatusChip status={status} />
          <View style={[styles.row, styles.wrapping]}>
            <View>
              <Body style={styles.label}>{t('card.last_assessment_taken')}</Body>
              <Body weight="bold">
                {takenAt ? format(takenAt, `MM/DD/YY [${t('card.at')}] hh:mma`) : 'n/a'}
              </Body>
            </View>
            {isDue && (
              <SecondaryButton small onPress={start}>
                {t('card.start_assessment')}
              </SecondaryButton>
            )}
          </View>
        </>
      )}
    </SolidCard>
  );
}

/**
 * `title` takes the free width, so a long heading wraps instead of pushing the link out.
 * `wrapping` lets the start button drop below the time where the row is too narrow for both.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  wrapping: { flexWrap: 'wrap', marginTop: 4 },
  title: { flex: 1 },
  label: { color: colors.label },
});
