/*
 * Draws the settings drawer: a header, the form that belongs to the current kind of analysis, a
 * save button and the sheet in which single settings are chosen. The forms reach the sheet through
 * a context, so they need no reference to it. Closing the drawer, in whatever way, ends typing and
 * then applies what was changed. The save button therefore has nothing to do but close the drawer.
 */
import { type ComponentType, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { useVTRightDrawerContext } from '@/components/kit/VTRightDrawer/VTRightDrawer';
import { VTFragmentHeader } from '@/components/kit/VTHeader/VTFragmentHeader';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTKeyboardAvoidingScrollView } from '@/components/kit/VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { finishTyping } from '@/components/kit/VTNumberInput/typing';
import { useOrientation } from '@/components/hooks/useOrientation';
import { useSensorOrientation } from '@/components/hooks/useSensorOrientation';
import { useToggleBottomSheet } from '@/components/hooks/useToggleBottomSheet';
import { DeviceOrientation } from '@/core/phone/orientation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { settingsDrawnAtOnce } from '../controller/settingRules';
import { TAOrbitPlotSettingsLayout } from '../orbit/settings';
import { getVASourceState } from '../selectors';
import { VASettingsTestIDs } from '../testIds';
import { type AnalysisKind, kindOf } from '../vaSource';
import { TAWaterfallSettingsLayout } from '../waterfall/settings';
import { _BottomSheetRenderHandler } from './BottomSheetRenderHandler';
import { BottomSheetControlContext, closedSheet } from './sheet';
import { VASettingsLayout } from './VASettingsLayout';

/**
 * Typed as a record over the screen names, so a new kind of analysis does not compile until it has
 * a form here.
 */
const layouts: Readonly<Record<AnalysisKind['screen'], ComponentType>> = {
  VAChartsScreen: VASettingsLayout,
  TAWaterfallChartsScreen: TAWaterfallSettingsLayout,
  TAOrbitPlotScreen: TAOrbitPlotSettingsLayout,
};

const useSheet = () => {
  const sheetRef = useRef<SheetMethods>(null);
  const [bottomSheetData, setBottomSheetData] = useState(closedSheet);
  const toggleBottomSheet = useToggleBottomSheet(sheetRef, setBottomSheetData, closedSheet);
  // Stays the same object while only the sheet's data change, as long as toggleBottomSheet does,
  // so that opening a sheet does not redraw each reader of the context.
  const controls = useMemo(() => ({ setBottomSheetData, toggleBottomSheet }), [toggleBottomSheet]);
  return { sheetRef, bottomSheetData, controls };
};

/** The charts take the new settings when the drawer closes. */
const useApplyOnClose = (isOpen: boolean, closeSheet: () => void) => {
  const dispatch = useAppDispatch();
  // A new closeSheet arrives with each render. As a dependency it would run the effect, and with
  // it the apply, after every render of a closed drawer; the ref keeps it out.
  const close = useRef(closeSheet);
  useEffect(() => {
    // Runs on opening as well as on closing, so no sheet is left over from the last time.
    close.current();
    if (isOpen) return;
    // Has to come before the two actions: a number still being typed must reach the settings
    // first, or they would be applied without it.
    finishTyping();
    // Settings such as valueType need no new data and become applied right here, before the
    // general apply below.
    dispatch(VAMasterControllerActions.vaSettingApplied(settingsDrawnAtOnce));
    dispatch(VAMasterControllerActions.applyVASettings());
  }, [dispatch, isOpen]);
};

const header = <VTFragmentHeader navTitle="Settings" mode="center-aligned" customLeftComponent={<VTView />} />;

export const SettingsSidebar = () => {
  const { isOpen = false, close } = useVTRightDrawerContext();
  const { sheetRef, bottomSheetData, controls } = useSheet();
  useApplyOnClose(isOpen, () => controls.toggleBottomSheet('close'));
  const Layout = layouts[kindOf(useAppSelector(getVASourceState)).screen];
  const isPortrait = useOrientation() === 'PORTRAIT';
  const { sensorOrientation } = useSensorOrientation();
  const { right } = useSafeAreaInsets();
  // The inset is added in one landscape position only; in the other one and in portrait the
  // padding is 0.
  const paddingRight = sensorOrientation === DeviceOrientation.RightLandscape ? right : 0;
  return (
    <BottomSheetControlContext.Provider value={controls}>
      <VTView style={[styles.drawer, { paddingRight }]}>
        {isPortrait ? header : null}
        <VTKeyboardAvoidingScrollView showsVerticalScrollIndicator={false} bounces={false}>
          {isPortrait ? null : header}
          <VTView style={styles.form}>
            <Layout />
            <VTButton enableHaptics onPress={close} testID={VASettingsTestIDs.BTN_SAVE}>
              Save
            </VTButton>
            <VTPadder padding={75} />
          </VTView>
        </VTKeyboardAvoidingScrollView>
        <_BottomSheetRenderHandler sheetRef={sheetRef} bottomSheetData={bottomSheetData} />
      </VTView>
    </BottomSheetControlContext.Provider>
  );
};

const styles = StyleSheet.create({ drawer: { flex: 1 }, form: { padding: 14 } });
