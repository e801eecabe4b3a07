// The picture of a machine with its sensors, above the sensors of the group.
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { Colors } from '@/components/theme/Colors';
import type { OpensScreens } from '@/core/navigation';
import type { DeviceRecord } from '@/core/records/device';
import { useAssetPicture } from './useAssetPicture';
import { useMarkedSensors } from './useMarkedSensors';
import { WaterDrop } from './WaterDrop';

interface AssetImageProps {
  /** A sensor of the group: it names the group and who owns it. */
  deviceAndGroup: Pick<DeviceRecord, 'fq_dg_path' | 'suborg_uuid'>;
  navigation: OpensScreens;
  isSearchBarOpen: boolean;
}

const stripHeight = 16;
/**
 * Taken off once from the width and once from the height. As the picture is centred, 5 points stay
 * free on its left and on its right.
 */
const margin = 10;

const Notice = ({ children }: { children: string }) => (
  <VTText fontSize="h4" color={Colors.disabledText} disableTrim style={styles.notice}>
    {children}
  </VTText>
);

/**
 * Goes through the states of the search first and draws the picture only when its address and
 * markers are both there. The markers lie over it as absolute children, placed by share of the
 * view's size.
 */
export const AssetImage = ({ deviceAndGroup, navigation, isSearchBarOpen }: AssetImageProps) => {
  const { fq_dg_path: path, suborg_uuid } = deviceAndGroup;
  const { imageStatus, address, ratio, markers, alarms, readAgain } = useAssetPicture(path, suborg_uuid);
  // The handler tellStatus goes to each marker for a long press and is called with the sensor's
  // id.
  const { sensors, tellStatus } = useMarkedSensors(path, markers, alarms);
  // While this is true the spinner stands over the picture and the markers are held back, so none
  // floats over an empty area.
  const [isLoading, setIsLoading] = useState(false);
  // Browsers load a picture again for each new handler.
  const startLoading = useCallback(() => setIsLoading(true), []);
  const endLoading = useCallback(() => setIsLoading(false), []);
  // Stays 0 until the first layout; until then a notice takes the place of the picture, which
  // needs its size in points.
  const [width, setWidth] = useState(0);

  // The early returns stand below all the hooks, which React needs to run in the same order on
  // each render.
  if (imageStatus === 'loading') return <Notice>{'Looking for asset image... '}</Notice>;
  // Between search results a missing picture should take no room, so not even the notice is drawn.
  if (imageStatus === 'not_exist') return isSearchBarOpen ? null : <Notice>No asset image found</Notice>;
  if (imageStatus === 'unread') return <UnreadNotice text="The asset image could not be loaded." onRetry={readAgain} />;
  // The picture is there, but its markers are not ready yet.
  if (!markers) return <Notice>Please wait ...</Notice>;

  // For a width of 370 and a ratio of 240 / 370 this gives 360 by 230. At width 0 both are
  // negative, which is why the picture waits for a real width.
  const imageSize = { width: width - margin, height: width * ratio - margin };
  // The strip counts towards the height that markers are measured against: 230 + 16 = 246.
  const blockHeight = imageSize.height + stripHeight;
  return (
    <VTView style={styles.view} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} testID="ASSET_IMAGE">
      {width > 0 ? (
        <>
          <VTImage
            source={{ uri: address }}
            style={[styles.image, imageSize]}
            onLoadStart={startLoading}
            onLoadEnd={endLoading}
          />
          <VTView style={styles.strip} />
          {isLoading ? <VTSpinner style={styles.spinner} /> : null}
        </>
      ) : (
        <Notice>Please wait ...</Notice>
      )}
      {isLoading
        ? null
        : sensors.map(({ device, left, top }) => {
            // The places are per cents, turned into points here: left 50 of 370 is 185, top 25 of
            // 246 is 61.5. Left refers to the full width, not to the picture without its margin.
            const marker = { sensorId: device.id, left: (left * width) / 100, top: (top * blockHeight) / 100 };
            return (
              <WaterDrop
                key={device.id}
                marker={marker}
                device={device}
                navigation={navigation}
                onLongPress={tellStatus}
              />
            );
          })}
    </VTView>
  );
};

const styles = StyleSheet.create({
  notice: { textAlign: 'center', paddingVertical: 12 },
  view: { marginTop: 20 },
  image: { alignSelf: 'center' },
  strip: { height: stripHeight },
  spinner: { ...StyleSheet.absoluteFill },
});
