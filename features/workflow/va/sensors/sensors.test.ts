/*
 * Tests the sensor list from loading to choosing. The first half feeds actions straight into the
 * reducer and reads the ticks back as short strings, one for each device. The later tests run the
 * loading saga against a fake cloud and look at the actions it sends and the state it leaves.
 * Between and after them stand checks of single functions: device checkboxes, grouping by axis,
 * the filter for devices and the merging of events.
 */
import { fakeCloud } from '@/test/fakeCloud';
import { startVAWorkflow, typesOf } from '@/test/vaWorkflow';
import type { VASensorListDevice, VASensorListEntry } from '../types';
import { VASensorListActions as Actions } from './actions';
import { sensorsOfDevice, watchVASensorListSaga } from './buildList';
import { getDeviceSelectionState, isDeviceCheckboxDisabled } from './deviceState';
import { getConsolidateDpidsInDeviceIDEvents, getUniqueDeviceIdEvents } from './deviceEvents';
import { vaSensorListReducer } from './reducer';
import { getListOfUniqueODRFromVASensors, vaSensorListFilterer } from './sensorRules';

/**
 * The datapoint id is built from device and name length, so sensors of the fixture don't share
 * one: device 2 with "BB" gives 22.
 */
const entry = (deviceID: number, name: string): VASensorListEntry => ({
  deviceID,
  deviceName: `Pump ${deviceID}`,
  name,
  dpids: [{ id: deviceID * 10 + name.length, name, odr: 3200 }],
  isSelected: false,
});
/**
 * Names of different length, because the ids of the datapoints depend on it.
 */
const device = (deviceID: number): VASensorListDevice => ({
  deviceID,
  deviceName: `Pump ${deviceID}`,
  sensorList: ['A', 'BB', 'CCC'].map(name => entry(deviceID, name)),
});
/**
 * Out of order on purpose: the strings of marks below expect the devices sorted as 1, 2, 3.
 */
const devices = [device(3), device(1), device(2)];

/**
 * The explicit undefined counts as a start value for reduce, so the loaded list is reduced like
 * the other actions and the reducer begins with its own initial state.
 */
const reduced = (...actions: { type: string }[]) =>
  [Actions._getSelectSensorListReady(devices), ...actions].reduce(vaSensorListReducer, undefined)!;

/** One letter a sensor: selected, free or locked. */
const marks = ({ fullVASensorList }: ReturnType<typeof reduced>) =>
  fullVASensorList.map(({ sensorList }) =>
    sensorList.map(({ isSelected }) => (isSelected === null ? '-' : isSelected ? 'x' : '.')).join(''),
  );

/**
 * Ticks all three sensors of a device unless told otherwise. The entries are new objects, so the
 * reducer has to find the listed ones by device and name.
 */
const toggle = (id: number, names = ['A', 'BB', 'CCC'], isSelected = true) =>
  Actions.toggleMultiSensorsSelect(
    id,
    names.map(name => entry(id, name)),
    isSelected,
  );

describe('a selection', () => {
  // Nine sensors stand in the list, and the selection is full at six. In the first row 3 + 2 are
  // ticked, so device 3 gets only its first sensor in, and the free ones of all devices turn to
  // locked. In the second row, taking one of six away frees the others again.
  it.each([
    [
      'of five takes one more and locks the rest',
      [toggle(1), toggle(2, ['A', 'BB']), toggle(3)],
      ['xxx', 'xx-', 'x--'],
    ],
    ['of six frees the rest with one less', [toggle(1), toggle(2), toggle(1, ['BB'], false)], ['x.x', 'xxx', '...']],
    ['stays when a ticked sensor is ticked again', [toggle(1, ['A', 'BB']), toggle(1, ['A'])], ['xx.', '...', '...']],
    ['of an unknown device changes nothing', [toggle(9)], ['...', '...', '...']],
    ['can be cleared', [toggle(1), toggle(2), Actions.clearSelectedSensor()], ['...', '...', '...']],
    [
      'comes back with a new list',
      [toggle(1), toggle(2), Actions._getSelectSensorListReady(devices)],
      ['xxx', 'xxx', '---'],
    ],
  ])('%s', (_, actions, expected) => {
    // Strings stand in the order of the sorted list, not in that of the fixture.
    expect(marks(reduced(...actions))).toEqual(expected);
  });

  // Both actions tick a whole device, yet only the ticks of the second one remain.
  it('of one device replaces the one before', () => {
    const single = (id: number) => Actions.toggleSingleSensorsSelect(id, device(id).sensorList, true);
    const state = reduced(single(1), single(2));
    expect(marks(state)).toEqual(['...', 'xxx', '...']);
    // The selection holds the entries as the action brought them, still with isSelected false. The
    // tick itself is kept in the list of devices.
    expect(state.selectedSensors).toEqual(device(2).sensorList);
  });

  // Identity matters here, not equal content: a row can skip drawing only if it gets the very same
  // device object.
  it('leaves the devices alone that it does not concern', () => {
    const before = reduced();
    const after = vaSensorListReducer(before, toggle(1, ['A']));
    expect(after.fullVASensorList[0]).not.toBe(before.fullVASensorList[0]);
    expect(after.fullVASensorList[1]).toBe(before.fullVASensorList[1]);
  });
});

