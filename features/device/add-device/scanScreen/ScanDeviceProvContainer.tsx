// Pairs the sensor at hand with its device in the cloud: photos, orientation, the blue button, and then by itself.
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import type { TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { TimelineStep } from '@/components/kit/TimelineStep/TimelineStep';
import { styles as timelineStyles } from '@/components/kit/TimelineStep/styles';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTKeyboardAvoidingScrollView } from '@/components/kit/VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useUnsavedWork } from '@/components/hooks/useUnsavedWork';
import { Colors } from '@/components/theme/Colors';
import { AutoLoggerActions } from '@/core/logging/autoLogger';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { deviceDetailsActions, DeviceProfileDownloadActions } from '@/features/device/records/public';
import { giveUpTakenPhotos } from '@/features/device/photos/public';
import { PhotoGridView } from '@/features/device/photos/views';
import {
  BleMasterControllerWrapperActions,
  selectIsBLEFrameworkRunning,
  selectIsConnecting,
} from '@/framework/ble/public';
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
import { startFrameworkWithDisclosure } from './startFramework';
import { useCapture } from './useCapture';
import { useKeptPhotos } from './useKeptPhotos';
import { useIsRunActive, useProvisioningRun } from './useProvisioningRun';
import { useTimelineScroll } from './useTimelineScroll';
import { useVisit } from './useVisit';

/** A sensor is looked for only once everything is captured. */
const useFrameworkOnceCaptured = (isComplete: boolean) => {
  const dispatch = useAppDispatch();
  const isRunning = useAppSelector(selectIsBLEFrameworkRunning);
  const shouldStart = isComplete && !isRunning;
  useEffect(() => {
    if (!shouldStart) return;
    let isWanted = true;
    // Whoever has left the screen may still answer what it asked, and nobody would stop the search.
    void startFrameworkWithDisclosure(action => (isWanted ? dispatch(action) : action));
    return () => void (isWanted = false);
  }, [shouldStart, dispatch]);
  useEffect(() => {
    if (isComplete) return;
    console.info('Required Images not present and/or orientation not selected, stopping BLE Framework');
    dispatch(BleMasterControllerWrapperActions.stopBLEFramework());
  }, [isComplete, dispatch]);
};

/** Records a log while the screen is open, to be sent along when the user asks support for help. */
const useOwnLog = (isOfflinePhotoSync: boolean) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isOfflinePhotoSync) dispatch(AutoLoggerActions.startAutoLogger());
    return () => void dispatch(AutoLoggerActions.resetAutoLogger());
  }, [isOfflinePhotoSync, dispatch]);
};

/** The set-up may have begun at the sensor's details, which then read the new unit and its profile. */
const useFreshDetails = () => {
  const dispatch = useAppDispatch();
  useEffect(
    () => () => {
      dispatch(deviceDetailsActions.resetDeviceDetails());
      dispatch(DeviceProfileDownloadActions.resetDeviceProfileDownloadState());
    },
    [dispatch],
  );
};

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
  useFreshDetails();
  useFrameworkOnceCaptured(capture.isComplete);
  const { leave, removeGuard } = useLeaveGuard(navigation, isRunActive);
  useProvisioningRun(params, { orientation: capture.orientation, photosData: capture.grid.photosData }, leave);
  const { visit, isReady } = useVisit(isOfflinePhotoSync, capture.grid.updatePhotosData);
  useKeptPhotos(navigation, params, capture.grid, visit);
  useUnsavedWork(capture.hasCaptured || isBusy);
  // A sensor that has its code may be lost before the set-up has ended, and a failure is to be read first.
  const isSetUpRunning = useAppSelector(selectIsSetUpRunning);
  const { serialNumber } = useAppSelector(selectController);
  // A sensor that drops its link while its data is saved would be asked, and saved, a second time.
  const isResting = isSetUpRunning || capture.isTakingPhoto || validationTitle !== undefined;
  // The set-up takes the photos along as it begins: one that is taken later would be lost.
  const arePhotosLocked = useAppSelector(selectIsConnecting) || isBusy;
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
            if (visit) await giveUpTakenPhotos(visit);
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
          <TimelineStep
            {...place}
            stepIndex={0}
            stepTitleText="Upload Device Photo"
            circleImage={pictures.deviceInstallView}
            defaultVisibility
            content={
              <VTView style={styles.photos}>
                {/* A change would also take the sensor away from a set-up that is half done. */}
                <VTView style={arePhotosLocked && styles.locked} pointerEvents={arePhotosLocked ? 'none' : 'auto'}>
                  {isReady ? (
                    <PhotoGridView
                      {...capture.grid}
                      title={title}
                      isFetchPhotoRequired={isCloudJob}
                      deviceId={softDeviceInfo?.id}
                      navigation={navigation}
                      isOfflinePhotoSync={isOfflinePhotoSync}
                    />
                  ) : null}
                </VTView>
              </VTView>
            }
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

const styles = StyleSheet.create({
  /** The line between the steps doesn't run through the pictures. */
  photos: { backgroundColor: Colors.backgroundSecondary },
  locked: { opacity: 0.6 },
});
