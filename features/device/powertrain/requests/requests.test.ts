/*
 * Checks the bodies sent for new and edited powertrains by playing user actions through the real
 * form reducer. A saved record is loaded into the form, its models' mount points are added, and
 * the edits follow. The resulting state is then compared with the same record, so that whatever
 * the body holds comes from the edits. The last group passes such a body on to overNewest,
 * together with the record as it was opened and a newer one, to see whose values win.
 */
import type { StoreAction } from '@/core/reducer';
import { PowertrainActions as Actions } from '../form/actions';
import { powertrainController } from '../form/reducer';
import { PowertrainInitialState } from '../form/state';
import { savedPowertrain } from '../testing/savedPowertrain';
import type { PowertrainAsset, PowertrainResponse } from '../types';
import { createPTRequestObj } from './createBody';
import { editPowertrainRequestObject } from './editBody';
import { overNewest } from './overNewest';

/**
 * The mount points that each model offers. V4 has no 'Inlet', which is why a change to it needs a
 * mapping, and 'Foot' is there to be added to the N100.
 */
const catalogue: Record<string, string[]> = {
  N100: ['Drive End', 'Inlet', 'Foot'],
  C50: ['Drive End', 'Outlet'],
  V4: ['Drive End', 'Fan End', 'Housing'],
};
/**
 * The model must be a key of the catalogue, or map is called on undefined. All names are marked as
 * selected: a copy sends all of them, while an opened edit is still expected to count as
 * unchanged.
 */
const mount = (place: number, model: string) =>
  Actions.addAllMountpoints(
    place,
    catalogue[model]!.map(name => ({ name, isSelected: true })),
  );

/** The model V4 has no inlet: its sensor goes to the fan's end. */
const inletAtFanEnd = [
  mount(0, 'V4'),
  Actions.associateName(0, 'Fan End', 'Inlet'),
  Actions.toggleEditMountpoint(0, 'Fan End'),
];

/** The form as it stands once the record and its models are there, with some edits on top. */
const edited = (record: PowertrainResponse, ...actions: StoreAction[]) => {
  // The record has to be loaded first, because the mount points are then added to its components
  // by place. The places follow the order of the record's own list, also when that is reversed.
  const start = [
    Actions.setCurrentPowertrain(record, 'edit'),
    ...record.assets.map(({ model }, place) => mount(place, model)),
  ];
  // Each call starts from the initial state, so no case sees the edits of another.
  return [...start, ...actions].reduce(powertrainController, PowertrainInitialState);
};
const bodyOf = (changes: Partial<PowertrainResponse>, ...actions: StoreAction[]) => {
  // One record both fills the form and is compared with it. Without actions, a body other than
  // null would mean that loading alone had changed something.
  const record = { ...savedPowertrain, ...changes };
  return editPowertrainRequestObject(edited(record, ...actions), record);
};

const profile = savedPowertrain.profile_config_json;
/**
 * These sensors work as on power, so the record has a text where it otherwise has a list of hours
 * or an hour.
 */
const likePower = {
  ...profile,
  logging_interval_bat_fe: 'Same as power',
  sampling_interval_bat_fe: 'Same as power',
  cloud_update_interval_bat_fe: { ...profile.cloud_update_interval_bat_fe, hour: 'Same as power' },
};

// Each case alters how the record is stored, not what the user does. Values that aren't in use,
// such as a speed beside override_cpm false or a datapoint of -1, must not look like edits.
it.each<[string, Partial<PowertrainResponse>]>([
  ['a typed speed', {}],
  ['a detected speed', { override_cpm: false, default_cpm: null }],
  ['a speed that is not in use', { override_cpm: false }],
  ['a datapoint', { default_cpm: null, cpm_device_id: 4, cpm_global_dpid: 401 }],
  ['a datapoint beside the speed 0', { default_cpm: 0, cpm_device_id: 4, cpm_global_dpid: 401 }],
  ['-1 for no datapoint', { override_cpm: false, default_cpm: null, cpm_device_id: -1, cpm_global_dpid: -1 }],
  ['sensors that work as on power', { profile_config_json: likePower }],
  ['components out of order', { assets: savedPowertrain.assets.toReversed() }],
])('a record with %s is unchanged until it is edited', (_, changes) => {
  expect(bodyOf(changes)).toBeNull();
});

/**
 * What a component sends when nothing about it was changed: its id and its place.
 */
