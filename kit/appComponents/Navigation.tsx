/*
 * Shows the app's header in several settings and the bottom tabs, without any real screens behind
 * them. Each HeaderExample runs a small navigator of its own, because the header takes its props
 * from a stack, and passes the chosen options and bars on to it. Tabs does without a navigator and
 * holds the selected index itself.
 */
import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { createStack } from '@velmora/shared-navigation';
import {
  BottomTabs,
  ColorScale,
  DrawerButton,
  Header,
  type HeaderProps,
  InboxButton,
} from '@velmora/ui-components';
import { useState } from 'react';
import { Section } from '../Section';
import { useSample } from '../samples';
import { Screen } from './Screen';

/**
 * Created once, outside the components. A stack made during a render would be a new component type
 * each time, and React would mount the whole navigator again.
 */
const Stack = createStack<{ first: undefined; second: undefined }>();
/**
 * The routes only have to exist so that there is a header to draw.
 */
const Empty = () => null;

interface HeaderExampleProps
  extends Pick<HeaderProps, 'isImpersonated' | 'indicatorBarTitle' | 'noConnectivity'> {
  /**
   * Goes to the navigator as screenOptions, while the other props go straight to Header.
   */
  readonly options: StackNavigationOptions;
}

/**
 * The navigator starts with two routes and the last one in focus, so the header has a screen to go
 * back to. Document titles are switched off because each container would otherwise write its own
 * title to the browser tab. The options are spread after `header`, so an option of that name would
 * replace the Header shown here.
 */
function HeaderExample({ options, ...bars }: HeaderExampleProps) {
  return (
    <NavigationIndependentTree>
      <NavigationContainer
        documentTitle={{ enabled: false }}
        initialState={{ routes: [{ name: 'first' }, { name: 'second' }] }}
      >
        <Stack.Navigator screenOptions={{ header: props => <Header {...props} {...bars} />, ...options }}>
          <Stack.Screen name="first" component={Empty} />
          <Stack.Screen name="second" component={Empty} />
        </Stack.Navigator>
      </NavigationContainer>
    </NavigationIndependentTree>
  );
}

/**
 * The tabs that can be selected, in the order that `index` counts them. The bar has one item more,
 * so a position in this list is not always the position in the bar.
 */
const ROUTES = ['home', 'me', 'myTeam', 'inbox'];

function Tabs() {
  const sample = useSample();
  const [index, setIndex] = useState(0);
  // Built on each render, since the titles depend on the language. The ids have to match ROUTES
  // for a tab to become selected: `myTeam` is the fourth item here but gives index 2. The third
  // item has no route, so pressing it leaves the index alone, where indexOf by itself would have
  // given -1.
  const navList = [
    { id: 'home', title: sample('Home', 'Inicio'), icon: 'home', iconSelected: 'home-filled' },
    { id: 'me', title: sample('Me', 'Yo'), icon: 'me', iconSelected: 'me-filled' },
    { id: 'askDunmere', title: 'Ask Dunmere', icon: 'ask-dunmere' },
    {
      id: 'myTeam',
      title: sample('My Team', 'Mi equipo'),
      icon: 'my-team',
      iconSelected: 'team-filled',
      badgeInfo: { count: 12 },
    },
    {
      id: 'inbox',
      title: sample('Inbox', 'Mensajes'),
      icon: 'inbox',
      iconSelected: 'inbox-filled',
      badgeInfo: { count: 5, hideCount: true, color: ColorScale.yellow[100] },
    },
  ].map(item => ({ ...item, iconSize: 20 }));

  return (
    <BottomTabs
      config={{ navList }}
      state={{ routeNames: ROUTES, index }}
      onTabChange={({ id }) => ROUTES.includes(id) && setIndex(ROUTES.indexOf(id))}
    />
  );
}

export function Navigation() {
  const sample = useSample();
  return (
    <Section title="Header and tabs">
      <Screen name="Header with DrawerButton and InboxButton" height={58}>
        <HeaderExample
          options={{
            title: 'Me@Korvani',
            // The only example that fills the left side itself. The next one leaves it out to show
            // the way back.
            headerLeft: () => <DrawerButton />,
            headerRight: () => <InboxButton badgesCount={3} />,
          }}
        />
      </Screen>
      <Screen name="Back, with a long title" height={58}>
        <HeaderExample
          options={{
            title: sample(
              'Request time off for the whole of next week',
              'Solicitar tiempo libre para toda la próxima semana',
            ),
            // Has no count, unlike the 3 in the first example, so the button is seen both with and
            // without one.
            headerRight: () => <InboxButton />,
          }}
        />
      </Screen>
      <Screen name="A screen's own colour and alignment" height={58}>
        <HeaderExample
          options={{
            title: sample('Scan', 'Escanear'),
            headerTitleAlign: 'center',
            headerStyle: { backgroundColor: ColorScale.blue[160] },
          }}
        />
      </Screen>
      <Screen name="With IndicatorBar and ConnectivityBanner" height={240}>
        <HeaderExample
          isImpersonated
          noConnectivity
          indicatorBarTitle={sample('Impersonation mode', 'Modo de suplantación')}
          options={{ title: sample('Time clock', 'Reloj checador') }}
        />
      </Screen>
      <Screen name="BottomTabs">
        <Tabs />
      </Screen>
    </Section>
  );
}