// Each string gives the marks of one device. A device without sensors and one with nothing but
// locked sensors look alike: not ticked, and the checkbox disabled.
it.each([
  ['nothing to analyse', '', false, true],
  ['all ticked', 'xx', true, false],
  ['one ticked', 'x.', 'indeterminate', false],
  ['a full selection elsewhere', '--', false, true],
] as const)('a device with %s', (_, sensors, state, isLocked) => {
  // Null stands for locked, which is different from false: such a sensor is unticked and can't be
  // ticked either.
  const isSelected = { x: true, '.': false, '-': null };
  // An empty string splits into no marks, which gives the device without sensors. The cast only
  // satisfies the type of the lookup; all three letters occur.
  const marked = sensors.split('').map(mark => ({ ...entry(1, mark), isSelected: isSelected[mark as 'x'] }));
  const item = { ...device(1), sensorList: marked };
  expect([getDeviceSelectionState(item), isDeviceCheckboxDisabled(item)]).toEqual([state, isLocked]);
});

// Only the visible list is narrowed, so that is the one to look at.
it('searches devices by name, whatever the case', () => {
  const found = reduced(Actions.searchSelectSensorList('PUMP 2')).currentVASensorList;
  expect(found.map(({ deviceName }) => deviceName)).toEqual(['Pump 2']);
});

/**
 * The rate is optional, as a temperature has none.
 */
const datapoint = (dpid: number, dp_name: string, sensor_type: string, odr?: number) => ({
  dpid,
  dp_name,
  sensor_type,
  odr,
  datapoint_type: '',
});

// Axial 100 and Axial 3200 are two rates of one axis and must become one sensor with both
// datapoints, although another datapoint stands between them.
it('takes the rates of one axis together', () => {
  const sensors = sensorsOfDevice(
    {
      device_id: 1,
      datapoints: [
        datapoint(1, 'Axial 100', 'sns_accelerometer', 100),
        datapoint(2, 'Surface Temp', 'sns_temperature'),
        datapoint(3, 'Axial 3200', 'sns_accelerometer', 3200),
      ],
    },
    'Pump',
  );
  expect(sensors.map(({ name, dpids }) => [name, dpids.map(({ id }) => id)])).toEqual([
    ['Axial', [1, 3]],
    ['Surface Temp', [2]],
  ]);
  // Passing the sensors twice shows that each rate is named once. The temperature adds none.
  expect(getListOfUniqueODRFromVASensors([...sensors, ...sensors])).toEqual([100, 3200]);
});

/**
 * Fits the filter in all but the status, which each row supplies. An empty ext_datasource counts
 * as none.
 */
const machine = { id: 1, name: 'Pump', fq_dg_path: '', is_in_powertrain: true, ext_datasource: '' };

// The last two rows spoil one condition each while the status is a good one, so it is that
// condition that refuses the device.
it.each([
  ['PROVISIONED', {}, true],
  ['DE-PROVISIONED', {}, true],
  ['NEVER-PROVISIONED', {}, false],
  ['PROVISIONED', { ext_datasource: 'SCADA' }, false],
  ['PROVISIONED', { is_in_powertrain: false }, false],
] as const)('offers a sensor that is %s with %j: %p', (provisioning_status, more, expected) => {
  expect(vaSensorListFilterer({ ...machine, provisioning_status, ...more })).toBe(expected);
});