const idsOnly = [
  { id: 11, asset_seq_id: 1 },
  { id: 12, asset_seq_id: 2 },
];
/** A model is told by all of these. */
const motorModel = {
  component_class: 'Motor',
  component_subclass: 'Induction',
  manufacturer: 'Northwind',
  model: 'N100',
};
/**
 * A new stage has no id. The fields that the user left alone go as empty texts, and its place 2
 * puts it before the last component.
 */
const stage = {
  name: 'Gearbox',
  serial_number: '',
  component_class: '',
  component_subclass: '',
  manufacturer: '',
  model: '',
  asset_seq_id: 2,
  asset_type: 'drive_train',
  mount_points: [],
};

// Each case gives the whole body, so a setting that is sent without having been edited fails the
// test. Here override_cpm stands beside the other changes because the saved speed is a typed one,
// and such a source sends it even when it is unchanged.
it.each<[string, StoreAction[], object]>([
  [
    'a name',
    [Actions.modifyPowertrainFormValues('name', 'New')],
    { powertrain: { override_cpm: true, name: 'New', assets: idsOnly }, additional_configs: {} },
  ],
  [
    'the range of acceleration',
    [Actions.updateSamplingIntervalFirmwareGRange('gRange', '32', '32')],
    { powertrain: { override_cpm: true, assets: idsOnly }, additional_configs: { acc_g_range: 32 } },
  ],
  [
    'the logging hours that are left, with the hours at which the machine runs',
    [Actions.updateLoggingTimeBattery('16')],
    {
      powertrain: { override_cpm: true, assets: idsOnly },
      additional_configs: {
        logging_interval_bat_fe: ['08:00'],
        operating_hours: { start: 6, end: 22, days: ['Mon', 'Tue'] },
      },
    },
  ],
  [
    'the minute at which the sensors report',
    [Actions.updateOperatingHoursAndCUI('cloudUpdateIntervalBattery', 'endMinute', '45')],
    {
      powertrain: { override_cpm: true, assets: idsOnly },
      additional_configs: { cloud_update_interval_bat_fe: { hour: 8, minute: 45, days: ['Mon', 'Tue'] } },
    },
  ],
  [
    'the typed speed',
    [Actions.updateDefaultCPM('900')],
    { powertrain: { override_cpm: true, default_cpm: '900', assets: idsOnly }, additional_configs: {} },
  ],
  [
    'both ends of the range of speeds',
    [Actions.modifyPowertrainFormValues('rpmMin', '900')],
    { powertrain: { override_cpm: true, rpm_min: 900, rpm_max: 3000, assets: idsOnly }, additional_configs: {} },
  ],
  [
    'a detected speed',
    [Actions.updateOverrideCPM(false)],
    { powertrain: { override_cpm: false, assets: idsOnly }, additional_configs: {} },
  ],
  [
    'a datapoint',
    [Actions.updateIsManual(false), Actions.updateCPMDeviceId(4), Actions.updateCPMGlobalDPID(401)],
    {
      powertrain: { override_cpm: true, cpm_device_id: 4, cpm_global_dpid: 401, assets: idsOnly },
      additional_configs: {},
    },
  ],
  [
    'a new stage and a name behind it',
    [
      Actions.addAssetToComponent(),
      Actions.updateComponentName(1, 'Gearbox'),
      Actions.updateComponentName(2, 'Big Pump'),
    ],
    {
      powertrain: { override_cpm: true, assets: [idsOnly[0], { id: 12, asset_seq_id: 3, name: 'Big Pump' }, stage] },
      additional_configs: {},
    },
  ],
  [
    'one more mount point',
    [Actions.toggleMountpointWhileCreatingPT(0, 'Foot')],
    {
      powertrain: { override_cpm: true, assets: [{ ...idsOnly[0], mount_points: ['Foot'] }, idsOnly[1]] },
      additional_configs: {},
    },
  ],
  [
    'another model',
    [Actions.modifyComponentFormValues('model', 'V4', 0), ...inletAtFanEnd],
    {
      powertrain: {
        override_cpm: true,
        assets: [
          {
            ...idsOnly[0],
            ...motorModel,
            model: 'V4',
            mount_pt_mapping: { 'Drive End': 'Drive End', Inlet: 'Fan End' },
          },
          idsOnly[1],
        ],
      },
      additional_configs: {},
    },
  ],
  [
    'the same model by another maker',
    [
      Actions.modifyComponentFormValues('manufacturer', 'Voltara', 0),
      Actions.modifyComponentFormValues('model', 'N100', 0),
      ...inletAtFanEnd,
    ],
    {
      powertrain: {
        override_cpm: true,
        assets: [
          {
            ...idsOnly[0],
            ...motorModel,
            manufacturer: 'Voltara',
            model: 'N100',
            mount_pt_mapping: { 'Drive End': 'Drive End', Inlet: 'Fan End' },
          },
          idsOnly[1],
        ],
      },
      additional_configs: {},
    },
  ],
])('an edit sends only %s', (_, actions, body) => {
  // toEqual passes over keys that are undefined, so this doesn't tell a missing key from an
  // undefined one.
  expect(bodyOf({}, ...actions)).toEqual(body);
});

