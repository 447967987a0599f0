/*
 * Draws the metrics page as a grid of a headline and cards. The layout comes from useLayoutConfig,
 * and the cards report success or failure back into hasFailed. When all reports are failures, the
 * cards give way to one error message under the headline. Refreshing, retrying and returning from
 * the background all dispatch a configuration fetch, whose status change makes the mounted cards
 * load again.
 */
import { useDispatch } from '@velmora/global-store';
import { Grid } from '@velmora/ui-components/grid';
import { useAppStateChange, useWidgetRefresh, type WidgetRefreshProps } from '@velmora/ui-components/hooks';
import { capitalize } from '@velmora/xnr-shared-components';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardTitle, ErrorComponent } from '../atoms';
import { cardFactories } from '../cards/cardFactories';
import type { HeadlineData } from '../layouts/layoutConfigs';
import { useLayoutConfig } from '../layouts/useLayoutConfig';
import { MetricsConfigActions } from '../state/metricsConfig';
import { isKey, useTexts } from '../texts';

const { metricsConfigFetch } = MetricsConfigActions;

type Translate = ReturnType<typeof useTexts>;

function extractLayoutTitle(metaData: HeadlineData | undefined, teamName: string | undefined, t: Translate) {
  const title = metaData?.title;
  // Only the title of the general team layout takes in the team: 'home' gives "Home metrics".
  // Without a team name the title is translated as it is.
  if (typeof teamName === 'string' && teamName && title === 'sectionTitle.gmTeamMetrics')
    return t('sectionTitle.layoutTitle', { team: capitalize(teamName) });
  // A title that is no known text key is shown unchanged, so the service can also send finished
  // text.
  return typeof title === 'string' && isKey(title) ? t(title) : title;
}

export function MetricsWidget(refreshProps: WidgetRefreshProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const { layout, teamName } = useLayoutConfig();
  const [hasFailed, setHasFailed] = useState<Readonly<Record<string, boolean>>>({});
  const reports = Object.values(hasFailed);
  // The length check matters because every() is true for an empty list: without it the page would
  // count as failing before the first report.
  const isAllFailing = reports.length > 0 && reports.every(Boolean);

  // Built once, so that the cards keep their identity between renders. The updater form reads the
  // current record despite the empty dependency list, and returning the same record when nothing
  // changed avoids a needless render.
  const cards = useMemo(
    () =>
      cardFactories((name, { error }) =>
        setHasFailed(known => (known[name] === !!error ? known : { ...known, [name]: !!error })),
      ),
    [],
  );

  // Each card shows its own wait, so the page's refresh does not wait for them.
  function reloadAll() {
    // Forgetting the failures brings the cards back into the grid, where they mount and try again.
    if (isAllFailing) setHasFailed({});
    dispatch(metricsConfigFetch(true, true));
  }
  useWidgetRefresh(refreshProps, 'metrics', reloadAll);
  // A system dialog only makes the app inactive, and is no reason to load every card again.
  useAppStateChange({
    onForeground: from => from === 'background' && dispatch(metricsConfigFetch(false, false)),
  });

  function headline(metaData?: HeadlineData) {
    const title = extractLayoutTitle(metaData, isAllFailing ? undefined : teamName, t);
    return (
      <View style={styles.headline}>
        <CardTitle testID="layoutTitle" role="heading" title={title} />
        {isAllFailing && <ErrorComponent isAllMetricsFailing metricName={title} retryCallback={reloadAll} />}
      </View>
    );
  }

  return (
    <Grid
      testID="layoutConfig"
      style={[styles.grid, !!layout?.length && styles.filled]}
      layout={layout}
      childComponents={isAllFailing ? { headline } : { ...cards, headline }}
      failedText={t('errorComponent.errorMessage')}
    />
  );
}

const styles = StyleSheet.create({
  grid: { paddingRight: 16 },
  filled: { paddingBottom: 16 },
  headline: { marginLeft: 16, marginTop: 8 },
});
