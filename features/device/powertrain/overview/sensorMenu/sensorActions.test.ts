/*
 * Checks which entries the menu offers, in which order and which of them are disabled, by joining
 * the titles into one line with disabled ones in brackets.
 */
import { sensorActions } from '@/features/device/powertrain/overview/sensorMenu/sensorActions';

const rest = 'Trend Chart, Dashboard, Data, Settings, Activity';

// Delete is open in one row only: it takes both a sensor that never had a unit and the right to
// delete.
test.each([
  ['PROVISIONED', true, `${rest}, Vibration Analysis, (Delete)`],
  ['NEVER-PROVISIONED', true, `Attach Device, ${rest}, (Vibration Analysis), Delete`],
  ['NEVER-PROVISIONED', false, `Attach Device, ${rest}, (Vibration Analysis), (Delete)`],
  ['DE-PROVISIONED', true, `Attach Device, ${rest}, Vibration Analysis, (Delete)`],
  ['PROV-FAILED', true, `Replace Device, ${rest}, Vibration Analysis, (Delete)`],
])('the menu of a sensor that is %s (may delete: %s)', (status, canDelete, expected) => {
  const shown = sensorActions(status, canDelete).map(({ title, disabled }) => (disabled ? `(${title})` : title));
  expect(shown.join(', ')).toBe(expected);
});
