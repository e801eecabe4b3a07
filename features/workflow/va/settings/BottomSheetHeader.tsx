/*
 * Puts titles with their units over the two columns of narrowbands. The sheet decides the pair:
 * peak frequency and amplitude for the trendline, lowest and highest frequency for marking, and
 * nothing for other sheets. The column styles come from the rows themselves, so titles and values
 * stay in line.
 */
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { getShortUnitText, shownFrequencyUnit } from '@/core/signal/units';
import { useAppSelector } from '@/core/store';
import { getVAMasterControllerState, getVANarrowbandListState, getVAQSettingsState } from '../selectors';
import { speedOfNarrowbands } from '../trendline/eventOnTrendline';
import { narrowbandColumns as styles } from './NarrowbandBottomSheetItem';
import { VABottomSheetSettingTypes as Sheets, type VASheetId } from './sheet';

/** Titles over the two values of each narrowband. */
export const BottomSheetHeader = ({ bottomSheetID }: { bottomSheetID: VASheetId }) => {
  const speedHz = useAppSelector(state => speedOfNarrowbands(getVAMasterControllerState(state)));
  // The unit depends on the speed as well as on the setting, so the title needs the same speed as
  // the values.
  const frequencyUnit = shownFrequencyUnit(useAppSelector(getVAQSettingsState).frequencyUnit, speedHz);
  const { narrowbandYAxisUnit } = useAppSelector(getVANarrowbandListState);
  const titles =
    bottomSheetID === Sheets.TRENDLINE_SOURCE
      ? [`Peak Freq. (${frequencyUnit})`, `Peak Amp. (${getShortUnitText(narrowbandYAxisUnit ?? '--')})`]
      : bottomSheetID === Sheets.MARK_NARROWBAND
        ? [`Min Freq. (${frequencyUnit})`, `Max Freq. (${frequencyUnit})`]
        : null;
  // Comes after the hooks, because React needs the same hooks at each drawing, also for sheets
  // without titles.
  if (!titles) return null;
  return (
    <VTHStack style={[styles.row, { paddingVertical: 8 }]}>
      <VTText fontSize="h4" fontWeight="medium" style={styles.value}>
        {titles[0]}
      </VTText>
      <VTView style={styles.divider} />
      <VTText fontSize="h4" fontWeight="medium" style={styles.value}>
        {titles[1]}
      </VTText>
    </VTHStack>
  );
};
