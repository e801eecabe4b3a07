// Pictures in full size, one at a time.
import { useEffect, useMemo, useRef, useState } from 'react';
import { type FlatList, Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pictures } from '@/assets/pictures';
import { useBackKey } from '@/components/hooks/useBackKey';
import { useOrientation } from '@/components/hooks/useOrientation';
import { AppBarRightIconButton } from '@/components/kit/AppBarRightButton/AppBarRightIconButton';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';
import { toast } from '@/core/feedback/toasts';
import { readPermission } from '@/core/phone/permissions';
import { useAppDispatch } from '@/core/store';
import { downloadAndSaveImageToGallery } from '@/core/documents/photoFiles';
import { DownloadImgLoader } from './DownloadImgLoader';
import { GalleryImage } from './GalleryImage';
import { GalleryPager } from './GalleryPager';
import { headerTexts } from './headerTexts';
import { ThumbnailList } from './ThumbnailList';
import type { GalleryEdit, GalleryHeader, GalleryImageEntry, GalleryPagerHandle } from './types';
import { useEditImage } from './useEditImage';

export type { GalleryEdit, GalleryHeader, GalleryImageEntry } from './types';

export type VTImageGalleryProps = {
  navigation: { goBack: () => void };
  galleryImages: readonly GalleryImageEntry[];
  initialIndex: number;
  edit?: GalleryEdit;
  // Replaces the texts of each picture.
  customHeader?: GalleryHeader;
};

const usePhotoPermissionWarning = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (Platform.OS !== 'ios') return;
    readPermission('photos').catch(() =>
      dispatch(toast({ title: 'Warning', message: 'photo permission denied', kind: 'info' })),
    );
  }, [dispatch]);
};

const GalleryBody = ({ navigation, galleryImages, initialIndex, edit, customHeader }: VTImageGalleryProps) => {
  const [index, setIndex] = useState(initialIndex);
  const pager = useRef<GalleryPagerHandle>(null);
  const strip = useRef<FlatList<string>>(null);
  const uris = useMemo(() => galleryImages.map(({ uri }) => uri), [galleryImages]);
  const insets = useSafeAreaInsets();
  const isLandscape = useOrientation() === 'LANDSCAPE';
  const dispatch = useAppDispatch();
  const { isPreparing, editImage } = useEditImage(edit);
  useBackKey(() => navigation.goBack());
  usePhotoPermissionWarning();

  const isSingle = uris.length < 2;
  const current = galleryImages[index];
  const { title, subtitle } = headerTexts(current, customHeader, isLandscape);
  const bottom = isSingle || isLandscape ? 0 : Platform.OS === 'ios' ? insets.bottom : 20;

  useEffect(() => {
    if (!isSingle) strip.current?.scrollToIndex({ index, viewPosition: 0.5, animated: true });
  }, [index, isSingle, isLandscape]);

  return (
    <VTView style={[styles.fill, { paddingBottom: bottom }]}>
      <VTHeader
        navTitle={title}
        navigation={navigation}
        subtitle={{ text: subtitle }}
        testID="FEATURES/GALLERY/BTN_BACK"
      >
        <AppBarRightIconButton
          source={pictures.downloading}
          imageStyleModifier={[commonStyles.headerDownloadBtnImg, styles.downloadPicture]}
          onPress={() => current && void downloadAndSaveImageToGallery(current.uri, current.downloadFileName, dispatch)}
          testID="FEATURES/GALLERY/BTN_DOWNLOAD"
        />
        {edit?.enabled ? (
          <VTIconButton
            icon="pencil"
            iconColor={Colors.background}
            onPress={() => current && void editImage(current.uri, index)}
            testID="FEATURES/GALLERY/BTN_EDIT"
          />
        ) : null}
      </VTHeader>
      <VTView
        style={[
          styles.fill,
          isLandscape && { flexDirection: 'row', paddingLeft: insets.left, paddingRight: insets.right },
        ]}
      >
        <GalleryPager
          ref={pager}
          data={uris}
          initialIndex={initialIndex}
          renderItem={uri => <GalleryImage uri={uri} />}
          onIndexChange={setIndex}
        />
        {isSingle ? null : (
          <ThumbnailList
            flatListRef={strip}
            photoURLArray={uris}
            currentIndex={index}
            galleryRef={pager}
            horizontal={!isLandscape}
          />
        )}
      </VTView>
      {isPreparing ? <DownloadImgLoader /> : null}
    </VTView>
  );
};

export const VTImageGallery = (props: VTImageGalleryProps) => (
  <VTSafeAreaView style={styles.root}>
    <GalleryBody {...props} />
  </VTSafeAreaView>
);

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: Colors.shadowColor },
  fill: { flex: 1 },
  downloadPicture: { tintColor: Colors.background },
});
