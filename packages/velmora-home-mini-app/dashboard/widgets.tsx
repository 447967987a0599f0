/*
 * Maps the component names of a layout to functions that draw the widgets. The screen makes the
 * map anew on each draw with the current refresh props and session, and the grid picks from it.
 * Four widgets receive the refresh props and so can hold a pull open; the others are left out of
 * it.
 */
import { SurveySaysCard } from '@velmora/feedback-velmora-miniapp';
import { MetricsHomeScreen } from '@velmora/metrics-mini-app';
import { DashboardCard } from '@velmora/schedule-mini-app';
import { lazyScreen } from '@velmora/shared-navigation';
import { TimeClockWidget } from '@velmora/time-clock-mini-app';
import type { WidgetRefreshProps } from '@velmora/ui-components/hooks';
import { HomeHealthCard } from '@velmora/velmora-health-survey-mini-app';
import { StyleSheet } from 'react-native';
import type { HomeLayout } from '../appConfig';
import { GreetingRow } from '../greeting/GreetingRow';
import { CovidBanner } from './CovidBanner';
import { DataSaverWidget } from './DataSaverWidget';

/**
 * Imported on first use, so its code is not loaded for a layout without it.
 */
const CelebrationCard = lazyScreen(
  async () => (await import('../celebrations/CelebrationCard')).CelebrationCard,
);

/** "DateRow" has no widget here: the greeting holds the date. */
export const DEFAULT_LAYOUT: HomeLayout = [
  'GreetingRow',
  'DateRow',
  'HealthCard',
  'CovidBanner',
  'TimeClockCard',
  'ScheduleCard',
  'CellularDataSaver',
  'SurveySaysCard',
  'MetricsHomeScreen',
  'CelebrationCard',
].map(component => [{ component }]);

/** Each widget by its name in a layout. */
export const widgetFactories = (refresh: WidgetRefreshProps, userSession: number) => ({
  GreetingRow: () => <GreetingRow style={styles.card} />,
  TimeClockCard: () => <TimeClockWidget style={styles.card} />,
  CovidBanner: () => <CovidBanner style={styles.card} />,
  CellularDataSaver: () => <DataSaverWidget style={styles.card} />,
  SurveySaysCard: () => <SurveySaysCard style={styles.card} />,
  // Each refreshKey must be unique. Running reloads are kept in a set, so with a shared key the
  // first end would count for both widgets.
  MetricsHomeScreen: () => <MetricsHomeScreen {...refresh} refreshKey="metrics" />,
  ScheduleCard: () => (
    <DashboardCard testID="dashBoardCard" {...refresh} refreshKey="schedule" style={styles.card} />
  ),
  HealthCard: () => <HomeHealthCard {...refresh} refreshKey="healthSurvey" style={styles.card} />,
  // A new session changes the key, which discards the state held for the previous person.
  CelebrationCard: () => (
    <CelebrationCard key={userSession} {...refresh} refreshKey="celebration" style={styles.card} />
  ),
});

const styles = StyleSheet.create({ card: { width: 'auto', marginBottom: 16, marginHorizontal: 16 } });
