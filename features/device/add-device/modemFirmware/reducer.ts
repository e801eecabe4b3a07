import { reducerOf } from '@/core/reducer';
import { ModemOTAWrapperActions as actions, type TransferFailure } from './actions';

interface ModemOTAState {
  status: 'INIT' | 'PROGRESS' | 'SUCCESS' | 'FAILURE';
  /** In blocks. */
  totalDataPacket: number;
  /** The block written last, counted from 0. */
  completeDataPacket: number;
  error: TransferFailure;
  totalExecutionTimeMs: number;
  /** -1 while nothing can be said. */
  estimatedTimeRemainingMs: number;
}

const noError = { title: '', message: '' };
const initial: ModemOTAState = {
  status: 'INIT',
  totalDataPacket: 0,
  completeDataPacket: 0,
  error: noError,
  totalExecutionTimeMs: 0,
  estimatedTimeRemainingMs: -1,
};
const noPackets = { totalDataPacket: 0, completeDataPacket: 0 };

export const modemOTA = reducerOf(initial, on => {
  on(actions.initiateWriteModemOTAData, (state, { data, chunkLength }) => ({
    ...state,
    status: 'INIT',
    totalDataPacket: data.length / chunkLength,
    completeDataPacket: 0,
    error: noError,
  }));
  on(actions.progressWriteModemOTAData, (state, { noOfChunkSend }) => ({
    ...state,
    status: 'PROGRESS',
    completeDataPacket: noOfChunkSend,
  }));
  on(actions.successWriteModemOTAData, state => ({ ...state, ...noPackets, status: 'SUCCESS' }));
  on(actions.failureWriteModemOTAData, (state, { error }) => ({ ...state, ...noPackets, status: 'FAILURE', error }));
  on(actions.resetWriteModemOTAData, () => initial);
  on(actions.modemOtaUpdateEta, (state, { totalExecutionTimeMs, estimatedTimeRemainingMs }) => ({
    ...state,
    totalExecutionTimeMs,
    estimatedTimeRemainingMs,
  }));
});
