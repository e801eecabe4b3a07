// Sends what waits on the phone whenever it is online. Mounted for as long as somebody is signed in; draws nothing.
import { useEffect } from 'react';
import { type InternetStatus, useInternetStatus } from '@/components/hooks';
import { useSlugContext } from '@/core/contexts';
import { describeError } from '@/core/logging/describeError';
import type { StoreAction } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { deleteCompletedEntriesFromOfflineTables } from '@/framework/offline/cleanup';
import { createAllOfflineDatabaseTables } from '@/framework/offline/database';
import { MarkBatteryReplaceActions } from './batteries/actions';
import { LocationUploadHandlerActions } from './locations/actions';
import { OrientationUploadHandlerActions } from './orientations/actions';
import { UploadOfflinePhotoActions } from './photos/actions';
import { giveSecondChance } from './secondChance';
import { selectOfflineUploads } from './selectors';

const { updateOfflineLocation, updateOfflineLocationDone } = LocationUploadHandlerActions;
const { uploadOfflineOrientation, uploadOfflineOrientationReset } = OrientationUploadHandlerActions;
const { uploadOfflinePhotos, updateBatchInProgress } = UploadOfflinePhotoActions;
const { markOfflineBatteryReplace, markOfflineBatteryReplaceDone } = MarkBatteryReplaceActions;

const endBatch = () => updateBatchInProgress(false);

const warn = (error: unknown) => console.warn('Offline data not prepared:', describeError(error));

/** An upload that found nothing leaves its mark as it was, and so rests until the network changes. */
const useOfflineUploadHandler = (
  status: InternetStatus,
  inProgress: boolean,
  reset: () => StoreAction,
  start: () => StoreAction,
  label: string,
) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (status === 'online') {
      console.debug(`Is offline ${label} in progress = ${inProgress}`);
      if (!inProgress) dispatch(start());
    } else if (status === 'offline') {
      console.warn(`No internet, skipping offline ${label}`);
      dispatch(reset());
    } else console.warn(`Checking internet status, skipping offline ${label}`);
  }, [status, inProgress, label, start, reset, dispatch]);
};

const useTables = (status: InternetStatus) => {
  const { slug } = useSlugContext();
  useEffect(() => {
    createAllOfflineDatabaseTables().catch(warn);
  }, []);
  useEffect(() => {
    deleteCompletedEntriesFromOfflineTables().catch(warn);
  }, [slug]);
  // Before the uploads start: they find the rows as this leaves them.
  useEffect(() => {
    if (status === 'online') giveSecondChance().catch(warn);
  }, [status]);
};

export const OfflineDataUploadHandler = () => {
  const dispatch = useAppDispatch();
  const status = useInternetStatus();
  const uploads = useAppSelector(selectOfflineUploads);
  const { orientationUploadHandler, photoUploadHandler, locationUploadHandler, markBatteryReplaceHandler } = uploads;
  useTables(status);
  useOfflineUploadHandler(
    status,
    orientationUploadHandler.inProgress,
    uploadOfflineOrientationReset,
    uploadOfflineOrientation,
    'orientation uploading',
  );
  useOfflineUploadHandler(status, photoUploadHandler.isInProgress, endBatch, uploadOfflinePhotos, 'photo uploading');
  useOfflineUploadHandler(
    status,
    locationUploadHandler.inProgress,
    updateOfflineLocationDone,
    updateOfflineLocation,
    'location uploading',
  );
  useOfflineUploadHandler(
    status,
    markBatteryReplaceHandler.inProgress,
    markOfflineBatteryReplaceDone,
    markOfflineBatteryReplace,
    'battery replacement marking',
  );
  useEffect(
    () => () => {
      const resets = [
        endBatch,
        updateOfflineLocationDone,
        uploadOfflineOrientationReset,
        markOfflineBatteryReplaceDone,
      ];
      resets.forEach(reset => dispatch(reset()));
    },
    [dispatch],
  );
  return null;
};
