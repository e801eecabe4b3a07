/*
 * Arranges the settings form in rows, some of them with two settings side by side. The selectors
 * get no values from here, apart from the longest date range in days. The speed field appears only
 * for users who have the DEVICE.CPM right.
 */
import { CanAccess } from '@/components/access/CanAccess';
import { DEVICE } from '@/core/identity/rightNames';
import { vaTrendlineMaxDayRange } from '../constants';
import { SettingRow, TwoSettings } from './layout';
import {
  VAAddTraceSelector,
  VAFrequencyUnitSelector,
  VAMarkNarrowbandSelector,
  VAODRSelector,
  VATrendlineSourceSelector,
  VAValueTypeSelector,
  VAYAxisUnitSelector,
} from './selectors';
import { VADateTimeSelector } from './VADateTimeSelector';
import { VASpeedSelector } from './VASpeedSelector';

/**
 * Stands in both when the right is missing and while it is not known yet, so the value type can be
 * chosen in any case and fills the row alone.
 */
const onlyValueType = (
  <SettingRow>
    <VAValueTypeSelector />
  </SettingRow>
);

export const VASettingsLayout = () => (
  <>
    <SettingRow isSmall>
      <VADateTimeSelector maxDays={vaTrendlineMaxDayRange} />
    </SettingRow>
    <SettingRow>
      <VATrendlineSourceSelector />
    </SettingRow>
    <SettingRow>
      <VAAddTraceSelector />
    </SettingRow>
    <TwoSettings left={<VAFrequencyUnitSelector />} right={<VAYAxisUnitSelector />} />
    <CanAccess action={DEVICE.CPM} no={onlyValueType} notReady={onlyValueType}>
      <TwoSettings left={<VAValueTypeSelector />} right={<VASpeedSelector />} />
    </CanAccess>
    <SettingRow>
      <VAODRSelector />
    </SettingRow>
    <SettingRow>
      <VAMarkNarrowbandSelector />
    </SettingRow>
  </>
);
