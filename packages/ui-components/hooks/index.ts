export { useAfterHiding } from './useAfterHiding';
export { useAppStateChange } from './useAppStateChange';
export { useOnceFocused } from './useOnceFocused';
export { useEndlessTurn } from './useEndlessTurn';
export { useTimedMessage } from './useTimedMessage';
export { useWidgetRefresh, type WidgetRefreshProps } from './useWidgetRefresh';
