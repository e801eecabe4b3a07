// Typed access to the store, for screens and workflows.
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Dispatch, Store } from 'redux';
import { select } from 'typed-redux-saga';
import type { RootState } from '@/app/store/rootReducer';
import type { StoreAction } from './reducer';

export type { RootState };

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<Dispatch<StoreAction>>();
/** For presses that need the newest state: their component isn't drawn anew for each change of it. */
export const useAppStore = useStore.withTypes<Store<RootState, StoreAction>>();

/** Reads the state inside a workflow: `yield* selectState(selectOrgList)`. */
export const selectState = <R>(selector: (state: RootState) => R) => select(selector);
