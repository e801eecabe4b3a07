// Sends what waits on the phone whenever it comes online. Mounted while somebody is signed in; draws nothing.
import { useEffect } from 'react';
import { useInternetStatus } from '@/components/hooks/useInternetStatus';
import { useSlugContext } from '@/core/contexts';
import { describeError } from '@/core/logging/describeError';
import { useAppDispatch } from '@/core/store';
import { deleteCompletedEntriesFromOfflineTables } from '@/framework/offline/cleanup';
import { createAllOfflineDatabaseTables } from '@/framework/offline/database';
import { readLeftPhotos } from '@/features/device/photos/public';
import { UploadOfflinePhotoActions } from './photos/actions';
import { releasePhotos } from '@/framework/offline/photoUploads';
import { giveSecondChance } from './passedOver';
import { startUploads } from './uploads';

const warn = (error: unknown) => console.warn('Offline data not prepared:', describeError(error));

export const OfflineDataUploadHandler = () => {
  const dispatch = useAppDispatch();
  const status = useInternetStatus();
  const { slug } = useSlugContext();
  useEffect(() => {
    createAllOfflineDatabaseTables()
      .then(() => releasePhotos())
      .then(readLeftPhotos)
      .then(left => left.forEach(photos => dispatch(UploadOfflinePhotoActions.uploadOfflinePhotos(photos))))
      .catch(warn);
  }, [dispatch]);
  useEffect(() => {
    deleteCompletedEntriesFromOfflineTables().catch(warn);
  }, [slug]);
  useEffect(() => {
    console.info(`Offline uploads: the phone is ${status}`);
    if (status !== 'online') return;
    void giveSecondChance()
      .catch(warn)
      .then(() => startUploads(dispatch));
  }, [status, dispatch]);
  return null;
};
