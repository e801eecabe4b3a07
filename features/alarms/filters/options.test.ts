import { sampleAlarm } from '../testing/sampleAlarm';
import { getSelectedLabels, getUserNamesFromAlarms, severityOptions, siteOptions, statusOptions } from './options';

const labels = (options: readonly { label: string }[]) => options.map(({ label }) => label);

it('names what is chosen in the order of the options', () => {
  expect(getSelectedLabels(severityOptions, ['ALERT_ERROR', 'ALERT_FATAL'])).toBe('Critical, High');
  expect(getSelectedLabels(severityOptions, ['ALERT_LOW'])).toBe('No filter applied');
});

it.each([
  ['active_alarms', false, ['New', 'Acknowledged', 'In Progress']],
  ['active_alarms', true, ['Review', 'New', 'Acknowledged', 'In Progress']],
  ['historical_alarms', true, ['Fixed', 'False']],
] as const)('offers for %s, super admin %p: %j', (phase, isSuperAdmin, expected) =>
  expect(labels(statusOptions(phase, isSuperAdmin))).toEqual(expected),
);

it('offers each user once, and always the system', () => {
  const changedBy = (...names: (string | null)[]) =>
    labels(getUserNamesFromAlarms(names.map((name, id) => sampleAlarm(id, { state_modified_by_user_name: name }))));
  expect(changedBy('Ada', 'Ben', 'Ada')).toEqual(['Ada', 'Ben', 'System']);
  expect(changedBy(null, 'Ada')).toEqual(['System', 'Ada']);
});

it('names the organisation among its sites', () => {
  const sites = [{ uuid: 'm', name: '_phantom' }, { uuid: 'p', name: 'Plant 1' }, {}];
  expect(siteOptions(sites, 'Acme')).toEqual([
    { label: 'Acme - Main org', value: 'm' },
    { label: 'Plant 1', value: 'p' },
    { label: '--', value: '--' },
  ]);
});
