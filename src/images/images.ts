/*
 * Gathers the PNG pictures into one object, so that a picture can be asked for by a string key.
 * Each value is what the bundler makes of the import and goes straight into the `source` of an
 * image, as in `Icon`. The key is the name of the import and not that of the file: `AppLogo` comes
 * from logo.png and `AppIcon` from beta-app-icon.png. A new picture needs both its import and its
 * entry in the object, since the import alone gives it no `ImageName`.
 */
import AskDunmereIllustration from './png/ask-dunmere-illustration.png';
import AskDunmereSearch from './png/ask-dunmere-search.png';
import AppIcon from './png/beta-app-icon.png';
import BlueHalfBackground from './png/blue-half-background.png';
import CandidateIllustration from './png/candidate-illustration.png';
import Close from './png/close-icon.png';
import DataSaverIllustration from './png/data-saver-illustration.png';
import DownloadBeta from './png/downloadBeta.png';
import FaceID from './png/face-id.png';
import ForceUpdate from './png/force-update.png';
import FullAppIcon from './png/full-app-icon.png';
import GlimmetLogo from './png/glimmet.png';
import GuestIllustration from './png/guest-illustration.png';
import HomeTab from './png/home-tab.png';
import HomeTabActive from './png/home-tab-active.png';
import InboxTab from './png/inbox-tab.png';
import InboxTabActive from './png/inbox-tab-active.png';
import ItemInfoIllustration from './png/item-info-illustration.png';
import KorvaniGlimmet from './png/korvani-glimmet.png';
import LandingIllustration from './png/landing-illustration.png';
import LocationIllustration from './png/location-illustration.png';
import AppLogo from './png/logo.png';
import MeTab from './png/me-tab.png';
import MeTabActive from './png/me-tab-active.png';
import MenuIcon from './png/menu-icon.png';
import NotificationsIllustration from './png/notifications-illustration.png';
import PinIllustration from './png/pin-illustration.png';
import RosterIllustration from './png/roster-illustration.png';
import ShelfAvailabilityIllustration from './png/shelf-availability-illustration.png';
import TeamTab from './png/team-tab.png';
import TeamTabActive from './png/team-tab-active.png';
import TouchID from './png/touch-id.png';
import VantraIllustration from './png/vantra-illustration.png';
import WelcomeIllustration from './png/welcome-illustration.png';
import WhatsNext from './png/whats-next.png';

/** The remote configuration names its pictures by these keys: never rename one. Each is drawn in ./svg. */
export const Images = {
  AppIcon,
  AppLogo,
  AskDunmereIllustration,
  AskDunmereSearch,
  BlueHalfBackground,
  CandidateIllustration,
  Close,
  DataSaverIllustration,
  DownloadBeta,
  FaceID,
  ForceUpdate,
  FullAppIcon,
  GlimmetLogo,
  GuestIllustration,
  HomeTab,
  HomeTabActive,
  InboxTab,
  InboxTabActive,
  ItemInfoIllustration,
  KorvaniGlimmet,
  LandingIllustration,
  LocationIllustration,
  MenuIcon,
  MeTab,
  MeTabActive,
  NotificationsIllustration,
  PinIllustration,
  RosterIllustration,
  ShelfAvailabilityIllustration,
  TeamTab,
  TeamTabActive,
  TouchID,
  VantraIllustration,
  WelcomeIllustration,
  WhatsNext,
} as const;

/**
 * Derived from the object, so that an entry added or removed changes the union with it and a
 * misspelt name fails to compile. The check is gone at run time: a name that arrives as a plain
 * string can still give undefined.
 */
export type ImageName = keyof typeof Images;
