import type { D2MResponse } from './reply';

export const ProtocolErrorCode = {
  /** A message came from a module whose messages can't be read. */
  UndefinedReadSWModule: 'PEC0',
  InvalidJSONData: 'PEC1',
  /** The packets of a message can't be joined. */
  InvalidRawData: 'PEC2',
  /** A request names a module that takes none from a phone. */
  UndefinedWriteSWModule: 'PEC3',
  UnknownWriteDataError: 'PEC4',
} as const;
export type ProtocolErrorCode = (typeof ProtocolErrorCode)[keyof typeof ProtocolErrorCode];

/** A request's document. */
export interface M2DRequest {
  request_type?: string;
  [field: string]: unknown;
}

/** One received message. */
export interface FormedReadData {
  swModuleType: string;
  jsonData?: D2MResponse;
  payloadRawData?: Uint8Array;
  /** The samples of a recording, in the sensor's own units. */
  otherData?: Promise<Int16Array>;
  _protocolError?: ProtocolErrorCode;
}
