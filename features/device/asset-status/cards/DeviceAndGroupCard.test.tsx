/*
 * Checks what a row does when pressed and what it says about a sensor's state. Rows are built by
 * buildAssetList from sample records, drawn in the app's surroundings and given callbacks that
 * write down their calls. The clock is faked, so texts that depend on time are fixed and can be
 * moved on by hand.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '@/test/render';
import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import { buildAssetList, type AssetListNode } from '@/features/device/assets/public';
import type { DeviceRecord } from '@/core/records/device';
import { DeviceAndGroupCard } from './DeviceAndGroupCard';

// In milliseconds, while last_connected_ts is in seconds; the same moment is 1_800_000_000 there.
beforeEach(() => jest.useFakeTimers({ now: 1_800_000_000_000 }));
afterEach(() => jest.useRealTimers());

/**
 * Goes through buildAssetList so that the row gets a full list node, not a bare record. With one
 * record given, the first node is the one wanted.
 */
const sensor = (more: Partial<DeviceRecord> = {}) => buildAssetList([], [sampleDevice(7, '12', more)])[0]!;
const group = () => buildAssetList([sampleGroup(12)], [])[0]!;

/**
 * Returns the array that the callbacks go on filling, so a test draws first, presses next and then
 * reads the steps in the order they happened.
 */
const draw = (asset: AssetListNode, { isEditMoveDelete = false, isMovePressed = false } = {}) => {
  const steps: string[] = [];
  renderInApp(
    <DeviceAndGroupCard
      deviceAndGroup={asset}
      isEditMoveDelete={isEditMoveDelete}
      isMovePressed={isMovePressed}
      onGroupPress={({ fq_dg_path }) => steps.push(`open ${fq_dg_path}`)}
      navDeviceDetails={({ id }) => steps.push(`details of ${id}`)}
      navProvisioning={({ id }, linkType) => steps.push(`unit for ${id}, way ${linkType}`)}
      toggleEditMoveDelete={({ id }) => steps.push(`select ${id}`)}
      moveHereCancelClicked={() => steps.push('end selection')}
      navigation={{ navigate: () => {} }}
      testID="CARD"
    />,
  );
  return steps;
};

// The order matters: the selection ends before anything opens. The two provisioning cases differ
// in the way they lead on, 1 for a sensor that never had a unit and 2 for one whose unit failed.
test.each<[string, AssetListNode, string[]]>([
  ['a group', group(), ['end selection', 'open 12']],
  ['a sensor at work', sensor(), ['end selection', 'details of 7']],
  [
    'a sensor without a unit',
    sensor({ provisioning_status: 'NEVER-PROVISIONED' }),
    ['end selection', 'unit for 7, way 1'],
  ],
  [
    'a sensor whose unit failed',
    sensor({ provisioning_status: 'PROV-FAILED' }),
    ['end selection', 'unit for 7, way 2'],
  ],
])('a press on %s ends the selection and leads on', (_, asset, expected) => {
  const steps = draw(asset, { isEditMoveDelete: true });
  fireEvent.press(screen.getByTestId('CARD'));
  expect(steps).toEqual(expected);
});

// A refused place must ignore the long press as well, or it could be selected in the middle of a
// move.
test('while an asset is moved, only places that can take it are open', () => {
  const refused = draw({ ...group(), moveEnabled: false }, { isMovePressed: true });
  fireEvent.press(screen.getByTestId('CARD'));
  fireEvent(screen.getByTestId('CARD'), 'longPress');
  expect(refused).toEqual([]);
  // Both rows carry the testID 'CARD', so the first has to go before the second can be found
  // without doubt.
  screen.unmount();
  const open = draw({ ...group(), moveEnabled: true }, { isMovePressed: true });
  fireEvent.press(screen.getByTestId('CARD'));
  expect(open).toEqual(['open 12']);
});

// Covers a contact 5 seconds old, one of 2 * 86_400 seconds, and states other than provisioned,
// where the status takes the place of the contact. 'NEW-KIND' is outside the type, hence the cast;
// it stands for a status that the app doesn't know.
test.each<[string, Partial<DeviceRecord>]>([
  ['Online', { last_connected_ts: 1_800_000_000 - 5 }],
  ['2 days ago', { last_connected_ts: 1_800_000_000 - 2 * 86_400 }],
  ['Provisioning Failed', { provisioning_status: 'PROV-FAILED' }],
  ['In Process', { provisioning_status: 'PROV-CERTS-GENERATED' }],
  ['Unknown Status', { provisioning_status: 'NEW-KIND' as never }],
])('a sensor says "%s"', (text, more) => {
  draw(sensor(more));
  expect(screen.getByText(text)).toBeTruthy();
});

// Starts 4 minutes after the last contact, still 'Online'. One more minute makes 5 and the text
// changes; four more make 9. No new props arrive in between, so the row has to redraw by itself.
test('what a row says of the last contact follows the clock', () => {
  draw(sensor({ last_connected_ts: 1_800_000_000 - 4 * 60 }));
  // act lets React finish the redraws that the timers set off before the next expectation looks.
  const pass = (minutes: number) => act(() => jest.advanceTimersByTime(minutes * 60_000));
  expect(screen.getByText('Online')).toBeTruthy();
  pass(1);
  expect(screen.getByText('5 minutes ago')).toBeTruthy();
  pass(4);
  expect(screen.getByText('9 minutes ago')).toBeTruthy();
});

// The query has to find neither form of the contact text; queryByText gives null where getByText
// would throw.
test('a sensor that never reported says nothing', () => {
  draw(sensor({ last_connected_ts: null }));
  expect(screen.queryByText(/ago|Online/)).toBeNull();
});
