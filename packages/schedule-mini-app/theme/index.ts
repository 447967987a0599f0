// The calendar kit needs the theme and the texts, so whoever takes the one has the other.
import '../texts';

export { Fonts } from '@velmora/xnr-shared-components/fonts';
export { CalendarTheme, KorvaniColorPalette } from './CalendarTheme';
export { Colors } from './colors';
export { images } from './images';
export { ApplicationStyles, Metrics } from './metrics';
