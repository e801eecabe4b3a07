// A powertrain's picture with a marker at each sensor, never larger than it was taken.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTProgressBar } from '@/components/kit/VTProgressBar/VTProgressBar';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { Colors } from '@/components/theme/Colors';
import type { OpensScreens } from '@/core/navigation';
import { useAssetPicture, useMarkedSensors, WaterDrop } from '@/features/device/asset-status/views';

interface AssetImageNewProps {
  deviceAndGroup: { fq_dg_path: string; suborg_uuid?: string };
  navigation: OpensScreens;
}

export const AssetImageNew = ({ deviceAndGroup, navigation }: AssetImageNewProps) => {
  const { fq_dg_path: path, suborg_uuid } = deviceAndGroup;
  const { imageStatus, address, width, ratio, markers, alarms, readAgain } = useAssetPicture(path, suborg_uuid);
  const { sensors, tellStatus } = useMarkedSensors(path, markers, alarms);
  const [room, setRoom] = useState(0);

  if (imageStatus === 'loading')
    return <VTNoRecords customMessage="Looking for asset image... " textStyle={styles.notice} />;
  if (imageStatus === 'not_exist') return <VTNoRecords customMessage="No asset image found" />;
  if (imageStatus === 'unread') return <UnreadNotice text="The asset image could not be loaded." onRetry={readAgain} />;
  const shownWidth = Math.min(room, width);
  return (
    <VTScrollView contentContainerStyle={styles.page}>
      <VTView onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)} style={styles.room}>
        {markers && shownWidth > 0 ? (
          <VTView style={{ width: shownWidth, height: shownWidth * ratio }}>
            <VTImage source={{ uri: address }} style={StyleSheet.absoluteFill} />
            {sensors.map(({ device, left, top }) => (
              <WaterDrop
                key={device.id}
                marker={{ left: `${left}%`, top: `${top}%`, sensorId: device.id }}
                device={device}
                navigation={navigation}
                onLongPress={tellStatus}
              />
            ))}
          </VTView>
        ) : (
          <VTProgressBar />
        )}
      </VTView>
    </VTScrollView>
  );
};

const styles = StyleSheet.create({
  notice: { color: Colors.disabledText },
  page: { padding: 20 },
  room: { alignItems: 'center' },
});
