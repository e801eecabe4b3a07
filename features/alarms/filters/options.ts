// What the fields of the filter screen offer, and how they say what is chosen.
import {
  AlarmPhase,
  type AlarmRecord,
  severityTypeTextMap,
  shownSeverities,
  systemUserName,
} from '@/core/records/alarm';
import { dummyOrgSlug } from '@/core/utils/orgs';

export interface FilterOption {
  label: string;
  value: string;
}

export const nothingChosen = 'No filter applied';

export const getSelectedLabels = (options: readonly FilterOption[], selectedValues: readonly string[]): string => {
  const selected = new Set(selectedValues);
  const labels = options.filter(({ value }) => selected.has(value)).map(({ label }) => label);
  return labels.join(', ') || nothingChosen;
};

export const severityOptions: readonly FilterOption[] = shownSeverities.map(value => ({
  label: severityTypeTextMap[value]!,
  value,
}));

const activeStatuses: readonly FilterOption[] = [
  { label: 'New', value: 'NEW' },
  { label: 'Acknowledged', value: 'ACK' },
  { label: 'In Progress', value: 'IN_PROGRESS' },
];
const historicalStatuses: readonly FilterOption[] = [
  { label: 'Fixed', value: 'FIXED' },
  { label: 'False', value: 'FALSE' },
];

export const statusOptions = (phase: AlarmPhase, isSuperAdmin: boolean): readonly FilterOption[] => {
  if (phase === AlarmPhase.HISTORICAL) return historicalStatuses;
  return isSuperAdmin ? [{ label: 'Review', value: 'REVIEW' }, ...activeStatuses] : activeStatuses;
};

/** Everybody who changed one of these alarms, and the system. */
export const getUserNamesFromAlarms = (alarms: readonly AlarmRecord[]): FilterOption[] => {
  const names = new Set(alarms.map(alarm => alarm.state_modified_by_user_name ?? systemUserName));
  return [...names.add(systemUserName)].map(name => ({ label: name, value: name }));
};

/** The organisation itself stands among its sites. */
export const siteOptions = (
  sites: readonly { uuid?: string; name?: string }[],
  organisationName: string | undefined,
): FilterOption[] =>
  sites.map(({ uuid, name }) => ({
    label: name === dummyOrgSlug ? `${organisationName} - Main org` : name || '--',
    value: uuid || '--',
  }));
