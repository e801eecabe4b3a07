// The photos of the powertrain's sensors, or its picture with a mark at each sensor.
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { GalleryImage } from '@/components/kit/VTImageGallery/GalleryImage';
import { GalleryPager } from '@/components/kit/VTImageGallery/GalleryPager';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTToggleButton } from '@/components/kit/VTToggleButton/VTToggleButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { Colors } from '@/components/theme/Colors';
import { downloadAndSaveImageToGallery } from '@/components/utility';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectAssetList } from '@/features/device/assets/public';
import { getPhotosMetadataForMultipleDevices } from '@/features/device/photos/public';
import { useSelectedDeviceIds, useSelectedPowertrain } from '../selection/useSelectedPowertrain';
import { PowertrainsScreenTestIDs } from '../testIds';
import { AssetImageNew } from './AssetImageNew';
import { type PowertrainPhotoItem, picturePathOf, toPhotoItems } from './photoItems';
import { useSensorsQuery } from './useSensorsQuery';

const Gallery = ({ photos }: { photos: readonly PowertrainPhotoItem[] }) => {
  const dispatch = useAppDispatch();
  const [index, setIndex] = useState(0);
  const uris = useMemo(() => photos.map(({ uri }) => uri), [photos]);
  const current = photos[index];
  const download = () => current && void downloadAndSaveImageToGallery(current.uri, current.downloadFileName, dispatch);
  return (
    <>
      <VTHStack style={styles.title}>
        <VTText numberOfLines={1} ellipsizeMode="middle" fontWeight="medium" style={styles.name}>
          {current?.imageName}
        </VTText>
        <VTText color={Colors.disabledText}>{`${index + 1} / ${photos.length}`}</VTText>
        <VTIconButton
          icon={pictures.downloading}
          size={28}
          iconColor={Colors.primary}
          onPress={download}
          testID={PowertrainsScreenTestIDs.BTN_DOWNLOAD_IMAGE}
        />
      </VTHStack>
      <GalleryPager
        data={uris}
        initialIndex={0}
        renderItem={uri => <GalleryImage uri={uri} />}
        onIndexChange={setIndex}
        pageColor={Colors.backgroundSecondary}
      />
    </>
  );
};

const DeviceImages = () => {
  const { status, resultSet, askAgain } = useSensorsQuery(getPhotosMetadataForMultipleDevices, useSelectedDeviceIds());
  const photos = useMemo(() => toPhotoItems(resultSet?.device_photos_meta), [resultSet]);
  if (status === 'INIT' || status === 'PROGRESS') return <VTSpinner style={styles.spinner} />;
  if (status === 'ERROR') return <UnreadNotice text="The photos could not be loaded." onRetry={askAgain} />;
  if (photos.length === 0) return <VTNoRecords customMessage="No device image found" />;
  // Another powertrain's gallery begins with its first photo.
  return <Gallery key={photos[0]?.uri} photos={photos} />;
};

const PowertrainPicture = ({ navigation }: { navigation: OpensScreens }) => {
  const powertrain = useSelectedPowertrain();
  const assets = useAppSelector(selectAssetList);
  if (!powertrain) return <VTNoRecords customMessage="No asset image found" />;
  const path = picturePathOf(assets, powertrain.fq_dg_path);
  return (
    <AssetImageNew
      key={path}
      deviceAndGroup={{ fq_dg_path: path, suborg_uuid: powertrain.suborg_uuid }}
      navigation={navigation}
    />
  );
};

const views = ['Device Images', '2D Image'] as const;

export const ImagesFragment = ({ navigation }: { navigation: OpensScreens }) => {
  const [view, setView] = useState<(typeof views)[number]>('Device Images');
  return (
    <VTView style={styles.view}>
      <VTToggleButton
        btnIndices={views}
        buttonLabels={views}
        selectedIndex={view}
        setSelectedIndex={setView}
        containerStyle={styles.toggle}
        testID={PowertrainsScreenTestIDs.IMAGE_TOGGLE}
      />
      {view === 'Device Images' ? <DeviceImages /> : <PowertrainPicture navigation={navigation} />}
    </VTView>
  );
};

const styles = StyleSheet.create({
  view: { flex: 1 },
  toggle: { marginVertical: 12 },
  title: { alignItems: 'center', gap: 10, paddingStart: 16 },
  name: { flex: 1 },
  spinner: { marginTop: 40 },
});
