import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { getCurrentSensorDataFromProfile, SensorTypes } from '@/core/records/profile';
import { useAppSelector } from '@/core/store';
import { defaultODR, defaultSampleCountStructureborne, odrOptions, sampleCountOptions } from '../options/choices';
import { SensorSettingsBottomSheetTypes as Sheets } from '../options/sheets';
import { useOpenSheet } from '../sheets/control';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { useSaveSettings } from '../workingCopy/useSaveSettings';
import { useMayUpdateRates, useMayUpdateSampleCounts } from './rights';
import { SaveButton } from './SaveButton';
import { pageStyles } from './styles';

/** The microphone's schedule is the accelerometer's. */
export const StructureborneSettings = ({ onSave }: { onSave: () => void }) => {
  const openSheet = useOpenSheet();
  const properties = useAppSelector(
    state =>
      getCurrentSensorDataFromProfile(selectWorkingCopy(state), SensorTypes.STRUCTURE_BORNE_MICROPHONE)?.config
        .common_properties,
  );
  const mayUpdateRates = useMayUpdateRates();
  const mayUpdateSampleCounts = useMayUpdateSampleCounts();
  const saveSettings = useSaveSettings();
  const save = () => {
    saveSettings();
    onSave();
  };
  return (
    <VTScrollView contentContainerStyle={pageStyles.page}>
      <VTView style={pageStyles.fields}>
        <VTView>
          <VTBottomSheetField
            label={Sheets.ODR}
            selectedOptionText={`${properties?.sampling_frequency ?? defaultODR} Hz`}
            onPress={() =>
              openSheet({ id: Sheets.ODR, data: odrOptions, snapPoints: { portrait: ['55%'], landscape: ['52%'] } })
            }
            isDisabled={!mayUpdateRates}
          />
        </VTView>
        <VTView>
          <VTBottomSheetField
            label={Sheets.SAMPLE_COUNT}
            selectedOptionText={String(properties?.samples_count ?? defaultSampleCountStructureborne)}
            onPress={() =>
              openSheet({
                id: Sheets.STRUCTBORNE_SAMPLE_COUNT,
                data: sampleCountOptions,
                snapPoints: { portrait: ['60%', '95%'], landscape: ['80%', '95%'] },
              })
            }
            isDisabled={!mayUpdateSampleCounts}
          />
        </VTView>
      </VTView>
      <SaveButton onPress={save} />
    </VTScrollView>
  );
};
