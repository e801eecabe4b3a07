// A sensor's photos one at a time. Staff may crop one, which then replaces the cloud's.
import { useMemo, useState } from 'react';
import { VTImageGallery } from '@/components/kit/VTImageGallery/VTImageGallery';
import { useIsSuperAdmin } from '@/components/hooks/useIsSuperAdmin';
import { useUnsavedWork } from '@/components/hooks/useUnsavedWork';
import { useLeaveWithOrganisation } from '@/components/hooks/useLeaveWithOrganisation';
import { nativeEventEmitter } from '@/core/config/events';
import { useSlugContext } from '@/core/contexts';
import { EDIT_DEVICE_IMAGE_PROCESS_ID, removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectDeviceDetails } from '@/features/device/records/public';
import { getPhotoGalleryData } from '../galleryData';
import type { UpdatePhotos } from '../photoSet';
import { eventUpdatePhotoFromGallery } from '../photoSet';
import { onDevicePhotoEditDone } from './applyEdit';
import { EditPreviewModal } from './EditPreviewModal';

/**
 * An edit that waits for the user's decision. Its mere presence opens the preview and counts as
 * unsaved work; the index is a place in imagesData, not a photo type.
 */
interface PendingEdit {
  editedImageURI: string;
  originalImageURI: string;
  editedImageIndex: number;
}

export const DevicePhotoGallery = (screen: ScreenProps<'DevicePhotoGallery'>) => {
  const { navigation, route } = screen;
  useLeaveWithOrganisation(screen);
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { deviceId, device } = useAppSelector(selectDeviceDetails);
  const enabled = useIsSuperAdmin();
  const { selectedPhotoTypeWithIndex } = route.params;
  // The route's photos are just the first value. Later changes go through updatePhotos, so the
  // params grow stale once an edit has been applied.
  const [photos, setPhotos] = useState(route.params.photosData);
  const [edit, setEdit] = useState<PendingEdit>();
  useUnsavedWork(edit !== undefined);
  // Without the memo every render would build new entries, and the fallback download names, which
  // carry the current second, would change with them.
  const { imagesData, initialIndex } = useMemo(
    () => getPhotoGalleryData(photos, selectedPhotoTypeWithIndex),
    [photos, selectedPhotoTypeWithIndex],
  );

  /** The grid underneath shows the same photos, and may have heard more of them from the cloud. */
  const updatePhotos: UpdatePhotos = step => {
    // The same step runs on two separate states, here and in the grid. It must therefore be a
    // function of the photos it is given; a finished set of photos would overwrite what the grid
    // alone knows.
    setPhotos(step);
    nativeEventEmitter.emit(eventUpdatePhotoFromGallery, step);
  };

  // The place is looked up in the photos of this render, the same ones the preview was opened
  // from. An error ends in the log here, so callers may drop the promise.
  const confirm = async (uri: string, place: number) => {
    dispatch(showProgressFor(EDIT_DEVICE_IMAGE_PROCESS_ID));
    try {
      const sensor = { slug, deviceId, serialNumber: device?.serial_number };
      await onDevicePhotoEditDone({ uri, place }, photos, sensor, updatePhotos, dispatch);
      const message = 'Device photo successfully updated with the edited version.';
      dispatch(toast({ title: 'Success', message, kind: 'success' }));
    } catch (error) {
      VTBugsnag.notify('Failed to apply image edit', error);
    }
    // Reached after success and failure alike, because the catch doesn't throw again. An early
    // return above would leave the progress on the screen.
    dispatch(removeProgressFor(EDIT_DEVICE_IMAGE_PROCESS_ID));
  };
  // Nothing is saved yet. The original address is kept beside the edited one, so that the preview
  // can switch between them without knowing the gallery's list.
  const postImageEdit = async (editedImageURI: string, editedImageIndex: number) =>
    setEdit({ editedImageURI, editedImageIndex, originalImageURI: imagesData[editedImageIndex]?.uri ?? '' });

  return (
    <>
      <VTImageGallery
        navigation={navigation}
        galleryImages={imagesData}
        initialIndex={initialIndex}
        edit={{ enabled, postImageEdit }}
      />
      {edit ? (
        <EditPreviewModal
          {...edit}
          onEditConfirm={(uri, place) => void confirm(uri, place)}
          dismissEditPreview={() => setEdit(undefined)}
        />
      ) : null}
    </>
  );
};
