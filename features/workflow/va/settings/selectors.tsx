// The fields of the settings forms whose values are chosen in the sheet.
import { getShortUnitText } from '@/core/signal/units';
import { DomainType } from '@/core/config/enums';
import { useAppSelector } from '@/core/store';
import {
  addTraceUnavailalbeText,
  frequencyUnits,
  liveOfflineVAYAxisUnit,
  nbFetchFailedDefaultError,
  nbUnavailalbeText,
  userUnitsUnavailalbeText,
  valueTypes,
} from '../constants';
import {
  getVAMasterControllerState,
  getVANarrowbandListState,
  getVAQSettingsState,
  getVASourceState,
  getVATraceListState,
  getVAUserUnitsState,
} from '../selectors';
import { getSensorFieldText } from '../sensors/fieldTexts';
import { VASettingsTestIDs as Ids } from '../testIds';
import { isOffline as isOfflineKind } from '../vaSource';
import { VABottomSheetSettingTypes as Sheets } from './sheet';
import { SheetSettingField, tallSheet } from './SheetSettingField';

/**
 * INIT counts as fetching too, so that a field shows that it is loading even before its request
 * has started, and not that there is nothing to choose.
 */
const isFetching = (status: string) => status === 'INIT' || status === 'PROGRESS';

/**
 * Derived from the source of the analysis, not from the current state of the network.
 */
export const useIsOfflineVA = (): boolean => isOfflineKind(useAppSelector(getVASourceState));

/** What both narrowband fields say while there is nothing to choose from. */
const useNarrowbands = () => {
  const { status, groupedNarrowbands, error } = useAppSelector(getVANarrowbandListState);
  const isOffline = useIsOfflineVA();
  const isLoading = isFetching(status);
  // Undefined means that there is nothing to report and the field may show its own value; the
  // callers rely on this with ??.
  const notice = isLoading
    ? 'Fetching narrowbands'
    : status === 'ERROR'
      ? (error ?? nbFetchFailedDefaultError)
      : undefined;
  // Only a failed list disables the fields. Loading is passed on separately, and being offline is
  // left to each field, as the two differ in what they then show.
  return { isOffline, isLoading, isDisabled: status === 'ERROR', notice, groupedNarrowbands };
};

export const VATrendlineSourceSelector = () => {
  // What is left in state is isOffline, isLoading and isDisabled, which go to the field unchanged.
  // The notice and the bands are taken out, since they aren't props of the field.
  const { notice, groupedNarrowbands, ...state } = useNarrowbands();
  // The name comes from the settings, not from the list, so it is known even when no list was
  // fetched. That is why the field shows it offline without looking at the notice.
  const name = useAppSelector(getVAQSettingsState).selectedNarrowband?.name ?? nbUnavailalbeText;
  return (
    <SheetSettingField
      {...state}
      text={state.isOffline ? name : (notice ?? name)}
      sheet={{ id: Sheets.TRENDLINE_SOURCE, data: groupedNarrowbands, snapPoints: tallSheet }}
      testID={Ids.TRENDLINE_SOURCE}
    />
  );
};

export const VAMarkNarrowbandSelector = () => {
  const { notice, groupedNarrowbands, ...state } = useNarrowbands();
  const { selectedMarkNarrowbands, selectedDomain } = useAppSelector(getVAQSettingsState);
  // Joining no names gives an empty text, which ?? would let through; hence the ||.
  const names = selectedMarkNarrowbands.map(({ name }) => name).join(', ') || 'No narrowbands marked';
  // Bands are ranges of frequency, so there is nothing to mark while the time domain is chosen.
  // Unlike the trendline source, this field shows a fixed text when offline, whatever is marked.
  return (
    <SheetSettingField
      {...state}
      isDisabled={state.isDisabled || selectedDomain === DomainType.TIME}
      text={state.isOffline ? nbUnavailalbeText : (notice ?? names)}
      sheet={{ id: Sheets.MARK_NARROWBAND, data: groupedNarrowbands, snapPoints: tallSheet }}
      testID={Ids.MARK_NARROWBAND}
    />
  );
};

