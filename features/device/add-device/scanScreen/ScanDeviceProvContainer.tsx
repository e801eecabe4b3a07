// Pairs the sensor at hand with its device in the cloud: photos, orientation, the blue button, and then by itself.
import { useState } from 'react';
import { pictures } from '@/assets/pictures';
import type { TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { TimelineStep } from '@/components/kit/TimelineStep/TimelineStep';
import { styles as timelineStyles } from '@/components/kit/TimelineStep/styles';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTKeyboardAvoidingScrollView } from '@/components/kit/VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useUnsavedWork } from '@/components/hooks/useUnsavedWork';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { giveUpTakenPhotos } from '@/features/device/photos/public';
import { selectIsConnecting } from '@/framework/ble/public';
import {
  BusyStep,
  ConnectionStep,
  fieldScreenStyles,
  SearchStep,
  SensorFinder,
  useFieldScreen,
} from '@/framework/ble/views';
import { OfflineSyncDevInfoValidator } from '../offlineInfo/OfflineSyncDevInfoValidator';
import { saveOfflineRetakePhotosData } from '../offlineInfo/saveOfflineRetakePhotosData';
import { ValidationProgressState as Validation } from '../offlineInfo/types';
import { selectController, selectIsSetUpRunning } from '../selectors';
import { useLeaveGuard } from '../useLeaveGuard';
import { WiFiPicker } from '../wifi/WiFiPicker';
import { getTitle, isAttachOrReplace, progressTitleFor } from './modes';
import { OrientationStepTitle } from './OrientationStepTitle';
import { PhotoStep } from './PhotoStep';
import { useFrameworkOnceCaptured, useFreshDetails, useOwnLog } from './screenLife';
import { useCapture } from './useCapture';
import { useKeptPhotos } from './useKeptPhotos';
import { useIsRunActive, useProvisioningRun } from './useProvisioningRun';
import { useTimelineScroll } from './useTimelineScroll';
import { useVisit } from './useVisit';

const validationTitles: Partial<Record<Validation, string>> = {
  [Validation.IN_PROGRESS]: 'Device validation in progress',
  [Validation.SAVING]: 'Saving device data',
};

export const ScanDeviceProvContainer = ({ navigation, route }: ScreenProps<'ScanDeviceProvScreen'>) => {
  const params = route.params ?? {};
  const { softDeviceInfo, provisionLinkType, isOfflinePhotoSync = false } = params;
  const dispatch = useAppDispatch();
  const isCloudJob = isAttachOrReplace(provisionLinkType);
  const title = getTitle(params);
  const [timeLineData, setTimeLineData] = useState<TimeLineData>([]);
  const [validation, setValidation] = useState(Validation.INIT);
  const capture = useCapture(navigation, !isCloudJob, params);
  const isRunActive = useIsRunActive(params);
  const validationTitle = validationTitles[validation];
  const isBusy = isRunActive || validationTitle !== undefined;

  useFieldScreen('ScanDeviceProvScreen');
  useOwnLog(isOfflinePhotoSync);
  useFreshDetails(softDeviceInfo?.id);
  useFrameworkOnceCaptured(capture.isComplete);
  const { leave, removeGuard } = useLeaveGuard(navigation, isRunActive);
  useProvisioningRun(params, { orientation: capture.orientation, photosData: capture.grid.photosData }, leave);
  const kept = useVisit(params, capture.grid.updatePhotosData);
  useKeptPhotos(navigation, capture.grid.photosData, kept);
  useUnsavedWork(capture.hasCaptured || isBusy);
  // A sensor that has its code may be lost before the set-up has ended, and a failure is to be read first.
  const isSetUpRunning = useAppSelector(selectIsSetUpRunning);
  const { serialNumber } = useAppSelector(selectController);
  // A sensor that drops its link while its data is saved would be asked, and saved, a second time.
  const isResting = isSetUpRunning || capture.isTakingPhoto || validationTitle !== undefined;
  const isConnecting = useAppSelector(selectIsConnecting);
  const page = useTimelineScroll(timeLineData, isBusy);

  const place = { timeLineData, setTimeLineData };
  return (
    <VTSafeAreaView style={fieldScreenStyles.screen} statusBarMode="light">
      <VTHeader
        navTitle={title}
        subtitle={{ text: softDeviceInfo?.name }}
        onBackClicked={() => navigation.goBack()}
        isBackDisabled={isBusy}
        testID="FEATURES/DEVICE/ADD_DEVICE/SCAN/BTN_BACK"
      />
      <SensorFinder navigation={navigation} isResting={isResting} />
      {isOfflinePhotoSync ? (
        <OfflineSyncDevInfoValidator
          saveOfflineData={async (serialNumber, deviceId, orgUUID, slug) => {
            const { orientation, grid } = capture;
            await saveOfflineRetakePhotosData(
              serialNumber,
              deviceId,
              orgUUID,
              slug,
              orientation,
              grid.photosData,
              dispatch,
            );
            if (kept.visit) await giveUpTakenPhotos(kept.visit);
            return true;
          }}
          featureName="Add / Replace Photos"
          successToastMessage="Offline photos saved"
          setDevInfoValidationInProgress={setValidation}
          removeIOSBeforeNavListener={removeGuard}
          navigation={{ pop: () => navigation.goBack() }}
        />
      ) : null}
      <VTKeyboardAvoidingScrollView
        scrollViewRef={page}
        bounces={false}
        contentContainerStyle={fieldScreenStyles.timeline}
      >
        <VTView>
          <PhotoStep
            {...place}
            grid={capture.grid}
            title={title}
            // The set-up takes the photos along as it begins: one that is taken later would be lost.
            isLocked={isConnecting || isBusy}
            isShown={kept.isReady}
            params={params}
            navigation={navigation}
          />
          {capture.arePhotosComplete ? (
            <TimelineStep
              {...place}
              stepIndex={1}
              circleImage={pictures.power}
              defaultVisibility
              viewStyle={timelineStyles.largerTimelineView}
              cutomTitleComponent={
                <OrientationStepTitle
                  deviceOrientation={capture.orientation}
                  onEditPress={capture.openPicker}
                  isLocked={isBusy}
                />
              }
            />
          ) : null}
          {capture.isComplete ? (
            <SearchStep {...place} stepIndex={2} purpose={isOfflinePhotoSync ? 'retake_photos' : 'provisioning'} />
          ) : null}
          <ConnectionStep {...place} stepIndex={3} />
          {isBusy ? (
            <BusyStep
              {...place}
              stepIndex={4}
              title={validationTitle ?? progressTitleFor(provisionLinkType, serialNumber)}
            />
          ) : null}
          {isRunActive ? <WiFiPicker onGrow={() => page.current?.scrollToEnd()} /> : null}
        </VTView>
      </VTKeyboardAvoidingScrollView>
    </VTSafeAreaView>
  );
};
