import type { Channel } from 'redux-saga';
import type { BluetoothError } from '@/core/phone/bluetooth.types';
import { action } from '@/core/sagas/operation';
import type { McuType, PacketType, SwModuleType } from '../packets/codes';
import type { FormedReadData, M2DRequest, ProtocolErrorCode } from '../packets/types';

export const ReadWriteWrapperErrorCodes = {
  DEVICE_UNAVAILABLE: 'RWWEC0',
  READ_TIMEOUT: 'RWWEC1',
  RW_COMMAND_TYPE_MISMATCH: 'RWWEC2',
} as const;

type ErrorCode = (typeof ReadWriteWrapperErrorCodes)[keyof typeof ReadWriteWrapperErrorCodes];

/** The phone's own failures pass through as it gives them. */
export type RadioFailure = BluetoothError | 'unknown error';
export type ReadWriteError = ErrorCode | ProtocolErrorCode | RadioFailure;

/** What became of one request. */
export type SensorAnswer =
  | { data: FormedReadData; error?: undefined }
  | {
      error: ReadWriteError;
      data?: undefined;
      /** The phone could not even send it. */
      isUnsent?: boolean;
    };

type Payload = { dataType: 'json'; data: M2DRequest } | { dataType: 'byte_array'; data: ArrayLike<number> };

interface RequestOptions {
  swModuleType: SwModuleType;
  packetType: PacketType;
  mcuType: McuType;
  /** Milliseconds to wait for the reply once the last packet is written. */
  readTimeout: number;
  /** Drops the link after the last time-out. */
  isDisconnectOnTimeout: boolean;
  /** How many times the request is sent again after a time-out. */
  retryCount: number;
  isFireAndForget: boolean;
  /** milliseconds */
  writeDelay: number;
  /**
   * How many times it was sent before. Fields that begin with "_" are set by the framework itself, never by callers.
   */
  _sentBefore: number;
  _isRetryWrite: boolean;
  /** Where the asker waits for the answer, if anybody does. */
  _asker?: Channel<SensorAnswer>;
}

export type SensorRequest = Payload & RequestOptions;
export type SensorRequestParams = Payload & Pick<RequestOptions, 'swModuleType'> & Partial<RequestOptions>;

const defaults: Omit<RequestOptions, 'swModuleType'> = {
  packetType: 'CMD',
  mcuType: 'M-MCU',
  readTimeout: 10_000,
  isDisconnectOnTimeout: true,
  retryCount: 0,
  isFireAndForget: false,
  writeDelay: 0,
  _sentBefore: 0,
  _isRetryWrite: false,
};

const given = <T extends object>(fields: T): T =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as T;

export const ReadWriteWrapperActions = {
  dataFormAndWrite: action('DATA_FORM_AND_WRITE', (request: SensorRequestParams): SensorRequest => ({
    ...defaults,
    ...given(request),
  })),
  writeWrapperSucces: action('WRITE_WRAPPER_SUCCESS'),
  writeWrapperError: action('WRITE_WRAPPER_ERROR', (error: ReadWriteError) => ({ error })),
  forwardRWWriteHandlerErrorToRWWrapper: action(
    'FORWARD_RW_HANDLER_WRITE_ERROR_TO_RW_WRAPPER',
    (writeError: RadioFailure) => ({ writeError }),
  ),
  forwardRWReadHandlerErrorToRWWrapper: action(
    'FORWARD_RW_HANDLER_READ_ERROR_TO_RW_WRAPPER',
    (readError: RadioFailure) => ({ readError }),
  ),
  /** `data`: the packets of one message in the order of their arrival. */
  _formedReadDataReady: action('_FORMED_READ_DATA_READY', (data: readonly Uint8Array[]) => ({ data })),
  readWrapperData: action('READ_WRAPPER_DATA_READY', (data: FormedReadData) => ({ data })),
  readWrapperError: action('READ_WRAPPER_ERROR', (error: ReadWriteError) => ({ error })),
  resetReadWriteWrapper: action('RESET_READ_WRITE_WRAPPER'),
};