it('days of sensors that work as on power count only by their number', () => {
  // Sends all three days with a mark on the chosen ones, as the action takes the whole list and
  // not one day.
  const days = (...chosen: string[]) =>
    Actions.updateOperatingHoursAndCUI(
      'operatingHours',
      'days',
      ['Mon', 'Tue', 'Wed'].map(name => ({ name, isSelected: chosen.includes(name) })),
    );
  const record = { profile_config_json: likePower };
  // The record has Mon and Tue. Two other days keep the number at two, so nothing is sent; one day
  // changes it, and the operating hours go out without logging hours.
  expect(bodyOf(record, days('Mon', 'Wed'))).toBeNull();
  expect(bodyOf(record, days('Mon'))?.additional_configs).toEqual({
    operating_hours: { start: 6, end: 22, days: ['Mon'] },
  });
});

it('a file of narrowbands with a header only changes nothing', () => {
  // An empty list of rows with a file name stands for a file that has nothing below its header.
  const header = Actions.addNarrowbands([], 'bands.csv');
  expect(bodyOf({}, header)).toBeNull();
  // The key itself has to be absent from the body of a new powertrain.
  expect(createPTRequestObj(edited(savedPowertrain, header))).not.toHaveProperty('manual_nbs');
});

it('a new powertrain is sent whole', () => {
  // The same record, loaded as a copy, fills the form for a new powertrain. No record is compared
  // afterwards, so unedited values are sent too.
  const copy = [Actions.setCurrentPowertrain(savedPowertrain, 'copy'), mount(0, 'N100'), mount(1, 'C50')];
  // The keys are the column titles of the file; the body turns them into name, min, max, xhz and
  // path, and leaves the values as texts.
  const band = { Name: '1X', Min: '0.9', Max: '1.1', 'X/Hz': 'X', Path: 'Motor' };
  const filled = [Actions.modifyPowertrainFormValues('name', 'Twin'), Actions.addNarrowbands([band], 'bands.csv')];
  const body = createPTRequestObj([...copy, ...filled].reduce(powertrainController, PowertrainInitialState));
  // All three mount points of the N100 go out here. The range of acceleration is the text '16',
  // whereas an edit sends a number.
  expect(body).toEqual({
    powertrain: {
      name: 'Twin',
      rpm_min: 600,
      rpm_max: 3000,
      override_cpm: true,
      default_cpm: 1480,
      assets: [
        expect.objectContaining({ name: '', asset_seq_id: 1, mount_points: ['Drive End', 'Inlet', 'Foot'] }),
        expect.objectContaining({ asset_type: 'final_drive', asset_seq_id: 2, model: 'C50' }),
      ],
    },
    manual_nbs: [{ name: '1X', min: '0.9', max: '1.1', xhz: 'X', path: 'Motor' }],
    additional_configs: {
      acc_g_range: '16',
      logging_interval_bat_fe: ['08:00', '16:00'],
      sampling_interval_bat_fe: 'Every 1 hr',
      firmware_uuid: 'fw-1',
      operating_hours: { start: 6, end: 22, days: ['Mon', 'Tue'] },
      cloud_update_interval_bat_fe: { hour: 8, minute: 0, days: ['Mon', 'Tue'] },
    },
  });
});

