import { action } from '@/core/sagas/operation';

/** Fills exactly 26 packets of new firmware. */
export const MODEM_OTA_PAYLOAD_SIZE = 6238;
export const CHUNKS_PER_BLOCK = 26;

export interface TransferFailure {
  title: string;
  message: string;
}

export const ModemOTAWrapperActions = {
  initiateWriteModemOTAData: action('SEND_MODEM_OTA_DATA_INIT', (data: Uint8Array, chunkLength: number) => ({
    data,
    chunkLength,
  })),
  progressWriteModemOTAData: action('SEND_MODEM_OTA_DATA_PROGRESS', (noOfChunkSend: number) => ({ noOfChunkSend })),
  successWriteModemOTAData: action('SEND_MODEM_OTA_DATA_SUCCESS'),
  failureWriteModemOTAData: action('SEND_MODEM_OTA_DATA_FAILURE', (error: TransferFailure) => ({ error })),
  resetWriteModemOTAData: action('SEND_MODEM_OTA_DATA_RESET'),
  modemOtaUpdateEta: action(
    'SEND_MODEM_OTA_DATA_ETA_UPDATE',
    (totalExecutionTimeMs: number, estimatedTimeRemainingMs: number) => ({
      totalExecutionTimeMs,
      estimatedTimeRemainingMs,
    }),
  ),
};
