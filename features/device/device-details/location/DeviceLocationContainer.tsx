// Where the sensor stands, on a map. Its marker can be moved, and the new place kept or given up.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTHStack, VTIconButton, VTText, VTView } from '@/components/core';
import { Colors } from '@/components/theme/Colors';
import { useSlugContext } from '@/core/contexts';
import { MapPane } from '@/core/phone/map';
import type { MapPoint } from '@/core/phone/map.types';
import type { DeviceRecord } from '@/core/records/device';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectDeviceDetails, DeviceSettingsAction } from '@/features/device/records/public';
import { locationTestIds as ids } from './testIds';

const storedPlace = (device?: DeviceRecord): MapPoint | undefined => {
  const { lat, long } = device?.location ?? {};
  return lat == null || long == null ? undefined : { latitude: lat, longitude: long };
};

const usePlace = (device?: DeviceRecord) => {
  const [known, setKnown] = useState(device);
  const [place, setPlace] = useState(() => storedPlace(device));
  // A record without a place, as while it is read anew, leaves the marker where it is.
  if (device !== known) {
    setKnown(device);
    setPlace(storedPlace(device) ?? place);
  }
  return [place, setPlace] as const;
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
  const [place, setPlace] = usePlace(device);
  const [isEditing, setIsEditing] = useState(false);
  const [hasGuide, setHasGuide] = useState(true);
  const [named, setNamed] = useState(device);
  if (device && device !== named) setNamed(device);
  if (!place) return null;

  const drop = (point: MapPoint) => {
    setIsEditing(true);
    setPlace(point);
  };
  const cancel = () => {
    setIsEditing(false);
    setPlace(storedPlace(device) ?? place);
  };
  const confirm = () => {
    setIsEditing(false);
    if (!slug || deviceId === undefined) return;
    const location = { lat: place.latitude, long: place.longitude };
    dispatch(DeviceSettingsAction.updateDeviceSettings({ location, slug, id: deviceId, isShowProgress: true }));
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
