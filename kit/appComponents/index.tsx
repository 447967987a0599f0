/*
 * Puts the sections of the app page below one another, in the order in which they are to be read.
 */
import { Calendars } from './Calendars';
import { Cards } from './Cards';
import { Dialogs } from './Dialogs';
import { Glyphs } from './Glyphs';
import { LockScreens } from './LockScreens';
import { Navigation } from './Navigation';
import { SideMenus } from './SideMenus';

export const AppComponents = () => (
  <>
    <Navigation />
    <Dialogs />
    <LockScreens />
    <SideMenus />
    <Cards />
    <Calendars />
    <Glyphs />
  </>
);