describe('an edit of a powertrain that somebody else has saved meanwhile', () => {
  // The edit is made on the saved record, and their changes are laid over that same record as the
  // newest one. The actions must change something, since overNewest can't take the null of an
  // empty edit.
  const overTheirs = (theirs: Partial<PowertrainResponse>, ...actions: StoreAction[]) =>
    overNewest(bodyOf({}, ...actions)!, savedPowertrain, { ...savedPowertrain, ...theirs });
  const [motor, pump] = savedPowertrain.assets as [PowertrainAsset, PowertrainAsset];
  const rename = Actions.modifyPowertrainFormValues('name', 'Mine');

  it('leaves their speed and their hours alone, and tells only of what both have changed', () => {
    // They moved the run to 19 until 20 on Sat and log at 19:00, while this user moves the start
    // from 6 to 7.
    const theirHours = {
      ...profile,
      operating_hours: { start: 19, end: 20, days: ['Sat'] },
      logging_interval_bat_fe: ['19:00'],
    };
    const theirs = { override_cpm: false, profile_config_json: theirHours };
    const start = Actions.updateOperatingHoursAndCUI('operatingHours', 'startHour', 7);
    const { data, isReplaced } = overTheirs(theirs, rename, start);
    // The edit carries override_cpm true merely because the speed is a typed one. It doesn't
    // differ from the record as opened, so their false stays.
    expect(data.powertrain).toMatchObject({ name: 'Mine', override_cpm: false });
    // Start and end are taken together from this edit, 7 and 22, and its logging hours come with
    // them because 19:00 belonged to their run. The days weren't edited here, so theirs stay.
    expect(data.additional_configs).toEqual({
      operating_hours: { start: 7, end: 22, days: ['Sat'] },
      logging_interval_bat_fe: ['08:00', '16:00'],
    });
    expect(isReplaced).toBe(true);
    // They changed the kind of speed and this user the name, so nobody's change is replaced.
    expect(overTheirs({ override_cpm: false }, rename).isReplaced).toBe(false);
  });

  it('mixes no two choices', () => {
    const source = { default_cpm: null, cpm_device_id: 4, cpm_global_dpid: 401 };
    // Both changed the datapoint: 402 on device 4 here, 901 on device 9 there. Sending 402 with
    // device 9 would name a source that nobody chose, so device and datapoint stay a pair.
    const other = overNewest(
      bodyOf(source, Actions.updateCPMGlobalDPID(402))!,
      { ...savedPowertrain, ...source },
      { ...savedPowertrain, ...source, cpm_device_id: 9, cpm_global_dpid: 901 },
    );
    expect(other.data.powertrain).toMatchObject({ override_cpm: true, cpm_device_id: 4, cpm_global_dpid: 402 });

    // Mixed field by field, the range would run from 900 to their 800. Both ends therefore come
    // from this edit.
    const slower = overTheirs({ rpm_max: 800 }, Actions.modifyPowertrainFormValues('rpmMin', '900'));
    expect(slower.data.powertrain).toMatchObject({ rpm_min: 900, rpm_max: 3000 });

    // Their logging at 21:00 would fall outside a run that now ends at 18, so the logging hours of
    // this edit are sent with its run.
    const theirHours = { ...profile, logging_interval_bat_fe: ['21:00'] };
    const evening = Actions.updateOperatingHoursAndCUI('operatingHours', 'endMinute', 18);
    const day = overTheirs({ profile_config_json: theirHours }, evening);
    expect(day.data.additional_configs).toEqual({
      operating_hours: { start: 6, end: 18, days: ['Mon', 'Tue'] },
      logging_interval_bat_fe: ['08:00', '16:00'],
    });

    // They changed class, maker and model, and this user the model alone. The edit's four model
    // fields must win together, or V4 would be sent as a turbine of another maker.
    const theirModel = { ...motor, component_class: 'Turbine', manufacturer: 'Voltara', model: 'T1' };
    const model = overTheirs(
      { assets: [theirModel, pump] },
      Actions.modifyComponentFormValues('model', 'V4', 0),
      ...inletAtFanEnd,
    );
    expect(model.data.powertrain.assets[0]).toMatchObject({ ...motorModel, model: 'V4' });
    expect([other, slower, day, model].map(({ isReplaced }) => isReplaced)).toEqual([true, true, true, true]);
  });

  it('puts a new component behind the one that they have added', () => {
    // They put component 13 at place 2, which moved the pump from 2 to 3.
    const theirs = { assets: [motor, { ...motor, id: 13, asset_seq_id: 2 }, { ...pump, asset_seq_id: 3 }] };
    const places = (...actions: StoreAction[]) =>
      overTheirs(theirs, ...actions).data.powertrain.assets.map(({ id, asset_seq_id }) => [id, asset_seq_id]);
    // The pump's place 2 moves on by 3 - 2 and becomes 3. Component 13 isn't in the list, as this
    // edit doesn't know it.
    expect(places(rename)).toEqual([
      [11, 1],
      [12, 3],
    ]);
    // In the edit the new stage has place 2 and the pump 3. The one component that they added
    // moves the stage to 3, and the pump's own shift of one takes it to 4.
    expect(places(Actions.addAssetToComponent())).toEqual([
      [11, 1],
      [12, 4],
      [undefined, 3],
    ]);
  });
});
