// Of a message whose end was lost, packets are left that the next message would be read with.
const headerOfFirst = 6;
const headerOfOthers = 4;

/** Whether these packets are one whole message, by the length that the first of them tells. */
const isWhole = ([first, ...others]: readonly Uint8Array[]): boolean => {
  if (!first || first.length < headerOfFirst || (first[2]! & 0x0f) !== 1) return false;
  const came = others.reduce((length, packet) => length + packet.length - headerOfOthers, first.length - headerOfFirst);
  return came === first[4]! * 256 + first[5]!;
};

/** Leaves out what stands before a whole message. Without one the packets stay as they came. */
export const withoutLeftovers = (packets: readonly Uint8Array[]): readonly Uint8Array[] => {
  const start = packets.findIndex((_, index) => isWhole(packets.slice(index)));
  return start > 0 ? packets.slice(start) : packets;
};
