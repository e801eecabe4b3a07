// The numbers that packet headers carry for parties, processors, software modules and kinds of packets.

export type SwModuleType =
  | 'Prov'
  | 'Osc'
  | 'SensorDataLogger'
  | 'Diagnostics'
  | 'PeerKorviComm'
  | 'BMCUSysMgmt'
  | 'SerialLinkMngr'
  | 'ModemOTA';
export type McuType = 'M-MCU' | 'B-MCU';
export type PacketType = 'CMD' | 'RSP' | 'EVT' | 'DATA';

const parties = ['Mobile', 'Korvi1C', 'VevurUduzu', 'Korvi1'];
const processors: readonly string[] = ['M-MCU', 'B-MCU'] satisfies McuType[];
const packetTypes: readonly string[] = ['CMD', 'RSP', 'EVT', 'DATA'] satisfies PacketType[];
const modules: readonly SwModuleType[] = [
  'Prov',
  'Osc',
  'SensorDataLogger',
  'Diagnostics',
  'PeerKorviComm',
  'BMCUSysMgmt',
  'SerialLinkMngr',
  'ModemOTA',
];

/** A name that isn't listed is written as the first one. */
const codeIn = (names: readonly string[], name: string) => Math.max(0, names.indexOf(name));

export const getSourceDestinationUUID = (party: string): number => codeIn(parties, party);
export const getDestinationType = (code: number): string => parties[code] ?? 'VevurUduzu';
export const getMcuUUID = (mcu: string): number => codeIn(processors, mcu);
export const getAUID = (module: string): number => codeIn(modules, module);
export const getSoftwareModuleTypeForAUID = (code: number): SwModuleType => modules[code] ?? 'Prov';
export const getPacketType = (name: string): number => codeIn(packetTypes, name);

/** The other modules take nothing from a phone. */
export const writableModules: readonly string[] = [
  'Prov',
  'Osc',
  'SensorDataLogger',
  'ModemOTA',
  'BMCUSysMgmt',
] satisfies SwModuleType[];
