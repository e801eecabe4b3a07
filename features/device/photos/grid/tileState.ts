// What a tile says about a photo that was saved without network.
import type { PhotoDetails } from '../photoSet';

const failures = ['BLOB_UPLOAD_FAILURE', 'METADATA_UPLOAD_FAILURE', 'METADATA_FETCH_FAILURE'];
const mostTries = 3;

/** "waiting": the phone sends it by itself; "failed": the cloud refuses it, and the user may send it at once or discard it. */
export type TileState = 'none' | 'waiting' | 'failed';

export const getTileState = ({ dbPhotoStatus = '', dbPhotoRetryCount }: PhotoDetails): TileState => {
  if (dbPhotoStatus === 'INIT') return 'waiting';
  if (!failures.includes(dbPhotoStatus)) return 'none';
  return dbPhotoRetryCount !== undefined && dbPhotoRetryCount < mostTries ? 'waiting' : 'failed';
};
