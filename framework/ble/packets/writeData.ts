// Cuts a request into the packets that a sensor takes.
import { describeError } from '@/core/logging/describeError';
import { protocolConstantsManager } from '../link/protocolConstants';
import {
  getAUID,
  getMcuUUID,
  getPacketType,
  getSourceDestinationUUID,
  type McuType,
  type PacketType,
  type SwModuleType,
  writableModules,
} from './codes';
import { ProtocolErrorCode } from './types';

/** A view on the list where it is a byte array, so that cutting a firmware image copies nothing. */
export const getChunk = <T extends Uint8Array | readonly number[]>(bytes: T, size: number): T[] =>
  Array.from({ length: Math.ceil(bytes.length / size) }, (_, index) => {
    // The last end may lie past the list, where subarray and slice both stop by themselves: 10
    // bytes cut by 4 give chunks of 4, 4 and 2. An empty list gives no chunk at all.
    const [start, end] = [index * size, (index + 1) * size];
    return (bytes instanceof Uint8Array ? bytes.subarray(start, end) : bytes.slice(start, end)) as T;
  });

/**
 * Packs five codes into two bytes by place value. In the first byte the lowest two bits hold the
 * MCU, the next three the phone and the top three the device. In the second, the packet type has
 * the lowest two bits. A code too big for its place would change its neighbour.
 */
export const getL3Header = (deviceType: string, mcu: string, module: string, packetType: string): number[] => [
  getSourceDestinationUUID(deviceType) * 32 + getSourceDestinationUUID('Mobile') * 4 + getMcuUUID(mcu),
  getAUID(module) * 4 + getPacketType(packetType),
];

/** The first fifteen packets are numbered 1 to 15; all later ones repeat the numbers 1 to 8. */
const chunkNumber = (index: number) => (index < 15 ? index + 1 : ((index + 1) % 8) + 1);

/**
 * Only the first packet tells the length of the whole payload, high byte first: 300 becomes 1 and
 * 44. After the two bytes of getL3Header, this makes 6 header bytes on the first packet and 4 on
 * the others.
 */
export const getL3PayloadPacketHeader = (hasMore: boolean, index: number, totalLength: number): number[] => {
  const header = [0x10 + chunkNumber(index), hasMore ? 1 : 0];
  return index === 0 ? [...header, (totalLength >> 8) & 0xff, totalLength & 0xff] : header;
};

interface WriteData {
  swModuleType: SwModuleType;
  packetType: PacketType;
  deviceType: string;
  mcuType: McuType;
  payload: ArrayLike<number>;
}

const packet = (l3: readonly number[], header: readonly number[], slice: Uint8Array) => {
  const bytes = new Uint8Array(l3.length + header.length + slice.length);
  bytes.set(l3);
  bytes.set(header, l3.length);
  bytes.set(slice, l3.length + header.length);
  return bytes;
};

/**
 * The two sizes count payload only, and the headers come on top. With sizes of 10 and 12, a
 * payload of 30 bytes is cut into 10, 12 and 8. An empty payload still gives one packet, because
 * the first slice is made in any case.
 */
const cut = ({ swModuleType, packetType, deviceType, mcuType, payload }: WriteData): Uint8Array[] => {
  const { sizeOf1stPacket, sizeOf2ndPacketOnwards } = protocolConstantsManager.getProtocolConstantsMap();
  const bytes = payload instanceof Uint8Array ? payload : Uint8Array.from(payload);
  const l3 = getL3Header(deviceType, mcuType, swModuleType, packetType);
  const slices = [
    bytes.subarray(0, sizeOf1stPacket),
    ...getChunk(bytes.subarray(sizeOf1stPacket), sizeOf2ndPacketOnwards),
  ];
  return slices.map((slice, index) =>
    packet(l3, getL3PayloadPacketHeader(index < slices.length - 1, index, bytes.length), slice),
  );
};

/** The header counts the payload in two bytes: a longer one would reach the sensor cut off. */
const longestPayload = 0xffff;

/**
 * Failures come back as a code with an empty packet list, so a caller has to look at `error`
 * before it writes.
 */
export const getFormedWriteData = (request: WriteData): { data: Uint8Array[]; error?: ProtocolErrorCode } => {
  if (!writableModules.includes(request.swModuleType))
    return { data: [], error: ProtocolErrorCode.UndefinedWriteSWModule };
  try {
    // Thrown inside the try, so that it ends in the catch below as UnknownWriteDataError. A
    // payload of exactly 65535 bytes still passes.
    if (request.payload.length > longestPayload) throw new RangeError('The request is too long');
    return { data: cut(request) };
  } catch (error) {
    console.error('Error in Write Data Protocol:', describeError(error));
    return { data: [], error: ProtocolErrorCode.UnknownWriteDataError };
  }
};
