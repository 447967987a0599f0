import { useDispatch as useAnyDispatch, useSelector as useAnySelector } from 'react-redux';
import type { Dispatch, GlobalState } from './state/types';

export { Provider as StoreProvider } from 'react-redux';

export const useSelector = useAnySelector.withTypes<GlobalState>();
export const useDispatch = useAnyDispatch as () => Dispatch;
