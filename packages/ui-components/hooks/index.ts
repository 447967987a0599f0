export { useAfterHiding } from './useAfterHiding';
export { useAppStateChange } from './useAppStateChange';
export { useEndlessTurn } from './useEndlessTurn';
export { useOnceFocused } from './useOnceFocused';
export { useTimedMessage } from './useTimedMessage';
export { useWidgetRefresh, type WidgetRefreshProps } from './useWidgetRefresh';
