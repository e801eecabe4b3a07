// A sensor's photos as tiles, in the settings and in the field: taken, replaced, removed and sent again.
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTProgress } from '@/components/kit/VTProgress/VTProgress';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { maxAdditionalPhotoCount } from '@/core/config/constants';
import { useAppSelector } from '@/core/store';
import { clearAppMediaCache, holdMediaCache } from '@/core/documents/files';
import { getCurrentPhotoLoadingStatus } from '../photoLoading';
import {
  getAdditionalPhotoCount,
  getCurrentPhotoDetails,
  getInitialPhotoData,
  isImageEmpty,
  type PhotoChange,
  photoChanges,
} from '../photoSet';
import { photoTypeToDBType } from '../photoTypes';
import { isReplacingPhotos } from '../selectors';
import { SelectImageDialog } from '../selection/SelectImageDialog';
import { DevicePhotosTestIDs } from '../testIds';
import { AddAdditionalPhotoButton, AddOptionalPhotosBar } from './AddOptionalPhoto';
import { PhotoView, type TileActions } from './PhotoView';
import type { PhotoGridViewProps } from './types';
import { useCloudAnswers } from './useCloudAnswers';
import { useCloudPhotos } from './useCloudPhotos';
import { usePhotoEdits } from './usePhotoEdits';
import { usePhotoLoading } from './usePhotoLoading';

/**
 * A component of its own, so that a change of this flag in the store redraws the bar and not all
 * tiles. The box stays at its height of 4 when idle, which keeps the photos from jumping.
 */
const ReplaceProgress = () => {
  const isReplacing = useAppSelector(isReplacingPhotos);
  return (
    <VTView style={styles.progress} testID={isReplacing ? DevicePhotosTestIDs.PROGRESS : undefined}>
      {isReplacing ? <VTProgress indeterminate color={Colors.tertiary} /> : null}
    </VTView>
  );
};

/**
 * Lies over the tiles instead of replacing them, as they must go on loading underneath.
 */
const LoadUploadedPhotoSpinner = () => (
  <VTView style={styles.cover}>
    <VTSpinner />
    <VTText fontSize="h4">Fetching Uploaded Device Images</VTText>
  </VTView>
);

/** What was picked lies in the cache until the grid is done with it. */
const useOwnPictures = ({ isFetchPhotoRequired, updatePhotosData }: PhotoGridViewProps) => {
  // The effect depends on the ref alone. With the props as dependencies, a parent's new callback
  // would run the cleanup in the middle of the work, which resets fetched photos and clears the
  // cache that picked pictures lie in.
  const latest = useLatestRef({ isFetchPhotoRequired, updatePhotosData });
  useEffect(() => {
    const releaseCache = holdMediaCache();
    const { current } = latest;
    return () => {
      if (current.isFetchPhotoRequired) current.updatePhotosData(getInitialPhotoData());
      releaseCache();
      void clearAppMediaCache();
    };
  }, [latest]);
};

/**
 * The parent owns the photos; the grid reads photosData and reports changes. Its hooks share the
 * props: one follows the loading of pictures, one fetches from the cloud, one handles picks and
 * removals, and one takes the cloud's answers.
 */
