// What the user does to the photos: each change goes into the set and then to the screen around it.
import { useCallback, useEffect, useRef, useState } from 'react';
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useUnsavedWork } from '@/components/hooks/useUnsavedWork';
import { useSlugContext } from '@/core/contexts';
import { DIALOG_DELETE_IMAGE_DB, showDialog } from '@/core/feedback/dialogs';
import { toast, TOAST_DEVICE_PHOTO_NOT_PERMITTED } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { useAppDispatch } from '@/core/store';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { DEVICE } from '@/core/identity/rightNames';
import { deletePhotos } from '@/framework/offline/photos';
import {
  getCurrentPhotoDetails,
  getNotSelectedMandatoryPhotoType,
  getUpdatedPhotoDataAfterURIUpdate,
  type PhotoChange,
  type PhotosData,
} from '../photoSet';
import type { PhotoTypeWithIndex } from '../photoTypes';
import { removeAdditionalPhoto, withoutSavedPhoto } from './photoSetEdits';
import type { PhotoGridViewProps } from './types';

const notPermitted = () =>
  toast({
    title: 'Insufficient permission',
    message: 'You are not authorized to update device photos',
    kind: 'info',
    id: TOAST_DEVICE_PHOTO_NOT_PERMITTED,
  });

/** The dialog in which a picture is chosen, and for which place. */
const useSelection = ({ photosData, isOfflinePhotoSync, setIsTakingPhoto }: PhotoGridViewProps) => {
  const dispatch = useAppDispatch();
  const mayEdit = useCheckAccess(DEVICE.SENSOR_SETTINGS) === AccessPermit.ALLOW || isOfflinePhotoSync === true;
  const [isOpen, setIsOpen] = useState(false);
  const [isPicking, setIsPicking] = useState(false);
  const [place, setPlace] = useState<PhotoTypeWithIndex>({ type: 'overall_machine' });
  const isFocused = useIsFocused();
  useFocusEffect(useCallback(() => () => setIsOpen(false), []));
  const isShown = isOpen && isFocused;
  useUnsavedWork(isPicking);
  // On iOS the dialog goes before the camera comes.
  const isTaking = isShown || isPicking;
  useEffect(() => setIsTakingPhoto?.(isTaking), [setIsTakingPhoto, isTaking]);

  /** Without a place the first mandatory photo that is missing. */
  const showImageSelectionDialog = (wanted?: PhotoTypeWithIndex) => {
    if (!mayEdit) return void dispatch(notPermitted());
    const next = wanted ?? getNotSelectedMandatoryPhotoType(photosData);
    if (!next) return;
    setPlace(next);
    setIsOpen(true);
  };
  return { isOpen: isShown, isTaking, setIsOpen, setIsPicking, place, showImageSelectionDialog };
};

export const usePhotoEdits = (props: PhotoGridViewProps) => {
  const { photosData, deviceId, allPhotosLoaded, isFetchPhotoRequired, updatePhotosData, onPhotoDetailsChange } = props;
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const selection = useSelection(props);
  const latest = useLatestRef(selection);
  const latestPhotos = useLatestRef(photosData);

  const isReady = !isFetchPhotoRequired || allPhotosLoaded;
  const isNextDue = useRef(true);
  /** Only what the user does leads on to the next missing photo: answers of the cloud change the set at any time. */
  const leadOn = ({ type }: PhotoTypeWithIndex) => void (isNextDue.current ||= type !== 'additional_photo');
  const { isTaking } = selection;
  useEffect(() => {
    if (!isReady || isTaking || !isNextDue.current) return;
    isNextDue.current = false;
    latest.current.showImageSelectionDialog();
  }, [isReady, isTaking, photosData, latest]);

  const apply = (photos: PhotosData, change?: PhotoChange) => {
    updatePhotosData(photos);
    if (change) onPhotoDetailsChange?.(change);
  };
  /** Called when the camera closes. Uploads may have ended since it was opened. */
  const handleUpdatePhotoURI = (uri: string) => {
    selection.setIsOpen(false);
    leadOn(selection.place);
    const { newPhotosData, updatePhotoDetails } = getUpdatedPhotoDataAfterURIUpdate(
      latestPhotos.current,
      selection.place,
      uri,
    );
    apply(newPhotosData, updatePhotoDetails);
  };
  const removePhoto = (place: PhotoTypeWithIndex) => {
    if (place.type !== 'additional_photo') return selection.showImageSelectionDialog(place);
    const { photos, change } = removeAdditionalPhoto(photosData, place);
    apply(photos, change);
  };
  const removePhotosFromDB = async (place: PhotoTypeWithIndex) => {
    const { dbPhotoType } = getCurrentPhotoDetails(photosData, place) ?? {};
    if (!deviceId || !slug || !dbPhotoType) return;
    try {
      await deletePhotos(deviceId, slug, dbPhotoType);
      leadOn(place);
      updatePhotosData(photos => withoutSavedPhoto(photos, place));
    } catch (error) {
      VTBugsnag.notify('A saved photo could not be deleted', error);
    }
  };
  const askToDeleteSaved = (place: PhotoTypeWithIndex) =>
    dispatch(
      showDialog({
        id: DIALOG_DELETE_IMAGE_DB,
        title: 'Warning',
        message: 'Do you want to permanently delete saved photo?',
        buttons: [
          { text: 'Ok', onPress: () => void removePhotosFromDB(place) },
          { text: 'Cancel', onPress: () => undefined },
        ],
      }),
    );
  return { selection, handleUpdatePhotoURI, removePhoto, askToDeleteSaved };
};
