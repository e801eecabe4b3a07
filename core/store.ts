// Typed access to the store, for screens and workflows.
import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch } from 'redux';
import { select } from 'typed-redux-saga';
import type { RootState } from '@/app/store/rootReducer';
import type { StoreAction } from './reducer';

export type { RootState };

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<Dispatch<StoreAction>>();

/** Reads the state inside a workflow: `yield* selectState(selectOrgList)`. */
export const selectState = <R>(selector: (state: RootState) => R) => select(selector);
