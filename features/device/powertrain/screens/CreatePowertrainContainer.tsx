// One screen to make a powertrain, to make one like another, and to change one.
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTAccordion } from '@/components/kit/VTAccordion/VTAccordion';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTKeyboardAvoidingScrollView } from '@/components/kit/VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useToggleBottomSheet } from '@/components/hooks/useToggleBottomSheet';
import { leaveUnasked, useAskedLeave } from '@/components/hooks/useAskedLeave';
import { useBackKey } from '@/components/hooks/useBackKey';
import { closeScreen, useLeaveWithOrganisation } from '@/components/hooks/useLeaveWithOrganisation';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import type { ScreenProps } from '@/core/navigation';
import { ComponentAccordionCustomList } from '../components/ComponentAccordionCustomList';
import { MountpointsOfModels } from '../components/MountpointsOfModels';
import { PowertrainForm } from '../mainForm/PowertrainForm';
import { NarrowbandImport } from '../narrowbands/NarrowbandImport';
import { AdditionalSettingsContainer } from '../settings/AdditionalSettingsContainer';
import { closedSheet, PowertrainBottomSheetControlContext } from '../sheet/control';
import { PowertrainBottomSheetRenderHandler } from '../sheet/PowertrainBottomSheetRenderHandler';
import { PowertrainTestIDs } from '../testIds';
import { useIsRestricted } from '../useIsRestricted';
import { useCatalogue, useFirmware, useFirstGroup } from './useLoading';
import { useOwnForm } from './useOwnForm';
import { useSave } from './useSave';
import { useUnsavedForm } from './useUnsavedForm';

/**
 * Keeps its own open state, so that folding the section doesn't render the whole screen again.
 */
const AdditionalConfiguration = () => {
  const [openId, setOpenId] = useState('');
  return (
    <VTView style={styles.section}>
      <VTAccordion
        id="1"
        expandedID={openId}
        title="Additional Configuration"
        onAccordionPress={id => setOpenId(openId === id ? '' : id)}
        testID={PowertrainTestIDs.ADDITIONAL_SETTINGS}
      >
        <AdditionalSettingsContainer />
      </VTAccordion>
    </VTView>
  );
};

/**
 * The route's mode decides what the screen starts from, and the hooks below load the lists, guard
 * the form and save it. Header, back key and save all leave through navigation.goBack, but the
 * first two go through useAskedLeave.
 */
export const CreatePowertrainContainer = (screen: ScreenProps<'CreatePowertrainContainer'>) => {
  const { navigation, route } = screen;
  const { params } = route;
  // A copy has a record too, so its presence alone doesn't mean that a saved powertrain is being
  // edited.
  const record = params.mode === 'add' ? undefined : params;
  const isRestricted = useIsRestricted();
  const sheetRef = useRef<SheetMethods>(null);
  // The sheet's content lives here and not in the sheet, because the fields further down open it
  // through the context.
  const [bottomSheetData, setBottomSheetData] = useState(closedSheet);
  const toggleBottomSheet = useToggleBottomSheet(sheetRef, setBottomSheetData, closedSheet);
  // State without a setter keeps one object for the life of the screen. A new object on each
  // render would make everything that reads the context render again.
  const [control] = useState({ setBottomSheetData, toggleBottomSheet });

  useFirstGroup();
  // Undefined or null while there is nothing to report. Otherwise it is the function that reads
  // the catalogue again, so it both shows the notice and serves as its retry.
  const readCatalogue = useCatalogue();
  // A new powertrain has no record, and passes undefined here.
  useFirmware(record?.firmware_uuid);
  const leave = useAskedLeave(navigation.goBack);
  // After a save the screen closes by leaveUnasked, so that the user isn't asked about leaving a
  // form that has just been saved.
  const { save, isSaving } = useSave(record, () => leaveUnasked(navigation.goBack));
  useUnsavedForm();
  // Closing goes through closeScreen with this screen's own props and not through goBack, which
  // would act on whatever is on top.
  useOwnForm(params, () => closeScreen(screen));
  useLeaveWithOrganisation(screen);
  // The same function as for the header's arrow, so both ways back ask alike.
  useBackKey(leave);

  // The provider encloses the form and the sheet, as both need the control. The sheet stands
  // outside the scroll view, so it doesn't move with the page. Restricted users get neither the
  // narrowbands nor the additional configuration.
  return (
    <PowertrainBottomSheetControlContext.Provider value={control}>
      <VTSafeAreaView>
        <VTHeader
          navTitle={params.mode === 'edit' ? 'Edit Powertrain' : 'Add Powertrain'}
          onBackClicked={leave}
          testID={PowertrainTestIDs.BTN_BACK_PT}
        />
        <MountpointsOfModels />
        <VTKeyboardAvoidingScrollView>
          <VTView style={styles.page}>
            <PowertrainForm navigation={navigation} />
            {readCatalogue ? (
              <UnreadNotice text="The component catalogue could not be loaded." onRetry={readCatalogue} />
            ) : null}
            <ComponentAccordionCustomList />
            {isRestricted ? null : (
              <>
                <NarrowbandImport />
                <AdditionalConfiguration />
              </>
            )}
            <VTButton loading={isSaving} onPress={save} style={styles.save} testID={PowertrainTestIDs.BTN_SAVE}>
              Save
            </VTButton>
          </VTView>
        </VTKeyboardAvoidingScrollView>
        <PowertrainBottomSheetRenderHandler sheetRef={sheetRef} bottomSheetData={bottomSheetData} />
      </VTSafeAreaView>
    </PowertrainBottomSheetControlContext.Provider>
  );
};

/**
 * The page fills a narrow screen, and on a wide one it stops at 760 and stays centred.
 */
const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 760, alignSelf: 'center', padding: 16, gap: 24 },
  // The card brings margins of its own.
  section: { marginHorizontal: -10 },
  save: { width: 160, alignSelf: 'center' },
});
