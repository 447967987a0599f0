// The calendar kit needs the theme and the texts, so whoever takes the one has the other.
import '../texts';

export { CalendarTheme, KorvaniColorPalette } from './CalendarTheme';
export { Colors } from './colors';
export { Fonts } from './fonts';
export { images } from './images';
export { ApplicationStyles, Metrics } from './metrics';
