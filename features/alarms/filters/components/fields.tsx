// The fields of the filter screen. Each says what is chosen and opens its sheet.
import { useMemo } from 'react';
import type { SheetData } from '@/components/kit/VTBottomSheet/BottomSheetControlContext';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTView } from '@/components/kit/VTView/VTView';
import { useIsSuperAdmin } from '@/components/hooks/useIsSuperAdmin';
import { useSlugContext } from '@/core/contexts';
import { AlarmPhase } from '@/core/records/alarm';
import { useAppSelector } from '@/core/store';
import { type AssetTreeNode, getDeviceNamesByDeviceIds, selectCachedDevices } from '@/features/device/assets/public';
import { findOrgBySlug, selectOrgs, selectSubOrgList } from '@/features/organisation/public';
import { selectAlarmList } from '../../selectors';
import { FilterFieldsTestIDs as Ids } from '../../testIds';
import { AlarmFilterBottomSheetSettingTypes as Sheets, tallSheet, useAlarmFilterContext } from '../context';
import {
  getSelectedLabels,
  getUserNamesFromAlarms,
  nothingChosen,
  severityOptions,
  siteOptions,
  statusOptions,
} from '../options';

const useFilters = () => useAppSelector(selectAlarmList).alarmFilters;

interface FieldProps {
  sheet: SheetData;
  text: string;
  testID: string;
}

const Field = ({ sheet, text, testID }: FieldProps) => {
  const { setBottomSheetData, toggleBottomSheet } = useAlarmFilterContext();
  const open = () => {
    setBottomSheetData(sheet);
    toggleBottomSheet('open');
  };
  return (
    <VTView>
      <VTBottomSheetField label={sheet.id} selectedOptionText={text} onPress={open} testID={testID} />
    </VTView>
  );
};

const severitySheet = { portrait: [350, '50%'], landscape: [350, '70%'] };

export const SeverityFilterField = () => {
  const { severities } = useFilters();
  return (
    <Field
      sheet={{ id: Sheets.SEVERITY, data: severityOptions, extraData: severities, snapPoints: severitySheet }}
      text={getSelectedLabels(severityOptions, severities)}
      testID={Ids.SEVERITY_FILTER_FIELD}
    />
  );
};

export const StatusFilterField = () => {
  const { statuses } = useFilters();
  const phase = useAppSelector(selectAlarmList).selectedAlarmPhase;
  const options = statusOptions(phase, useIsSuperAdmin());
  const lowest = phase === AlarmPhase.HISTORICAL ? 300 : 400;
  const snapPoints = { portrait: [lowest, '60%'], landscape: [lowest, '70%'] };
  return (
    <Field
      sheet={{ id: Sheets.STATUS, data: options, extraData: statuses, snapPoints }}
      text={getSelectedLabels(options, statuses)}
      testID={Ids.STATUS_FILTER_FIELD}
    />
  );
};

export const ModifiedByField = () => {
  const { modifiedByUserNames } = useFilters();
  const { alarmList } = useAppSelector(selectAlarmList);
  const options = useMemo(() => getUserNamesFromAlarms(alarmList), [alarmList]);
  return (
    <Field
      sheet={{ id: Sheets.MODIFIED_BY, data: options, extraData: modifiedByUserNames, snapPoints: tallSheet }}
      text={getSelectedLabels(options, modifiedByUserNames)}
      testID={Ids.MODIFIED_BY_FIELD}
    />
  );
};

export const SiteSelectionField = () => {
  const { subOrgUUIDs } = useFilters();
  const { slug } = useSlugContext();
  const organisation = findOrgBySlug(useAppSelector(selectOrgs), slug);
  const { subOrgList } = useAppSelector(selectSubOrgList);
  const options = useMemo(() => siteOptions(subOrgList, organisation?.name), [subOrgList, organisation]);
  if (!organisation) return null;
  return (
    <Field
      sheet={{ id: Sheets.SITE, data: options, extraData: subOrgUUIDs, snapPoints: tallSheet }}
      text={getSelectedLabels(options, subOrgUUIDs)}
      testID={Ids.SITE_SELECTION_FIELD}
    />
  );
};

const wholeScreen = { portrait: ['98%'], landscape: ['98%'] };

export const PathFilterField = ({ nodes }: { nodes: readonly AssetTreeNode[] }) => {
  const { deviceIds } = useFilters();
  const devices = useAppSelector(selectCachedDevices);
  const names = useMemo(() => getDeviceNamesByDeviceIds(devices, deviceIds).join(', '), [devices, deviceIds]);
  return (
    <Field
      sheet={{ id: Sheets.PATH, data: nodes, extraData: deviceIds, snapPoints: wholeScreen }}
      text={names || nothingChosen}
      testID={Ids.PATH_FILTER_FIELD}
    />
  );
};
