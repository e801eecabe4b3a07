import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTFab } from '@/components/kit/VTFab/VTFab';
import { VTFastImage } from '@/components/kit/VTFastImage/VTFastImage';
import { type IconFamily, VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTModal } from '@/components/kit/VTModal/VTModal';
import { VTProgress } from '@/components/kit/VTProgress/VTProgress';
import { VTProgressBar } from '@/components/kit/VTProgressBar/VTProgressBar';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Sample } from '@/components/showroom/Sample';
import { Colors } from '@/components/theme/Colors';

const icons: [IconFamily, string][] = [
  ['AntDesign', 'setting'],
  ['Entypo', 'gauge'],
  ['EvilIcons', 'search'],
  ['Feather', 'activity'],
  ['FontAwesome', 'send'],
  ['FontAwesome5', 'industry'],
  ['Fontisto', 'bluetooth-b'],
  ['Foundation', 'graph-trend'],
  ['Ionicons', 'battery-half'],
  ['MaterialCommunityIcons', 'gesture-tap-hold'],
  ['MaterialIcons', 'sensors'],
  ['Octicons', 'pulse'],
  ['SimpleLineIcons', 'speedometer'],
  ['Zocial', 'email'],
];

export const PicturesPage = () => {
  const [isModalShown, setIsModalShown] = useState(false);
  const [isFabOpen, setIsFabOpen] = useState(false);
  return (
    <>
      <Sample title="One icon of each family" isRow>
        {icons.map(([type, name]) => (
          <VTIcon key={type} type={type} name={name} color={Colors.primaryVariant} />
        ))}
      </Sample>
      <Sample title="Pictures of the app" isRow>
        {Object.entries(pictures).map(([name, source]) => (
          <VTView key={name} style={styles.picture}>
            <VTImage source={source} style={styles.image} />
            <VTText fontSize={8} numberOfLines={1}>
              {name}
            </VTText>
          </VTView>
        ))}
      </Sample>
      <Sample title="A large picture, cropped to its place">
        <VTFastImage source={pictures.overallMachineView as number} contentFit="cover" style={styles.photo} />
      </Sample>
      <Sample title="Busy" isRow>
        <VTSpinner size="small" />
        <VTSpinner size={30} color={Colors.primaryVariant} />
        <VTProgressBar />
      </Sample>
      <Sample title="Progress">
        <VTProgress value={0.4} />
        <VTProgress indeterminate color={Colors.secondary} />
      </Sample>
      <Sample title="Modal" isRow>
        <VTButton onPress={() => setIsModalShown(true)} testID="SHOWROOM/BTN_MODAL">
          Open
        </VTButton>
        <VTModal visible={isModalShown} onRequestClose={() => setIsModalShown(false)}>
          <VTView style={styles.backdrop}>
            <VTView style={styles.panel}>
              <VTText>Its owner draws backdrop and panel.</VTText>
              <VTButton onPress={() => setIsModalShown(false)} testID="SHOWROOM/BTN_CLOSE_MODAL">
                Close
              </VTButton>
            </VTView>
          </VTView>
        </VTModal>
      </Sample>
      <Sample title="Floating button">
        <VTView style={styles.fabPlace}>
          <VTFab
            open={isFabOpen}
            visible
            icon={isFabOpen ? 'close' : 'plus'}
            onStateChange={({ open }) => setIsFabOpen(open)}
            actions={[
              { icon: 'access-point', label: 'Add sensor', onPress: () => undefined },
              { icon: 'folder-plus', label: 'Add group', onPress: () => undefined },
            ]}
            testID="SHOWROOM/FAB"
          />
        </VTView>
      </Sample>
    </>
  );
};

const styles = StyleSheet.create({
  picture: { width: 84, alignItems: 'center', gap: 4 },
  image: { width: 48, height: 48, resizeMode: 'center', backgroundColor: Colors.backgroundQuaternary, borderRadius: 6 },
  photo: { height: 80, borderRadius: 8, backgroundColor: Colors.backgroundTertiary },
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.backdrop },
  panel: { backgroundColor: Colors.background, borderRadius: 12, padding: 20, gap: 16, margin: 24 },
  fabPlace: { height: 260, borderRadius: 8, overflow: 'hidden', backgroundColor: Colors.background },
});
