/*
 * Shows cards, tiles and a refreshable layout, together with the small amount of state they need
 * to react to a press. Cards keeps the ids of the notifications that were read, RefreshableLayout
 * keeps its own count and busy flag, and Breakable fails on demand inside an ErrorBoundary. None
 * of them shares state with another, so each can be changed alone.
 */
import { ColorScale, ErrorBoundary, FontIcon, IndicatorBar, White } from '@velmora/ui-components';
import { DataSaverCard } from '@velmora/ui-components/dataSaverCard';
import { Layout } from '@velmora/ui-components/layout';
import { DefaultNotificationTile } from '@velmora/ui-components/notificationTiles';
import { Body, SecondaryButton } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { Example, Section } from '../Section';
import { useSample } from '../samples';
import { Screen } from './Screen';

/**
 * Counts back from the moment of rendering, so a tile keeps about the same age whenever the page
 * is opened. 0.2 hours is 720,000 ms, or 12 minutes, and 50 hours is a little over two days.
 */
const hoursAgo = (hours: number) => Date.now() - hours * 3_600_000;

/**
 * Rows of cells for Layout. The name is spelled in three ways and one cell is `unknown`, while
 * RefreshableLayout passes renderers only as `note` and `refresh`.
 */
const CELLS = [
  [
    { component: 'Note', width: 2, metaData: '2' },
    { component: 'note', metaData: '1' },
  ],
  [{ component: 'unknown' }, { component: 'NOTE', metaData: '1' }],
];

/**
 * The error is thrown while rendering, not in onPress, because a React error boundary does not
 * catch what an event handler throws. The press only sets the flag, and the render that follows
 * fails.
 */
function Breakable() {
  const [broken, setBroken] = useState(false);
  if (broken) throw new Error('Broken on purpose');
  return (
    <SecondaryButton small onPress={() => setBroken(true)}>
      Break
    </SecondaryButton>
  );
}

function RefreshableLayout() {
  const [refreshes, setRefreshes] = useState(0);
  const [refreshing, setRefreshing] = useState(false);

  // Serves both the pull and the button in the last row. The count rises at once, so the first
  // note shows that the content is new, while `refreshing` stays true for 1.5 seconds.
  const refresh = () => {
    setRefreshes(refreshes + 1);
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 1500);
  };

  return (
    <Screen name="Layout, pulled down to refresh" height={160}>
      <Layout
        enableSwipeRefresh
        refreshing={refreshing}
        onRefresh={refresh}
        layout={[
          [{ component: 'note', metaData: `Refreshes: ${refreshes}` }],
          ...CELLS,
          ...CELLS,
          [{ component: 'refresh' }],
        ]}
        refresh={() => (
          <SecondaryButton small onPress={refresh}>
            Refresh
          </SecondaryButton>
        )}
        note={(text: string) => (
          <Body style={{ margin: 2, padding: 8, backgroundColor: ColorScale.blue[10] }}>{text}</Body>
        )}
      />
    </Screen>
  );
}

export function Cards() {
  const sample = useSample();
  // Starts with one id, so the `training` tile begins as read and the `schedule` tile as unread.
  const [read, setRead] = useState(['training']);
  // Gathers the props that depend on the id, so a tile's flag and its callback cannot be about
  // different notifications.
  const tile = (alertId: string) => ({
    alertId,
    readInd: read.includes(alertId),
    // Builds a new array, as React skips an update that hands back the same one. An id that comes
    // twice does no harm, because the list is only asked whether it includes an id.
    markAsRead: (id: string) => setRead([...read, id]),
  });

  return (
    <Section title="Cards and tiles">
      <Screen name="DefaultNotificationTile, unread and read">
        <DefaultNotificationTile
          {...tile('schedule')}
          createTs={hoursAgo(0.2)}
          alertTitle={sample('Your schedule has changed', 'Tu horario ha cambiado')}
          alertText={sample('Saturday now starts at 7:00 am.', 'El sábado ahora empieza a las 7:00 a. m.')}
        />
        <DefaultNotificationTile
          {...tile('training')}
          createTs={hoursAgo(50)}
          alertTitle={sample('Safety training', 'Capacitación de seguridad')}
          alertText={sample(
            'Sign up at https://example.com/safety.',
            'Inscríbete en https://example.com/safety.',
          )}
        />
      </Screen>
      <Example name="DataSaverCard" on={ColorScale.gray[10]}>
        <DataSaverCard dataSaver handleDataSettings={() => {}} />
        <DataSaverCard handleDataSettings={() => {}} />
      </Example>
      <Screen name="IndicatorBar with an icon of its own">
        <IndicatorBar
          title={sample('Do not disturb', 'No molestar')}
          icon={() => <FontIcon name="bell" size={16} color={White} />}
        />
      </Screen>
      <RefreshableLayout />
      <Example name="ErrorBoundary" row>
        <ErrorBoundary errorMessage={sample('This part could not be shown', 'No se pudo mostrar esta parte')}>
          <Breakable />
        </ErrorBoundary>
      </Example>
    </Section>
  );
}
