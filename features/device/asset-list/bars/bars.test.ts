/*
 * Checks the rules behind the selection bars: which actions an asset offers, which assets a long
 * press may select, where an asset may be moved and what the move request contains. The nodes are
 * made by buildAssetList from sample records, so the rules see the same shape of node as in the
 * app. Most cases are rows of tables that vary one property, right or target at a time.
 */
import { DEVICE } from '@/core/identity/rightNames';
import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import { buildAssetList, type AssetListNode } from '@/features/device/assets/public';
import type { DeviceGroupRecord } from '@/core/records/group';
import type { DeviceRecord } from '@/core/records/device';
import { isSelectable } from './isSelectable';
import { canMoveTo, moveTo } from './moveTarget';
import { selectionActions } from './selectionActions';

/**
 * The group has id 34 and lies in group 12, so its own path is '12.34'.
 */
const groupNode = (more: Partial<DeviceGroupRecord> = {}): AssetListNode =>
  buildAssetList([sampleGroup(34, '12', more)], [])[0]!;
/**
 * Sensor 7 lies in group 34. Its path is also '12.34', because a sensor's path is that of its
 * group and leaves out its own id.
 */
const sensorNode = (more: Partial<DeviceRecord> = {}): AssetListNode =>
  buildAssetList([], [sampleDevice(7, '12.34', more)])[0]!;

/**
 * The same six rights that isSelectable looks for; the right to view groups is deliberately tried
 * apart, as it selects nothing.
 */
const allRights = [
  DEVICE.UPDATE_GROUP,
  DEVICE.DELETE_GROUP,
  DEVICE.CREATE_POWERTRAIN,
  DEVICE.UPDATE_POWERTRAIN,
  DEVICE.DELETE_POWERTRAIN,
  DEVICE.DELETE,
];
const newSensor = { provisioning_status: 'NEVER-PROVISIONED' } as const;
/**
 * The asset type 'powertrain' isn't one of the machine parts, which is why a whole powertrain can
 * move while its parts can't.
 */
const powertrain = { is_powertrain: true, asset_type: 'powertrain', powertrain_id: 3 } as const;

// The expected words follow the order of the keys in selectionActions, which is also the order of
// the buttons. A machine part can be deleted only inside a powertrain, and an empty
// device_profile_uuid blocks the deletion of a new sensor in spite of the right and the status.
test.each([
  ['nothing', undefined, allRights, 'cancel'],
  ['a group', groupNode(), allRights, 'edit delete move cancel'],
  ['a group, without rights', groupNode(), [], 'move cancel'],
  ['a powertrain', groupNode(powertrain), allRights, 'edit delete move copy cancel'],
  [
    'a powertrain, to delete only',
    groupNode(powertrain),
    [DEVICE.DELETE_POWERTRAIN, DEVICE.UPDATE_GROUP],
    'delete move cancel',
  ],
  ['a part of a machine', groupNode({ asset_type: 'prime_mover' }), allRights, 'edit cancel'],
  [
    'a part inside a powertrain',
    groupNode({ asset_type: 'prime_mover', is_in_powertrain: true }),
    allRights,
    'edit delete cancel',
  ],
  ['a new sensor', sensorNode(newSensor), allRights, 'delete move cancel'],
  [
    'a new sensor that waits for its profile',
    sensorNode({ ...newSensor, device_profile_uuid: '' }),
    allRights,
    'move cancel',
  ],
  ['a sensor at work', sensorNode(), allRights, 'move cancel'],
])('the selection bar offers for %s: %s', (_, asset, rights, expected) => {
  // Joining the names checks the set of actions and their order in one comparison.
  expect(selectionActions(asset, { rights, roleName: 'Admin' }).join(' ')).toBe(expected);
});

test('the role "User" moves nothing, whatever its rights', () => {
  expect(selectionActions(groupNode(), { rights: allRights, roleName: 'User' })).not.toContain('move');
});

// The last two rows differ only in the right: UPDATE_GROUP is enough for a free new sensor, but
// one in a powertrain needs DEVICE.DELETE.
test.each([
  ['a group', groupNode(), [DEVICE.UPDATE_GROUP], true],
  ['a group, by who may only look', groupNode(), [DEVICE.VIEW_GROUP], false],
  ['a sensor at work', sensorNode(), allRights, false],
  ['a new sensor', sensorNode(newSensor), [DEVICE.UPDATE_GROUP], true],
  [
    'a new sensor of a machine, by who may not delete it',
    sensorNode({ ...newSensor, is_in_powertrain: true }),
    [DEVICE.UPDATE_GROUP],
    false,
  ],
  [
    'a new sensor of a machine, by who may',
    sensorNode({ ...newSensor, is_in_powertrain: true }),
    [DEVICE.DELETE],
    true,
  ],
])('a long press selects %s', (_, asset, rights, isSelected) => {
  expect(isSelectable(asset, rights)).toBe(isSelected);
});

// The same target can differ by asset: '12' is where group 34 already lies, but one level up for
// the sensor in 34. The last row guards against comparing paths as bare text: '12.345' begins with
// '12.34' yet isn't below it.
test.each([
  ['a sensor where it is', sensorNode(), '12.34', false],
  ['a sensor one level up', sensorNode(), '12', true],
  ['a sensor to the top', sensorNode(), '', true],
  ['a group where it is', groupNode(), '12', false],
  ['a group to the top', groupNode(), '', true],
  ['a group elsewhere', groupNode(), '50.51', true],
  ['a group into itself', groupNode(), '12.34', false],
  ['a group below itself', groupNode(), '12.34.56', false],
  ['a group beside itself, where ids begin alike', groupNode(), '12.345', true],
])('move %s (%#)', (_, asset, target, isAllowed) => {
  expect(canMoveTo(asset, target, false)).toBe(isAllowed);
});

test('nothing is moved into a powertrain; a sensor may still go to the top', () => {
  // The flag says that the target lies in a powertrain. For a sensor the empty path is accepted
  // before that flag is looked at.
  expect(canMoveTo(sensorNode(), '12', true)).toBe(false);
  expect(canMoveTo(groupNode(), '50.51', true)).toBe(false);
  expect(canMoveTo(sensorNode(), '', true)).toBe(true);
});

test('the service is told the id of the place, and the whole path where the asset was', () => {
  // The target '50.51' shrinks to its last id '51', while the present path goes out whole as
  // '12.34'.
  expect(moveTo('50.51', groupNode(), 'acme')).toMatchObject({
    payload: { target_path: '51', current_rel_dg_path: '12.34' },
  });
  expect(moveTo('', sensorNode(), 'acme')).toMatchObject({
    payload: { fq_dg_path: '', device_ids: [7], current_rel_dg_path: '12.34' },
  });
});
