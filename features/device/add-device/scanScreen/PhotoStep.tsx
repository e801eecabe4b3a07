import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { TimelineStep, type TimelineStepProps } from '@/components/kit/TimelineStep/TimelineStep';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import type { ScreenProps } from '@/core/navigation';
import { PhotoGridView } from '@/features/device/photos/views';
import type { ScanDeviceProvParams } from '../routes';
import { isAttachOrReplace } from './modes';
import type { useCapture } from './useCapture';

interface PhotoStepProps extends Pick<TimelineStepProps, 'timeLineData' | 'setTimeLineData'> {
  navigation: ScreenProps<'ScanDeviceProvScreen'>['navigation'];
  grid: ReturnType<typeof useCapture>['grid'];
  title: string;
  isLocked: boolean;
  isShown: boolean;
  params: ScanDeviceProvParams;
}

export const PhotoStep = ({ grid, title, isLocked, isShown, params, navigation, ...place }: PhotoStepProps) => (
  <TimelineStep
    {...place}
    stepIndex={0}
    stepTitleText="Upload Device Photo"
    circleImage={pictures.deviceInstallView}
    defaultVisibility
    content={
      <VTView style={styles.photos}>
        {/* A change would also take the sensor away from a set-up that is half done. */}
        <VTView style={isLocked && styles.locked} pointerEvents={isLocked ? 'none' : 'auto'}>
          {isShown ? (
            <PhotoGridView
              {...grid}
              title={title}
              isFetchPhotoRequired={isAttachOrReplace(params.provisionLinkType)}
              deviceId={params.softDeviceInfo?.id}
              navigation={navigation}
              isOfflinePhotoSync={params.isOfflinePhotoSync ?? false}
            />
          ) : null}
        </VTView>
      </VTView>
    }
  />
);

const styles = StyleSheet.create({
  /** The line between the steps doesn't run through the pictures. */
  photos: { backgroundColor: Colors.backgroundSecondary },
  locked: { opacity: 0.6 },
});
