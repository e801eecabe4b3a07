// Packet sizes and link settings that the connected sensor's firmware asks for.

export interface ProtocolConstants {
  /** Largest payload slice of a message's first packet. */
  sizeOf1stPacket: number;
  /** That of every later packet. Always 2 more, so that all packets have the same size. */
  sizeOf2ndPacketOnwards: number;
  /** milliseconds */
  eachPktWriteDelay?: number;
  /** To ask for after connecting, and the least that new firmware works with. */
  mtu?: number;
  connectionPriority?: 'high';
}

/** By the lowest version of the firmware's protocol that a row holds for. */
type ProtocolConstantsTable = Readonly<{ legacy: ProtocolConstants; [version: number]: ProtocolConstants }>;

export const bleProtocolConstantsFWMap: ProtocolConstantsTable = {
  legacy: { sizeOf1stPacket: 114, sizeOf2ndPacketOnwards: 116, eachPktWriteDelay: 50 },
  12: { sizeOf1stPacket: 238, sizeOf2ndPacketOnwards: 240, mtu: 247, connectionPriority: 'high' },
};

export const getProtocolConstantsFWMapBlock = (version: number, table: ProtocolConstantsTable): ProtocolConstants => {
  const reached = Object.keys(table)
    .map(Number)
    .filter(key => key <= version);
  return reached.length > 0 ? (table[Math.max(...reached)] ?? table.legacy) : table.legacy;
};

export class ProtocolConstantsManager {
  private protocolConstantsMap: ProtocolConstants = { ...bleProtocolConstantsFWMap.legacy };

  updateProtocolConstantsMap(row: ProtocolConstants): void {
    this.protocolConstantsMap = { ...row };
    console.info(`Updating protocol constants to: ${JSON.stringify(row)}`);
  }

  getProtocolConstantsMap(): ProtocolConstants {
    return this.protocolConstantsMap;
  }
}

/** They stay in force after a disconnect, until another sensor tells its version. */
export const protocolConstantsManager = new ProtocolConstantsManager();
