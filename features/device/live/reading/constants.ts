/** How long a sensor may take for one recording. */
export const sensorDataReadTimeoutMs = 70_000;
/** Between an answer and the next request. */
export const backToBackFetchingRWCooldownTimeMs = 100;
export const ffmpegDecodeTimeSeconds = 5;

export const tveUploadEstTimeMs = 2000;
export const liveDataIngestionEstTimeMs = 12_000;
export const liveDataIngestionRetries = 2;
export const liveDataIngestionTimeout = 20_000;
export const liveDataIngestionRetryDelay = 500;
/** What the cloud needs before the new readings can be analysed. */
export const cloudVAProcessTimeMs = 4000;
/** How long a picture stands on the screen. */
export const frameMs = 17;

/** How the reading of a whole sensor ends. */
export enum LastLive2VAStepType {
  /** in the cloud */
  DATA_INGESTION,
  /** on the phone */
  FFMPEG_DECODE,
}
