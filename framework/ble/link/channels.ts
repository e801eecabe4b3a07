// Packets, their results and messages between the requests' workflow and the link. They outlive links.
import { buffers, channel } from 'redux-saga';
import type { RadioFailure } from '../readWrite/actions';
import { empty } from '../queues';

type WriteResult = RadioFailure | '';
/** The packets of one message, or why reading failed. */
export type ReadItem = { data: readonly Uint8Array[]; error?: undefined } | { error: RadioFailure; data?: undefined };

export const writeInitChannel = channel<Uint8Array>(buffers.sliding(10));
/** The empty text stands for a packet that was written. */
export const writeDoneChannel = channel<WriteResult>(buffers.sliding(10));
export const readDoneChannel = channel<ReadItem>(buffers.expanding(100));

/** What an earlier link left would shift every later packet or result by one. */
export const emptyPacketChannels = (): void => {
  empty(writeInitChannel);
  empty(writeDoneChannel);
  empty(readDoneChannel);
};
