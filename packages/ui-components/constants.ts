/*
 * Gathers the colours and font names that the components build their styles from, along with a
 * name for telemetry. Some colours are read from the shared `ColorScale`, the others are fixed
 * here.
 */
import { ColorScale } from '@velmora/xnr-shared-components/theme';

/**
 * The same entry as `Blue100`, so the two change together.
 */
export const PrimaryColor = ColorScale.blue[100];
export const SecondaryColor = '#fff';
export const OnlineGreen = '#6dd400';
export const OfflineGrey = '#e6e7e8';
export const SeperatorGray = '#eaeaea';
export const ClockInGreen = '#c7dfbd';
export const BackgroundGrey = '#eeeeee';
export const LightGrey = 'rgb(247,247,248)';
export const Black = '#000';
export const White = '#FFF';
export const Blue140 = ColorScale.blue[140];
export const Blue100 = ColorScale.blue[100];
export const BadgeYellow = '#ffff00';
export const Gray10 = ColorScale.gray[10];
export const Gray90 = ColorScale.gray[90];
export const Gray100 = ColorScale.gray[100];
export const Gray120 = ColorScale.gray[120];
export const Gray140 = ColorScale.gray[140];
export const Gray160 = ColorScale.gray[160];
export const Green100 = ColorScale.green[100];
export const Glimmet100 = ColorScale.glimmet[100];
export const Navy = '#023367';

/**
 * Font families are matched by name, so bold text takes this family rather than a `fontWeight`.
 */
export const TARNEL_BOLD = 'Tarnel-Bold';
export const TARNEL_REGULAR = 'Tarnel-Regular';

/** The app name under which the side menu records telemetry. */
export const APP_NAME = 'global_nav';
