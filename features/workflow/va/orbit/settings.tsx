// The settings of orbit plots.
import { useAppSelector } from '@/core/store';
import { vaTrendlineMaxDayRange } from '../constants';
import { getVAMasterControllerState, getVAQSettingsState } from '../selectors';
import { SettingRow } from '../settings/layout';
import { VAODRSelector } from '../settings/selectors';
import { VABottomSheetSettingTypes as Sheets } from '../settings/sheet';
import { SheetSettingField } from '../settings/SheetSettingField';
import { VADateTimeSelector } from '../settings/VADateTimeSelector';

/**
 * Shows the chosen datapoint and opens a sheet with those on offer. The offers come from the
 * controller's state, where offerOrbitSettings puts them, while the choice is one of the settings.
 */
export const TAOrbitPlotDatapointSelector = () => {
  const { orbitPlotDatapoints } = useAppSelector(getVAMasterControllerState);
  const { selectedOrbitPlotDP } = useAppSelector(getVAQSettingsState);
  return (
    <SheetSettingField
      text={selectedOrbitPlotDP?.name ?? 'Select Datapoint'}
      sheet={{
        id: Sheets.ORBIT_PLOT_DATAPOINTS,
        data: orbitPlotDatapoints,
        snapPoints: { portrait: ['65%', '95%'], landscape: ['95%'] },
      }}
    />
  );
};

/**
 * The date range decides which events the trendline offers. The rate and the datapoint are both
 * needed before orbits are requested; until then the chart asks for them and points to these
 * settings.
 */
export const TAOrbitPlotSettingsLayout = () => (
  <>
    <SettingRow isSmall>
      <VADateTimeSelector maxDays={vaTrendlineMaxDayRange} />
    </SettingRow>
    <SettingRow>
      <VAODRSelector small />
    </SettingRow>
    <SettingRow>
      <TAOrbitPlotDatapointSelector />
    </SettingRow>
  </>
);
