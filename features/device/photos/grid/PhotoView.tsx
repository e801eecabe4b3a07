// One photo with its name: a press shows or replaces it, the small cross removes it.
import { memo, type RefObject, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { isTablet } from '@/components/theme/metrics';
import { VTFastImage } from '@/components/kit/VTFastImage/VTFastImage';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTSkeleton } from '@/components/kit/VTSkeleton/VTSkeleton';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { deepEqual } from '@/core/utils/deep';
import { DEVICE } from '@/core/identity/rightNames';
import { CanAccess } from '@/components/access/CanAccess';
import { getHighestPriorityURI, isImageEmpty, type PhotoDetails } from '../photoSet';
import { devicePhotoTextMap, photoTypeToDBType, type PhotoTypeWithIndex } from '../photoTypes';
import { DevicePhotosTestIDs } from '../testIds';
import { AddPhotoImageView } from './AddPhotoImageView';
import { getTileState, type TileState } from './tileState';

/**
 * What a tile may ask of the grid. Every call names the place, so one set of handlers serves all
 * tiles.
 */
export interface TileActions {
  onImageViewClicked: (place: PhotoTypeWithIndex, details: PhotoDetails) => void;
  /**
   * Called for a press on a tile whose upload failed, in place of onImageViewClicked.
   */
  uploadFailedPhoto: (place: PhotoTypeWithIndex, details: PhotoDetails) => void;
  /**
   * Removes without a question from the tile; used in each state but "failed" in which the cross
   * is shown.
   */
  removePhoto: (place: PhotoTypeWithIndex) => void;
  /**
   * The cross of a failed tile comes here instead of removing at once.
   */
  askToDeleteSaved: (place: PhotoTypeWithIndex) => void;
  /**
   * True when an awaited cloud picture starts to load, false at the end of any picture.
   */
  setPhotoLoadStatus: (place: PhotoTypeWithIndex, isLoading: boolean) => void;
}

interface PhotoViewProps {
  photoDetails: PhotoDetails;
  photoTypeWithIndex: PhotoTypeWithIndex;
  /** The screen waits for this photo. */
  loadingStatus: boolean;
  /** Read at the press: the tile isn't drawn anew for them. */
  actions: RefObject<TileActions>;
}

/**
 * Must match the side in AddPhotoImageView, or the tile would change its size between empty and
 * filled.
 */
const tileSide = isTablet ? 150 : 72;

/**
 * Laid over the picture while an upload waits or after it failed. The spinner means waiting; the
 * upload icon invites a press that sends the photo again.
 */
const PhotoViewLoader = ({ isLoading }: { isLoading: boolean }) => (
  <VTView style={styles.loader}>
    {isLoading ? <VTSpinner color={Colors.background} /> : <VTIcon name="upload" color={Colors.background} />}
  </VTView>
);

/**
 * Loads the best address a photo has and tells two listeners about it: the tile through onShown,
 * for its cross, and the grid through the actions, for its cover.
 */
const Picture = ({ photoDetails, photoTypeWithIndex, loadingStatus, actions, onShown }: PictureProps) => {
  const uri = getHighestPriorityURI(photoDetails);
  // The address whose load ended last, rather than a plain flag. When the photo gets another
  // address the two differ at once, and the skeleton comes back without any reset.
  const [shownUri, setShownUri] = useState<string>();
  // Reports a start just for a picture from the cloud that the screen waits for. A local picture
  // must not prolong the wait for the fetched ones.
  const start = () => {
    if (photoDetails.fetchedImageUri && loadingStatus) actions.current.setPhotoLoadStatus(photoTypeWithIndex, true);
  };
  // Tied to the end of loading, not to success: a picture that fails to load must also release the
  // skeleton and the grid's wait.
  const end = () => {
    setShownUri(uri);
    onShown(uri);
    actions.current.setPhotoLoadStatus(photoTypeWithIndex, false);
  };
  return (
    <VTSkeleton show={shownUri !== uri} width={tileSide} height={tileSide}>
      <VTFastImage source={{ uri }} style={styles.picture} contentFit="cover" onLoadStart={start} onLoadEnd={end} />
    </VTSkeleton>
  );
};

type PictureProps = PhotoViewProps & { onShown: (uri: string | undefined) => void };

/**
 * Gets the tile's state from its parent, since the state decides what the cross does.
 */
