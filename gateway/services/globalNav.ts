import { both } from '../content/bothLanguages';
import { CORE_SERVICES, type Desk, Refusal } from '../desk';

const REQUIRED_QUERY = [
  'division',
  'environment',
  'market',
  'bundleId',
  'state',
  'deviceType',
  'os',
  'siteId',
];
const REQUIRED_HEADERS = ['x-appid', 'x-countrycode', 'x-userid', 'x-storenumber', 'x-appversion'];

// No entry asks for the clock check: the tools guard themselves, with a way back home.
const entry = (icon: string, route: string, english: string, spanish: string) => ({
  menuType: 'SUBMENU',
  icon,
  title: both(english, spanish),
  enabled: true,
  clockCheckRequired: false,
  action: { type: 'NAVIGATE', value: route },
});

// The store tools' first screens have only the menu button, and an iPhone has no back key.
const home = entry('home', 'home', 'Home', 'Inicio');
const timeClock = entry('time-clock', 'timeClock', 'Time clock', 'Reloj checador');
const itemInfo = entry('barcode', 'itemInfo', 'Item information', 'Información de artículos');
const shelfTools = [
  entry('active-task', 'Vantra', 'Vantra', 'Vantra'),
  entry('package', 'shelfAvailability', 'Shelf availability', 'Disponibilidad en estantes'),
];
const approvals = entry('circle-check-filled', 'ManagerApprovals', 'Manager approvals', 'Aprobaciones');
const aboutTheApp = [
  { menuType: 'SEPERATOR', enabled: true },
  entry('star', 'WhatsNew', "What's new", 'Novedades'),
  entry('feedback', 'Feedback', 'Give feedback', 'Dar opinión'),
  entry('settings', 'Settings', 'Settings', 'Ajustes'),
];

/** The side menu, by where a person works and how they are paid. */
export function addGlobalNav(desk: Desk) {
  desk.route('GET', `${CORE_SERVICES}/globalnav/v2`, ({ query, headers }) => {
    const missing =
      REQUIRED_QUERY.find(name => !query[name]) ?? REQUIRED_HEADERS.find(name => !headers[name]);
    if (missing) throw new Refusal(400, `${missing} is missing`);

    const hasShelves = query.domain !== 'distribution center';
    return {
      globalNavs: [
        home,
        timeClock,
        itemInfo,
        ...(hasShelves ? shelfTools : []),
        ...(query.employeeType === 'S' ? [approvals] : []),
        ...aboutTheApp,
      ],
    };
  });
}
