/*
 * Gives the react-redux hooks the types of this store; at run time they stay the same.
 */
import { Provider, useDispatch as useAnyDispatch, useSelector as useAnySelector } from 'react-redux';
import type { Dispatch, GlobalState } from './state/types';

export const StoreProvider = Provider;
export const useSelector = useAnySelector.withTypes<GlobalState>();
export const useDispatch = useAnyDispatch as () => Dispatch;