export const PhotoGridView = (props: PhotoGridViewProps) => {
  const { photosData, isInDeviceSettings, onPhotoDetailsChange, onPhotoView } = props;
  // Shared by the fetch below and by the tiles, which report the start and end of each picture to
  // it.
  const loading = usePhotoLoading(props.setAllPhotosLoaded);
  const isFetching = useCloudPhotos(props, loading);
  const { selection, handleUpdatePhotoURI, removePhoto, askToDeleteSaved } = usePhotoEdits(props);
  useCloudAnswers(props);
  useOwnPictures(props);

  // The tiles compare just their details and loading status, so new handlers alone don't redraw
  // them. Through the ref they still reach the handlers of the latest render.
  const actions = useLatestRef<TileActions>({
    onImageViewClicked: (place, details) => {
      // In the settings a filled tile opens the gallery and an empty one the dialog. In the field
      // an empty tile or a filled additional photo opens the dialog, while a press on a filled
      // mandatory photo does nothing.
      const isEmpty = isImageEmpty(details);
      if (isInDeviceSettings) VTHapticFeedback.soft();
      if (isInDeviceSettings && !isEmpty) onPhotoView?.(place, details);
      else if (isEmpty || place.type === 'additional_photo') selection.showImageSelectionDialog(place);
    },
    // A failed photo goes the same way as a new one, with its details unchanged.
    uploadFailedPhoto: (photoTypeWithIndex, photoDetails) =>
      onPhotoDetailsChange?.({ photoTypeWithIndex, photoDetails }),
    removePhoto,
    askToDeleteSaved,
    setPhotoLoadStatus: loading.setPhotoLoadStatus,
  });

  // The key names the place, not the picture. A tile thus keeps its own state when its photo
  // changes, and additional photos are told apart by their index.
  const drawTile = (change: PhotoChange) => (
    <PhotoView
      key={photoTypeToDBType(change.photoTypeWithIndex)}
      {...change}
      loadingStatus={getCurrentPhotoLoadingStatus(loading.status, change.photoTypeWithIndex)}
      actions={actions}
    />
  );
  const photos = photoChanges(photosData);
  // Mandatory places are drawn even when empty, since the empty tile is the way to fill them.
  const mandatory = photos.filter(({ photoTypeWithIndex: { type } }) => type !== 'additional_photo');
  // Empty additional places are left out, as the add button or bar stands for them. The includes
  // check compares objects, which works because both lists come from the same photos array.
  const optional = photos.filter(photo => !mandatory.includes(photo) && !isImageEmpty(photo.photoDetails));
  // The count doubles as the index of the next photo: with two additional photos there, the new
  // one gets index 2.
  const additionalPhotoIndex = getAdditionalPhotoCount(photosData);
  // Strictly less, as the new photo takes one more place: at the maximum itself, button and bar
  // disappear.
  const mayAdd = additionalPhotoIndex < maxAdditionalPhotoCount;
  const add = () => selection.showImageSelectionDialog({ type: 'additional_photo', additionalPhotoIndex });
  // The cover needs a fetch under way and pictures still missing. An open selection dialog lifts
  // it, so the user isn't held up by the load.
  const isCovered = isFetching && !selection.isOpen && !props.allPhotosLoaded;

  // Covered tiles stay mounted and are made transparent. Taking them out would stop their pictures
  // from loading, and with them the reports that end the wait.
  return (
    <VTView>
      <ReplaceProgress />
      <SelectImageDialog
        modalVisible={selection.isOpen}
        setModalVisible={selection.setIsOpen}
        currentPhotoType={selection.place}
        currentPhotoDetails={getCurrentPhotoDetails(photosData, selection.place)}
        updatePhotoURI={handleUpdatePhotoURI}
        setIsPicking={selection.setIsPicking}
        navigation={props.navigation}
        navigationTitle={props.title}
        isInDeviceSettings={isInDeviceSettings}
      />
      <VTView style={isCovered && styles.covered}>
        <VTHStack style={styles.row}>{mandatory.map(drawTile)}</VTHStack>
        <VTHStack style={styles.row}>
          {isInDeviceSettings && mayAdd ? <AddAdditionalPhotoButton onPress={add} /> : null}
          {optional.map(drawTile)}
        </VTHStack>
        {!isInDeviceSettings && mayAdd ? <AddOptionalPhotosBar onPress={add} /> : null}
      </VTView>
      {isCovered ? <LoadUploadedPhotoSpinner /> : null}
    </VTView>
  );
};

/**
 * The cover fills the grid's own box and adds no height, so a parent has to provide room for it
 * while there are few tiles.
 */
const styles = StyleSheet.create({
  progress: { height: 4 },
  row: { flexWrap: 'wrap' },
  covered: { opacity: 0 },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 12 },
});
