/*
 * Shows the side menu in three situations, from menu entries that are built once when the module
 * loads. `entry` makes the items, FLAT and TWO_LEVELS arrange them, and Menu supplies the texts
 * and settings that the three uses share. Titles carry both languages, and the locale passed by
 * Menu tells the navigation which one is in use.
 */
import type { GlobalNavMenuItem } from '@velmora/config-components';
import { useLanguage } from '@velmora/texts';
import { GlobalNavigation, type GlobalNavigationProps } from '@velmora/ui-components/sideMenu';
import { Section } from '../Section';
import { useSample } from '../samples';
import { Screen } from './Screen';

/**
 * The `more` fields come last, so they can replace a default as well as add to it. Without them
 * the action navigates to the English title: `settings` gets the value 'Settings' in both
 * languages. `claims` swaps the whole action for a deep link, because the spread does not merge
 * nested objects.
 */
const entry = (
  icon: string,
  english: string,
  spanish: string,
  more?: GlobalNavMenuItem,
): GlobalNavMenuItem => ({
  icon,
  title: { 'en-US': english, 'es-MX': spanish },
  enabled: true,
  action: { type: 'NAVIGATE', value: english },
  ...more,
});

/**
 * Items like this one are the same objects in both menus, so a change made here shows in each of
 * them.
 */
const itemInfo = entry('barcode', 'Item information', 'Información del artículo', {
  clockCheckRequired: true,
});
const claims = entry('package', 'Claims', 'Reclamos', { action: { type: 'DEEPLINK', value: 'claims://' } });
const settings = entry('settings', 'Settings', 'Configuración');

/**
 * Separators are written out and not made by `entry`, which would give them an icon, a title and
 * an action.
 */
const FLAT = [
  entry('bell', 'Do not disturb', 'No molestar', { menuType: 'TOGGLE' }),
  itemInfo,
  claims,
  { menuType: 'SEPERATOR', enabled: true },
  settings,
];

/**
 * `settings` occurs under two parents, and the last entry has no submenu, so groups and a plain
 * item stand side by side.
 */
const TWO_LEVELS = [
  entry('home', 'Work', 'Trabajo', {
    subMenus: [itemInfo, claims, { menuType: 'SEPARATOR', enabled: true }, settings],
  }),
  entry('me', 'Me', 'Yo', { subMenus: [settings] }),
  entry('truck', 'Freight', 'Carga', { clockCheckRequired: true }),
];

/**
 * The spread at the end lets a use replace any of the defaults, such as the device type or the
 * name. The callbacks do nothing, so retrying or signing out changes nothing on this page.
 */
function Menu(props: Partial<GlobalNavigationProps>) {
  const sample = useSample();
  return (
    <GlobalNavigation
      showDefaultNav
      defaultLocale="en-US"
      locale={useLanguage()}
      appId="kit"
      siteId={100}
      deviceType="COPE"
      displayName="Rosa Díaz"
      nameInitials="rd"
      signOutText={sample('Sign out', 'Cerrar sesión')}
      developersText={sample('Developers', 'Desarrolladores')}
      loadingText={sample('Loading menu options', 'Cargando las opciones del menú')}
      errorText={sample('Failed to load menu options', 'No se pudieron cargar las opciones del menú')}
      retryText={sample('Retry', 'Reintentar')}
      onRetry={() => {}}
      onDrawerClose={() => {}}
      onSignOut={() => {}}
      {...props}
    />
  );
}

/**
 * Only the first menu is clocked in. Entries with clockCheckRequired are therefore seen in both
 * conditions. The second menu sets `loading` and `error` together.
 */
export const SideMenus = () => (
  <Section title="Side menu">
    <Screen name="Clocked in, on a personal phone" height={560}>
      <Menu clockIn enableDevelopersOption deviceType="PERSONAL" globalNavConfig={FLAT} />
    </Screen>
    <Screen name="Clocked out, loading and failed" height={560}>
      <Menu loading error globalNavConfig={FLAT} displayName="María Guadalupe Hernández de la Fuente" />
    </Screen>
    <Screen name="Two levels, without a name" height={440}>
      <Menu showDefaultNav={false} globalNavConfig={TWO_LEVELS} displayName="" />
    </Screen>
  </Section>
);
