/*
 * Shows the associate's current and past requests in two sections, below a time-off widget if the
 * time-off source has one. Loading goes through the store: `getMyRequestsAsync` is dispatched, and
 * the cards, loaded flags and errors come back through `getRequests`. The screen itself holds only
 * whether a pull is running. A load starts on mount, when the associate or the swap flag changes,
 * when the store asks for a refresh, and on a pull.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { navigateByName } from '@velmora/shared-navigation';
import { RefreshControl } from '@velmora/ui-components/refreshControl';
import { RequestCard, Warning } from '@velmora/wfm-ui';
import { Body, Title } from '@velmora/xnr-shared-components/typography';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Loading } from '../components/Loading';
import { getRequests } from '../state/selectors';
import type { RequestRecord } from '../state/types';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { hasNoSchedule, useImpersonation } from '../workflows/associate';
import { useFeatureFlags } from '../workflows/featureFlags';
import { getTimeOffSource } from '../workflows/timeOff';
import { getMyRequestsAsync } from './loadRequests';

interface SectionProps {
  readonly kind: 'current' | 'past';
  readonly cards: readonly RequestRecord[];
  readonly isLoading: boolean;
  readonly hasFailed: boolean;
}

function SectionBody({ kind, cards, isLoading, hasFailed }: SectionProps) {
  const t = useTexts();
  // The order matters: an error outranks the loader, and the text for an empty list comes last, so
  // "no requests" is never said of a list that failed or is still loading.
  if (hasFailed) return <Warning>{t(`myRequestsScreen.could_not_load_${kind}_requests`)}</Warning>;
  if (isLoading) return <Loading />;
  if (cards.length === 0)
    return <Body style={styles.empty}>{t(`myRequestsScreen.no_${kind}_requests`)}</Body>;
  // The navigation target is split off, and the remaining fields go to the card. A card without a
  // target gets no press handler.
  return cards.map(({ requestNavParameters: target, ...request }, index) => (
    <RequestCard
      key={index}
      request={request}
      onPress={target && (() => navigateByName(target.screen, target.data))}
    />
  ));
}

function Section(props: SectionProps) {
  const t = useTexts();
  return (
    <View style={styles.section}>
      <Title role="heading">{t(`myRequestsScreen.${props.kind}_requests`)}</Title>
      <SectionBody {...props} />
    </View>
  );
}

export function MyRequestsScreen() {
  const dispatch = useDispatch();
  const [associate] = useImpersonation();
  const { shiftSwaps } = useFeatureFlags();
  const { current, past, currentLoaded, pastLoaded, currentError, pastError, refreshNeeded } =
    useSelector(getRequests);
  const [refreshing, setRefreshing] = useState(false);
  // Holds the loader back during a pull, which has its own spinner. It is also held back for
  // someone without a schedule, since `getMyRequestsAsync` returns early for an incomplete
  // associate and then sets no loaded flag.
  const mayLoad = !refreshing && !hasNoSchedule(associate);
  const { RequestTorWidget } = getTimeOffSource();

  // An effect event sees the associate of the latest render without being a dependency, so the
  // refresh effect below doesn't run again when only the associate changes.
  const load = useEffectEvent(() => void dispatch(getMyRequestsAsync(associate)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are the reasons to load
  useEffect(() => load(), [associate, shiftSwaps]);
  // Loads when the flag turns true; its return to false runs the effect without loading. If it is
  // already true on mount, both effects load, and the later load wins.
  useEffect(() => {
    if (refreshNeeded) load();
  }, [refreshNeeded]);

  // The cards stay while a pull reloads them.
  async function refresh() {
    // There is no `finally`: the spinner stops because the awaited load turns failed fetches into
    // error actions instead of rejecting.
    setRefreshing(true);
    await dispatch(getMyRequestsAsync(associate));
    setRefreshing(false);
  }

  return (
    <ScrollView
      accessibilityLabel="ForMeRequestsContents"
      style={styles.screen}
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
    >
      {RequestTorWidget && <RequestTorWidget />}
      <Section
        kind="current"
        cards={current}
        isLoading={!currentLoaded && mayLoad}
        hasFailed={!!currentError}
      />
      <Section kind="past" cards={past} isLoading={!pastLoaded && mayLoad} hasFailed={!!pastError} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.Gray },
  content: { gap: 24, padding: 16 },
  section: { gap: 16 },
  empty: { color: Colors.Gray100 },
});
