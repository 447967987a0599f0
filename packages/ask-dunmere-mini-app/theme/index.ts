export { Images } from '../images';
export { ApplicationStyles, gradient, layout } from './ApplicationStyles';
export { AskDunmereTheme } from './AskDunmereTheme';
export { Colors } from './Colors';
export { Fonts, isAndroid, isBrowser, isIos, Metrics } from './measures';