const RemoveButton = ({
  photoTypeWithIndex,
  state,
  actions,
}: Omit<PhotoViewProps, 'photoDetails' | 'loadingStatus'> & { state: TileState }) => {
  const press = () => {
    VTHapticFeedback.tap();
    // Read at the press and not while drawing, because the memoised tile may be older than the
    // handlers.
    const { askToDeleteSaved, removePhoto } = actions.current;
    // For a failed photo the grid is asked first, as an earlier version may still be saved; the
    // other states go straight to removal.
    if (state === 'failed') askToDeleteSaved(photoTypeWithIndex);
    else removePhoto(photoTypeWithIndex);
  };
  const testID = `${DevicePhotosTestIDs.BTN_REMOVE}/${photoTypeToDBType(photoTypeWithIndex).toUpperCase()}`;
  // Drawn subject to the right to change sensor settings. The cross is 22 points wide, and a
  // hitSlop of 11 on either side makes 44 to touch.
  return (
    <CanAccess action={DEVICE.SENSOR_SETTINGS}>
      <TouchableOpacity
        onPress={press}
        hitSlop={11}
        style={styles.remove}
        accessibilityRole="button"
        accessibilityLabel={testID}
        testID={testID}
      >
        <VTIcon type="MaterialCommunityIcons" name="close" size={14} color={Colors.background} />
      </TouchableOpacity>
    </CanAccess>
  );
};

/**
 * Combines two independent facts: whether there is a picture at all, and how its upload stands.
 * The first picks the placeholder or the picture, the second the overlay and what a press means.
 */
const Tile = (props: PhotoViewProps) => {
  const { photoDetails, photoTypeWithIndex, actions } = props;
  // Picture has a state of the same name for its skeleton. This one is filled through onShown and
  // holds the cross back until the picture is there.
  const [shownUri, setShownUri] = useState<string>();
  const state = getTileState(photoDetails);
  const isEmpty = isImageEmpty(photoDetails);
  // Compared with the current address, so that the cross hides again while a replacement picture
  // loads.
  const isShown = shownUri === getHighestPriorityURI(photoDetails);
  const testID = `${DevicePhotosTestIDs.TILE}/${photoTypeToDBType(photoTypeWithIndex).toUpperCase()}`;

  // A failed tile sends its photo again instead of opening it. The waiting state needs no branch,
  // as the touchable is disabled then.
  const press = () => {
    const { onImageViewClicked, uploadFailedPhoto } = actions.current;
    if (state === 'failed') uploadFailedPhoto(photoTypeWithIndex, photoDetails);
    else onImageViewClicked(photoTypeWithIndex, photoDetails);
  };
  // While an upload waits, the tile takes no press and has no cross, so the photo can't be
  // replaced or removed here under a running upload.
  return (
    <VTView style={styles.tile}>
      <VTView>
        <TouchableOpacity
          onPress={press}
          disabled={state === 'waiting'}
          accessibilityRole="imagebutton"
          accessibilityLabel={testID}
          testID={testID}
        >
          {isEmpty ? <AddPhotoImageView /> : <Picture {...props} onShown={setShownUri} />}
          {!isEmpty && state !== 'none' ? <PhotoViewLoader isLoading={state === 'waiting'} /> : null}
        </TouchableOpacity>
        {!isEmpty && isShown && state !== 'waiting' ? <RemoveButton {...props} state={state} /> : null}
      </VTView>
      <VTText fontSize="h5" style={styles.label}>
        {devicePhotoTextMap[photoTypeWithIndex.type]}
      </VTText>
    </VTView>
  );
};

/**
 * Details are compared by content, so a new but equal object doesn't redraw the tile. The place is
 * left out because the grid's key is made from it, and the actions because they are a ref. A new
 * prop that changes the drawing must be added here, or the tile would stay stale.
 */
const photoViewIsEqual = (before: PhotoViewProps, now: PhotoViewProps): boolean =>
  before.loadingStatus === now.loadingStatus && deepEqual(before.photoDetails, now.photoDetails);

export const PhotoView = memo(Tile, photoViewIsEqual);

/**
 * The cross stands out 8 points over the upper right corner of the picture. Its radius is half its
 * side, and the border in the background colour sets it off from the photo.
 */
const styles = StyleSheet.create({
  tile: { width: '33.3%', alignItems: 'center', paddingVertical: 8 },
  picture: { width: tileSide, height: tileSide, borderRadius: 8, backgroundColor: Colors.backgroundTertiary },
  loader: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: Colors.backdrop,
  },
  remove: {
    position: 'absolute',
    top: -8,
    right: -8,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.darkGrey,
    borderWidth: 1.5,
    borderColor: Colors.background,
  },
  label: { marginTop: 6, paddingHorizontal: 4, textAlign: 'center' },
});
