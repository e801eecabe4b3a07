// Sends what waits on the phone whenever it comes online. Mounted while somebody is signed in; draws nothing.
import { useEffect } from 'react';
import { useInternetStatus } from '@/components/hooks/useInternetStatus';
import { useSlugContext } from '@/core/contexts';
import { describeError } from '@/core/logging/describeError';
import { useAppDispatch } from '@/core/store';
import { bindAccount } from '@/framework/offline/account';
import { deleteCompletedEntriesFromOfflineTables } from '@/framework/offline/cleanup';
import { createAllOfflineDatabaseTables } from '@/framework/offline/database';
import { readLeftPhotos, tellLeftVisits } from '@/features/device/photos/public';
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
    let isSignedIn = true;
    // Bound before the first await, so both wrapped calls below use the account taken at mount,
    // even if the tables take long to create.
    const asOwner = bindAccount();
    const sendWhatWasLeft = async () => {
      await createAllOfflineDatabaseTables();
      // Caught on its own: when the release fails, the photos left behind are still read and
      // handed over.
      await asOwner(() => releasePhotos()).catch(warn);
      const left = await asOwner(readLeftPhotos);
      // The cleanup may have run during the awaits above. Nothing is dispatched then.
      if (!isSignedIn) return;
      // Each dispatch carries photos as its payload, which makes the photo saga save them before
      // its queue is started again.
      left.forEach(photos => dispatch(UploadOfflinePhotoActions.uploadOfflinePhotos(photos)));
      await tellLeftVisits(dispatch);
    };
    sendWhatWasLeft().catch(warn);
    return () => void (isSignedIn = false);
  }, [dispatch]);
  useEffect(() => {
    deleteCompletedEntriesFromOfflineTables().catch(warn);
  }, [slug]);
  // Coming online first clears the skipped keys and renews the photo tries, so the queues read
  // those rows again. The catch stands before the then, so uploads start even if the renewal
  // fails.
  useEffect(() => {
    console.info(`Offline uploads: the phone is ${status}`);
    if (status !== 'online') return;
    void giveSecondChance()
      .catch(warn)
      .then(() => startUploads(dispatch));
  }, [status, dispatch]);
  return null;
};
