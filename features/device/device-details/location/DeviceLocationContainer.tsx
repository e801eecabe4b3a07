// Where the sensor stands, on a map. Its marker can be moved, and the new place kept or given up.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { useSlugContext } from '@/core/contexts';
import { MapPane } from '@/core/phone/map';
import type { MapPoint } from '@/core/phone/map.types';
import type { DeviceRecord } from '@/core/records/device';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import {
  DeviceSettingsAction,
  type DeviceSettingsUpdateRequest,
  DeviceSettingsUpdateStatus,
  selectDeviceDetails,
  selectSettingsUpdate,
} from '@/features/device/records/public';
import { locationTestIds as ids } from './testIds';

/**
 * Needs both coordinates. The loose comparison catches null and undefined but lets 0 through, so a
 * sensor on the equator keeps its place.
 */
const storedPlace = (device?: DeviceRecord): MapPoint | undefined => {
  const { lat, long } = device?.location ?? {};
  return lat == null || long == null ? undefined : { latitude: lat, longitude: long };
};

/** Where the marker stands: the stored place, or for as long as it is being moved where the user put it. */
const usePlace = (device?: DeviceRecord) => {
  const [known, setKnown] = useState(device);
  const [stored, setStored] = useState(() => storedPlace(device));
  const [moved, setMoved] = useState<MapPoint>();
  const [movedFrom, setMovedFrom] = useState(stored);
  const [isEditing, setIsEditing] = useState(false);
  // The record is read anew whenever the place of any sensor is saved, and has no place until it is back.
  if (device !== known) {
    // State is set while rendering, so React renders again before it draws the children.
    // Remembering the record in known ends the repetition.
    const place = storedPlace(device);
    setKnown(device);
    // An emptied record leaves the last place standing, so the map does not vanish during a
    // reload. An equal place in a new object changes nothing either: with 50 stored and 52
    // confirmed, reading 50 again leaves the marker at 52, and reading 52 stores it and clears
    // moved.
    if (place && !deepEqual(place, stored)) {
      setStored(place);
      // During an edit only the stored place follows the record. The marker stays under the user's
      // hand, and cancelling leads to the newest place.
      if (!isEditing) setMoved(undefined);
    }
  }
  return {
    place: moved ?? stored,
    movedFrom,
    isEditing,
    drop: (point: MapPoint) => {
      // Only the first drop of an edit notes the start. With 51 stored, drops at 52 and then 53
      // still count as moved from 51.
      if (!isEditing) setMovedFrom(stored);
      setMoved(point);
      setIsEditing(true);
    },
    cancel: () => {
      setMoved(undefined);
      setIsEditing(false);
    },
    // Leaves moved set, so the marker waits at its new place until a record brings a different one
    // or the cloud refuses.
    keep: () => setIsEditing(false),
  };
};

/** Takes the marker back once the cloud has refused its new place. */
const useRefusal = (takeBack: () => void) => {
  const [sent, setSent] = useState<DeviceSettingsUpdateRequest>();
  const { status, requestData } = useAppSelector(selectSettingsUpdate);
  // The store holds the latest settings update, whoever sent it. Comparing the request keeps the
  // failure of another change from moving this marker.
  if (sent && deepEqual(requestData, sent) && status === DeviceSettingsUpdateStatus.ERROR) {
    // Cleared before the render repeats, or the same refusal would be handled again and again.
    // Setting state here is allowed because this hook and the one behind takeBack belong to the
    // same component.
    setSent(undefined);
    takeBack();
  }
  return setSent;
};

const Guide = ({ onClose }: { onClose: () => void }) => (
  <VTHStack style={styles.guide}>
    <VTText fontSize="h4" style={styles.guideText}>
      Long press and drag the marker to enable location editing.
    </VTText>
    <VTIconButton icon="close" size={18} onPress={onClose} testID={ids.BTN_CLOSE_GUIDE} />
  </VTHStack>
);

export const DeviceLocationContainer = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { device, deviceId } = useAppSelector(selectDeviceDetails);
  const { place, movedFrom, isEditing, drop, cancel, keep } = usePlace(device);
  const waitFor = useRefusal(() => {
    // If the user has begun another move by the time the refusal comes, that move goes on.
    if (!isEditing) cancel();
  });
  const [hasGuide, setHasGuide] = useState(true);
  // Keeps the last record for the marker's title and description, which would otherwise go blank
  // during each reload.
  const [named, setNamed] = useState(device);
  if (device && device !== named) setNamed(device);
  // Stands below all the hooks, since React needs them to run in the same order on every render.
  if (!place) return null;

  const confirm = () => {
    keep();
    if (!slug || deviceId === undefined) return;
    const location = { lat: place.latitude, long: place.longitude };
    const before = { location: movedFrom && { lat: movedFrom.latitude, long: movedFrom.longitude } };
    const request = { location, before, slug, id: deviceId, isShowProgress: true };
    // Must be the content that is dispatched, because a refusal is recognised by equality with it.
    waitFor(request);
    dispatch(DeviceSettingsAction.updateDeviceSettings(request));
  };
  return (
    <VTView style={styles.page}>
      <MapPane
        center={place}
        marker={{ ...place, title: named?.name ?? '', description: named?.description }}
        onMarkerDrop={drop}
      />
      {isEditing ? (
        <VTHStack style={styles.buttons}>
          <VTIconButton icon="close" onPress={cancel} style={styles.button} testID={ids.BTN_CANCEL} />
          <VTIconButton icon="check" onPress={confirm} style={styles.button} testID={ids.BTN_CONFIRM} />
        </VTHStack>
      ) : null}
      {!isEditing && hasGuide ? <Guide onClose={() => setHasGuide(false)} /> : null}
    </VTView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  buttons: { position: 'absolute', top: 12, end: 12 },
  button: { backgroundColor: Colors.background },
  guide: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    paddingStart: 16,
    paddingVertical: 6,
    alignItems: 'center',
    backgroundColor: Colors.background,
  },
  guideText: { flex: 1 },
});
