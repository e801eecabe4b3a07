/*
 * Keeps the latest request and its outcome in the store for screens and selectors to read. A new
 * request starts the record afresh, and the outcome actions then add their fields to it one by
 * one.
 */
import { reducerOf } from '@/core/reducer';
import type { FormedReadData } from '../packets/types';
import { type ReadWriteError, ReadWriteWrapperActions as actions, type SensorRequest } from './actions';

/** Describes the latest request that was asked for, which may still wait for its turn. */
export interface ReadWriteWrapperState {
  prevWriteWrapperData?: SensorRequest['data'];
  prevWriteWrapperDataType?: SensorRequest['dataType'];
  isWriteSuccess?: boolean;
  writeWrapperError?: ReadWriteError;
  readWrapperData?: FormedReadData;
  readWrapperError?: ReadWriteError;
}

const initial: ReadWriteWrapperState = {};

export const ReadWriteWrapperReducer = reducerOf(initial, on => {
  // The old state is not spread in, so that outcomes of the request before disappear. A request
  // that is sent again passes here too. If another is asked for while one is being served, the
  // outcome of the earlier one lands beside the data of the later.
  on(actions.dataFormAndWrite, (_, { data, dataType }) => ({
    prevWriteWrapperData: data,
    prevWriteWrapperDataType: dataType,
  }));
  on(actions.writeWrapperSucces, state => ({ ...state, isWriteSuccess: true }));
  on(actions.writeWrapperError, (state, { error }) => ({ ...state, writeWrapperError: error }));
  on(actions.readWrapperData, (state, { data }) => ({ ...state, readWrapperData: data }));
  on(actions.readWrapperError, (state, { error }) => ({ ...state, readWrapperError: error }));
  on(actions.resetReadWriteWrapper, () => initial);
});