export const VAAddTraceSelector = () => {
  const { status, fullVAAddTraceList } = useAppSelector(getVATraceListState);
  const { selectedTraces } = useAppSelector(getVAQSettingsState);
  const isOffline = useIsOfflineVA();
  const isLoading = isFetching(status);
  // The order matters: offline comes first, as the status could otherwise leave the field at
  // "Fetching traces". An empty list comes before the selection, so traces that were chosen
  // earlier aren't named once the list is empty.
  const text = () => {
    if (isOffline) return addTraceUnavailalbeText;
    if (isLoading) return 'Fetching traces';
    if (fullVAAddTraceList.length === 0) return addTraceUnavailalbeText;
    return selectedTraces.length > 0 ? getSensorFieldText(selectedTraces) : 'No traces selected';
  };
  // A failed list doesn't disable this field: the sheet has to open, because
  // AddTraceCustomComponent offers the retry there. That component also reads its devices from the
  // store, so the data stays empty.
  return (
    <SheetSettingField
      isOffline={isOffline}
      isLoading={isLoading}
      text={text()}
      sheet={{ id: Sheets.ADD_TRACE, data: [], snapPoints: tallSheet }}
      testID={Ids.ADD_TRACE}
    />
  );
};

export const VAFrequencyUnitSelector = () => (
  <SheetSettingField
    text={useAppSelector(getVAQSettingsState).frequencyUnit}
    sheet={{
      id: Sheets.FREQUENCY_UNIT,
      data: frequencyUnits,
      snapPoints: { portrait: [340, '60%'], landscape: [280, '75%'] },
    }}
    testID={Ids.FREQUENCY_UNIT}
  />
);

export const VAYAxisUnitSelector = () => {
  const { status, vaUserUnits } = useAppSelector(getVAUserUnitsState);
  const { yAxisUnit } = useAppSelector(getVAQSettingsState);
  const isOffline = useIsOfflineVA();
  const isLoading = isFetching(status);
  // Offline wins over the chosen unit, since such readings show a fixed one. After loading,
  // yAxisUnit can still be unset, and then the field says that units are unavailable.
  const text = () => {
    if (isOffline) return liveOfflineVAYAxisUnit;
    if (isLoading) return 'Fetching user units';
    return yAxisUnit ? getShortUnitText(yAxisUnit) : userUnitsUnavailalbeText;
  };
  return (
    <SheetSettingField
      isOffline={isOffline}
      isLoading={isLoading}
      text={text()}
      sheet={{
        id: Sheets.Y_AXIS_UNIT,
        data: vaUserUnits,
        snapPoints: { portrait: [400, '60%'], landscape: [350, '85%'] },
      }}
      testID={Ids.Y_AXIS_UNIT}
    />
  );
};

export const VAValueTypeSelector = () => (
  <SheetSettingField
    text={useAppSelector(getVAQSettingsState).valueType}
    sheet={{
      id: Sheets.VALUE_TYPE,
      data: valueTypes,
      snapPoints: { portrait: [340, '65%'], landscape: [280, '80%'] },
    }}
    testID={Ids.VALUE_TYPE}
  />
);

/**
 * With small, the sheet first opens at 300 in both orientations instead of 400 in portrait and 350
 * in landscape. The second snap point stays the same.
 */
export const VAODRSelector = ({ small = false }: { small?: boolean }) => {
  const { selectedODR } = useAppSelector(getVAQSettingsState);
  const { odrList } = useAppSelector(getVAMasterControllerState);
  // Compared with null and not by truthiness, so that any number that was chosen is shown as it
  // is.
  return (
    <SheetSettingField
      text={selectedODR === null ? 'Select ODR' : String(selectedODR)}
      sheet={{
        id: Sheets.ODR,
        data: odrList,
        snapPoints: { portrait: [small ? 300 : 400, '65%'], landscape: [small ? 300 : 350, '95%'] },
      }}
      testID={Ids.ODR}
    />
  );
};
