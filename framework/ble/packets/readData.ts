// Joins the packets of a sensor's message and reads it.
import { describeError } from '@/core/logging/describeError';
import { byteArrayToUTF8String, concatByteArray } from '@/core/utils/bytes';
import { getSoftwareModuleTypeForAUID } from './codes';
import { readReply } from './reply';
import { readSampleBlock } from './sampleBlock';
import { type FormedReadData, ProtocolErrorCode } from './types';

/** Sensors fill their messages up with zeros. */
const withoutFiller = (payload: Uint8Array) => (payload.includes(0) ? payload.filter(byte => byte !== 0) : payload);

/**
 * Doesn't throw for bad input: a payload that is empty, isn't JSON or holds no record comes back
 * with the error code instead.
 */
export const getReadData = (payload: Uint8Array, swModuleType: string): FormedReadData => {
  try {
    const jsonData = readReply(JSON.parse(byteArrayToUTF8String(withoutFiller(payload))));
    return { swModuleType, jsonData };
  } catch (error) {
    // The parser quotes what it read, and that may be a key.
    console.warn('Invalid Data Received, invalid json exception: ', (error as Error).name);
    return { swModuleType, _protocolError: ProtocolErrorCode.InvalidJSONData };
  }
};

/** Recordings carry their samples inside the document. */
export const getReadDataSensorDataLogger = (payload: Uint8Array, swModuleType: string): FormedReadData => {
  const message = getReadData(payload, swModuleType);
  // After a failed parse this gets undefined, and the error in the message is kept either way. The
  // samples aren't awaited here, so a broken block fails only for whoever awaits otherData.
  const otherData = readSampleBlock(message.jsonData?.data);
  return otherData ? { ...message, otherData } : message;
};

export const getDataAsPerSoftwareModuleTypeApp = (swModuleType: string, payload: Uint8Array): FormedReadData => {
  switch (swModuleType) {
    case 'Prov':
    case 'Osc':
    case 'ModemOTA':
      return getReadData(payload, swModuleType);
    case 'SensorDataLogger':
      return getReadDataSensorDataLogger(payload, swModuleType);
    default:
      // The bytes are kept beside the error, so the caller can still use them.
      return { swModuleType, payloadRawData: payload, _protocolError: ProtocolErrorCode.UndefinedReadSWModule };
  }
};

/**
 * A missing byte would turn into NaN or 0 in the sums below. Throwing makes getFormedReadData
 * report InvalidRawData.
 */
const byteAt = (packet: Uint8Array | undefined, place: number): number => {
  const byte = packet?.[place];
  if (byte === undefined) throw new RangeError('The packet ends in its header');
  return byte;
};

const join = (packets: readonly Uint8Array[]): Uint8Array => {
  const [first] = packets;
  // The high byte comes first: 1 and 44 give 300.
  const totalLength = byteAt(first, 4) * 256 + byteAt(first, 5);
  // The low half of the third byte is the packet's number. Number 1 has the longer header, which
  // ends with the two length bytes.
  const startOfFirst = (byteAt(first, 2) & 0x0f) === 1 ? 6 : 4;
  // The cut drops what trails behind the stated length. If fewer bytes came, subarray returns what
  // there is without an error.
  return concatByteArray(packets.map((packet, index) => packet.subarray(index === 0 ? startOfFirst : 4))).subarray(
    0,
    totalLength,
  );
};

/** Given the packets of one message in the order of their arrival. */
export const getFormedReadData = (packets: readonly Uint8Array[]): FormedReadData => {
  // Declared outside the try so that the catch can name the module; it stays Unknown if there is
  // no second byte to read.
  let swModuleType = 'Unknown';
  try {
    // The lowest two bits are dropped: 29 >> 2 is 7, ModemOTA.
    swModuleType = getSoftwareModuleTypeForAUID(byteAt(packets[0], 1) >> 2);
    const payload = join(packets);
    return getDataAsPerSoftwareModuleTypeApp(swModuleType, payload);
  } catch (error) {
    console.error('Error in forming Read Data using accumulated data', describeError(error));
    // Four bytes are taken off every packet, the first included; one that ends within its header
    // adds nothing.
    const payloadRawData = concatByteArray(packets.map(packet => packet.subarray(4)));
    return { swModuleType, payloadRawData, _protocolError: ProtocolErrorCode.InvalidRawData };
  }
};
