/*
 * Draws the assessment status for the home tab, with a separate layout for each group of `view`
 * values from `useHealthCard`. The two illustrated layouts can be closed by the user; the loading,
 * failed and at-risk ones have no close button. Reloading has two ways in, the link in the failure
 * text and `useWidgetRefresh`, and both use the same `reload`.
 */
import { getUserSession, useSelector } from '@velmora/global-store';
import { useWidgetRefresh, type WidgetRefreshProps } from '@velmora/ui-components/hooks';
import { LinkButton, PrimaryButton } from '@velmora/xnr-shared-components/buttons';
import { WarningIcon } from '@velmora/xnr-shared-components/icons';
import { MessageWarning } from '@velmora/xnr-shared-components/messaging';
import { SolidCard } from '@velmora/xnr-shared-components/SolidCard';
import { Body, Headline } from '@velmora/xnr-shared-components/typography';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AbsenceLines, NextSteps } from '../components/atRisk';
import { Loading } from '../components/Loading';
import { InlineLink } from '../components/links';
import { StatusChip } from '../components/StatusChip';
import { useTexts } from '../texts';
import { IllustratedCard } from './IllustratedCard';
import { useHealthCard } from './useHealthCard';

/**
 * Everything here except `style` is handed on to `useWidgetRefresh` as it came.
 */
interface HomeHealthCardProps extends WidgetRefreshProps {
  readonly style?: StyleProp<ViewStyle>;
}

export function HomeHealthCard({ style, ...refreshProps }: HomeHealthCardProps) {
  const t = useTexts();
  const { view, returnDate, reload, start, openSummary } = useHealthCard({ originalScreen: 'home' });
  const session = useSelector(getUserSession);
  // Holds the session in which the card was closed, not a plain flag. Closed in session 3, it
  // stays hidden while the session is 3; when 4 begins, 3 no longer matches and the card returns
  // for the next person without any reset. The value is kept in this component, so a new mount
  // starts with nothing closed.
  const [closedIn, setClosedIn] = useState<number>();
  const close = () => setClosedIn(session);
  // Has to run before the early return, as a hook, and therefore also runs while the card is
  // closed or off.
  useWidgetRefresh(refreshProps, 'healthSurvey', reload);

  // A close hides the component as a whole for the session, so a reload that changes `view` does
  // not bring it back.
  if (view === 'off' || closedIn === session) return null;
  // The conditions exclude one another, so at most one block is drawn. A `view` that none of them
  // names would leave an empty container, so a new value needs a block of its own.
  return (
    <View testID="homeHealthCard" style={style}>
      {view === 'loading' && (
        <SolidCard contentInset="none" style={styles.loading}>
          <Loading />
        </SolidCard>
      )}
      {view === 'failed' && (
        <SolidCard contentInset="none" style={styles.card}>
          <MessageWarning icon={<WarningIcon size={16} />}>{t('card.could_not_load_status')}</MessageWarning>
          <Body>
            {t('card.please')}
            <InlineLink onPress={reload}>{t('card.refresh')}</InlineLink>
            {t('card.the_dashboard')}
          </Body>
        </SolidCard>
      )}
      {(view === 'WARN' || view === 'EXPIRED') && (
        <IllustratedCard picture="screenNow" headline={t('card.time_to_self_assess')} onClose={close}>
          <PrimaryButton small onPress={start}>
            {t('card.screen_now')}
          </PrimaryButton>
        </IllustratedCard>
      )}
      {view === 'GOOD' && (
        <IllustratedCard picture="clearedToWork" headline={t('card.cleared_to_work')} onClose={close}>
          <LinkButton testID="viewResults" small onPress={openSummary}>
            {t('card.view_results')}
          </LinkButton>
        </IllustratedCard>
      )}
      {view === 'BAD' && (
        <SolidCard contentInset="none" style={styles.card}>
          <Headline accessibilityRole="header">{t('card.self_assessment')}</Headline>
          <StatusChip status="BAD" />
          <Body weight="bold">{t('card.screening_at_risk')}</Body>
          <AbsenceLines />
          <NextSteps returnDate={returnDate} />
          <View style={styles.actions}>
            <LinkButton onPress={start}>{t('card.screen_now')}</LinkButton>
            <PrimaryButton onPress={openSummary}>{t('card.learn_more')}</PrimaryButton>
          </View>
        </SolidCard>
      )}
    </View>
  );
}

/**
 * The 140 of `loading` equals the `minHeight` of the content in `IllustratedCard`; change the two
 * together.
 */
const styles = StyleSheet.create({
  // As high as the card that most often follows, so that the home tab does not jump.
  loading: { minHeight: 140 },
  card: { gap: 12, padding: 16 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 16,
  },
});
