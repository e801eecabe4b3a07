/*
 * Shows the battery settings of the powertrain form as a column of fields, each of which opens a
 * bottom sheet with its options. The fields come from settingRows, which says how to read a
 * field's text and options from the store. Two conditions change the picture: without the right to
 * view firmware its row is left out, and an edited powertrain that follows the power settings gets
 * a note instead of fields.
 */
import { StyleSheet } from 'react-native';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { useSlugContext } from '@/core/contexts';
import { useAppSelector, useAppStore } from '@/core/store';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { FIRMWARE } from '@/core/identity/rightNames';
import { GetFirmwareListActions } from '@/features/device/records/public';
import { selectFirmwares, selectPowertrainForm, selectSettings } from '../selectors';
import { PowertrainBottomSheetTypes as Sheets, useOpenSheet } from '../sheet/control';
import { PowertrainTestIDs } from '../testIds';
import { type SettingRow, settingRows } from './rows';

/**
 * Subscribes to its own text only, so a field is drawn again when that string changes and not with
 * every edit of the form.
 */
const SettingField = ({ row }: { row: SettingRow }) => {
  const store = useAppStore();
  const { slug } = useSlugContext();
  const openSheet = useOpenSheet();
  const text = useAppSelector(state => row.textOf(selectSettings(state)));
  // Reads the store at the moment of the press, which spares the field a subscription to the
  // firmware list and to settings it doesn't show.
  const open = () => {
    const state = store.getState();
    // Without the list the sheet would wait for it in vain: another press asks for it again.
    if (row.sheet === Sheets.FIRMWARE && selectFirmwares(state).status === 'ERROR' && slug)
      return void store.dispatch(GetFirmwareListActions.fetchFirmwareList(slug));
    // The options are worked out once and handed over with the sheet's id. For the logging time
    // they depend on the operating hours as they stand now.
    openSheet({ id: row.sheet, data: row.optionsOf(selectSettings(state), selectFirmwares(state).firmwareList) });
  };
  return (
    <VTView>
      <VTBottomSheetField
        label={row.label}
        selectedOptionText={text}
        onPress={open}
        testID={`${PowertrainTestIDs.ADDITIONAL_SETTINGS}/${row.id}`}
      />
    </VTView>
  );
};

/** How the sensors of the powertrain work on battery. */
export const AdditionalSettingsContainer = () => {
  const maySeeFirmware = useCheckAccess(FIRMWARE.VIEW) === AccessPermit.ALLOW;
  // The flag counts in edit mode only: a new powertrain shows its fields even when the flag is
  // set.
  const followsPower = useAppSelector(state => {
    const { mode, isSameAsPowerInAdditionalSettings } = selectPowertrainForm(state);
    return mode === 'edit' && Boolean(isSameAsPowerInAdditionalSettings);
  });
  if (followsPower)
    return (
      <VTView style={styles.content}>
        <VTText color={Colors.disabledText}>
          Note - This powertrain is configured with the &apos;Same as power&apos; setting. Please adjust the relevant
          settings through the Device Settings page.
        </VTText>
      </VTView>
    );
  // Rows are matched by their sheet, not by label or position, so they can be renamed or moved
  // without breaking this check.
  const rows = maySeeFirmware ? settingRows : settingRows.filter(({ sheet }) => sheet !== Sheets.FIRMWARE);
  return (
    <VTView style={styles.content}>
      <VTText fontWeight="semiBold" color={Colors.primary}>
        Accelerometer/Microphone:
      </VTText>
      {rows.map(row => (
        <SettingField key={row.id} row={row} />
      ))}
    </VTView>
  );
};

const styles = StyleSheet.create({ content: { padding: 16, paddingTop: 4, gap: 16 } });
