/*
 * Turns one sensor request into packets and passes them to the link through a pair of channels,
 * one packet out and one answer back. The loop ends at the first failed packet, so the sensor may
 * already hold the earlier ones.
 */
import { call, put, take } from 'typed-redux-saga';
import { waitms } from '@/core/api/waitms';
import { convertUTF8StringToByteArray } from '@/core/utils/bytes';
import { writeDoneChannel, writeInitChannel } from '../link/channels';
import { protocolConstantsManager } from '../link/protocolConstants';
import { getFormedWriteData } from '../packets/writeData';
import { ReadWriteWrapperActions, type ReadWriteError, type SensorRequest } from './actions';

const payloadOf = ({ data, dataType }: SensorRequest): ArrayLike<number> =>
  dataType === 'json' ? convertUTF8StringToByteArray(JSON.stringify(data)) : (data as ArrayLike<number>);

/** Writes a request packet by packet. Returns what went wrong, if anything did. */
export function* writeUsingProtocol(request: SensorRequest, deviceType: string) {
  const { swModuleType, packetType, mcuType } = request;
  const payload = payloadOf(request);
  const { data, error } = getFormedWriteData({ swModuleType, packetType, deviceType, mcuType, payload });
  // A request that cannot be formed ends before the first packet; unlike a failed write, it is
  // returned without an action being put.
  if (error) return error satisfies ReadWriteError;
  for (const packet of data) {
    const { eachPktWriteDelay } = protocolConstantsManager.getProtocolConstantsMap();
    if (eachPktWriteDelay) yield* call(waitms, eachPktWriteDelay);
    yield* put(writeInitChannel, packet);
    // Waiting here keeps the packets in order; a falsy answer means that this one went through.
    const failure = yield* take(writeDoneChannel);
    if (failure) {
      yield* put(ReadWriteWrapperActions.forwardRWWriteHandlerErrorToRWWrapper(failure));
      return failure;
    }
  }
  return undefined;
}