it('asks for 60 devices at a time, and tells a failure once and for as long as it lasts', async () => {
  const { flow, state } = startVAWorkflow(watchVASensorListSaga);
  // One more than fits into a request: ids 0 to 59 go into the first, and id 60 is left alone in
  // the second.
  const many = Array.from({ length: 61 }, (_, id) => ({ ...machine, id, provisioning_status: 'PROVISIONED' as const }));
  const ids = many.map(({ id }) => id);
  // Join without a separator puts commas between the ids. The const type keeps the form of the
  // path for the fake cloud.
  const path = (chunk: number[]) =>
    `GET orgs/acme/devices/datapoints?device_ids=${chunk.join()}&vibration_analysis=true` as const;
  fakeCloud.answers(path(ids.slice(0, 60)), { datapoints: [{ device_id: 0, datapoints: [] }] });
  fakeCloud.answers(path([60]), { datapoints: [{ device_id: 60, datapoints: [] }] });
  flow.send(Actions._getSelectSensorList('acme', many));
  expect(typesOf(await flow.actions()).at(-1)).toBe('SELECT_SENSOR_LIST_SUCCESS');
  // Just the two devices that the answers name are listed, one from each request, so the results
  // of both were put together.
  expect(state().sensorList.fullVASensorList.map(({ deviceID }) => deviceID)).toEqual([0, 60]);
  // Only the second request is refused, and that is enough for the whole load to end in an error.
  fakeCloud.refuses(path([60]), 400, 'No');
  flow.send(Actions._getSelectSensorList('acme', many));
  // The first action is cut off. What follows has to be exactly one message and the two failures,
  // in this order.
  expect(typesOf(await flow.actions()).slice(1)).toEqual([
    'SHOW',
    'FETCH_VA_DATAPOINT_LIST_MULTIDEVICE_FAILURE',
    'SELECT_SENSOR_LIST_FAILURE',
  ]);
  expect(state().sensorList.status).toBe('ERROR');
  // As soon as the refused request is answered again, the message has to be taken away.
  fakeCloud.answers(path([60]), { datapoints: [] });
  flow.send(Actions._getSelectSensorList('acme', many));
  expect(typesOf(await flow.actions())).toContain('REMOVE');
});

it('a sensor that was scrapped meanwhile does not remove the others from the choice', async () => {
  const { flow, state } = startVAWorkflow(watchVASensorListSaga);
  const two = [1, 2].map(id => ({ ...machine, id, provisioning_status: 'PROVISIONED' as const }));
  fakeCloud.answers('GET orgs/acme/devices/datapoints?device_ids=2&vibration_analysis=true', {
    datapoints: [{ device_id: 2, datapoints: [] }],
  });
  flow.send(Actions._getSelectSensorList('acme', two));
  await flow.actions();
  expect(state().sensorList.fullVASensorList.map(({ deviceID }) => deviceID)).toEqual([2]);
});

describe('events of devices', () => {
  // The datapoints come last as a rest parameter, so event(1, 10, 1, 2) is event 10 of device 1
  // with datapoints 1 and 2.
  const event = (device_id: number, event_id: number, ...dpids: number[]) => ({ device_id, event_id, dpids, ts: 0 });

  // The first row joins two entries of the same device and event. In the second, event 11 was
  // already met at device 2, and datapoint 3 goes to the earlier event of device 1. In the third,
  // events 10 and 12 of one device stay apart.
  it.each([
    [
      [event(1, 10, 1), event(1, 10, 2), event(2, 11, 3)],
      [event(1, 10, 1, 2), event(2, 11, 3)],
    ],
    [
      [event(1, 10, 1), event(2, 11, 2), event(1, 11, 3)],
      [event(1, 10, 1, 3), event(2, 11, 2)],
    ],
    [
      [event(1, 10, 1), event(1, 12, 2)],
      [event(1, 10, 1), event(1, 12, 2)],
    ],
    [[], []],
  ])('%j merge into %j', (events, expected) => {
    expect(getUniqueDeviceIdEvents({ events })).toEqual(expected);
  });

  // Both events stay, but each now carries datapoints 1 and 2, the union over their device.
  it('share the datapoints of their device', () => {
    const shared = getConsolidateDpidsInDeviceIDEvents([event(1, 10, 1), event(1, 12, 2)]);
    expect(shared).toEqual([event(1, 10, 1, 2), event(1, 12, 1, 2)]);
  });
});
