/*
 * Runs the form's reducer through lists of actions and checks the state that comes out, without
 * any screen or store. The cases follow the form from single edits through "Save" to a loaded
 * record: speed range, speed source, chain of components, mount points and battery settings. Most
 * build their state with one helper that folds actions over the initial state, so the order in a
 * list is the order of the user's steps. Loaded cases lay their changes over one shared saved
 * record, whose two components and their ids the expected values rely on.
 */
import type { StoreAction } from '@/core/reducer';
import { savedPowertrain } from '../testing/savedPowertrain';
import type { PowertrainResponse } from '../types';
import { PowertrainActions as Actions } from './actions';
import { powertrainController } from './reducer';
import { type PowertrainFormAsset, PowertrainInitialState, type PowertrainState } from './state';

/**
 * Folds the actions from left to right, starting from the same initial state each time. Tests
 * therefore share nothing as long as the reducer returns new objects and leaves that state alone.
 */
const after = (...actions: StoreAction[]) => actions.reduce(powertrainController, PowertrainInitialState);
const edit = Actions.modifyPowertrainFormValues;
const save = Actions.updateIsSavePressed();
/**
 * The changes replace whole top-level fields. Whoever alters one part of a nested object has to
 * spread the rest of it in, as the profile cases further down do.
 */
const load = (mode: 'copy' | 'edit', changes: Partial<PowertrainResponse> = {}) =>
  Actions.setCurrentPowertrain({ ...savedPowertrain, ...changes }, mode);

describe('the speed range', () => {
  const zero = 'RPM can"t be zero';
  const crossed = ['RPM Min should be less than Rpm Max', 'RPM Max should be greater than Rpm Min'];
  // The expected pair is the error of the lower end, then of the upper. With 40 and 50 crossed
  // both ends carry an error, and raising the upper end to 60 clears both at once. The pair 20 and
  // 100 would fail if compared as texts, where "100" sorts before "20". An empty upper end loses
  // its error when the lower one gets a valid 5, because a range with one end missing is not
  // compared.
  it.each([
    ['an empty end', [edit('rpmMin', '')], ['Enter RPM Min', undefined]],
    ['a text', [edit('rpmMax', 'fast')], [undefined, 'Enter a valid number']],
    ['zero', [edit('rpmMin', '0')], [zero, undefined]],
    ['crossed ends', [edit('rpmMax', '40'), edit('rpmMin', '50')], crossed],
    ['equal ends', [edit('rpmMin', '50'), edit('rpmMax', '50')], crossed],
    [
      'ends that no longer cross',
      [edit('rpmMax', '40'), edit('rpmMin', '50'), edit('rpmMax', '60')],
      [undefined, undefined],
    ],
    ['numbers, not texts', [edit('rpmMin', '20'), edit('rpmMax', '100')], [undefined, undefined]],
    [
      'the other end while one is wrong',
      [edit('rpmMax', ''), edit('rpmMin', 'x')],
      ['Enter a valid number', 'Enter RPM Max'],
    ],
    ['an empty end that waits for "Save"', [edit('rpmMax', ''), edit('rpmMin', '5')], [undefined, undefined]],
  ])('%s', (_, actions, errors) => {
    const { rpmMin, rpmMax } = after(...actions);
    expect([rpmMin.error, rpmMax.error]).toEqual(errors);
  });
});

describe('the speed source', () => {
  // The order matters: turning the override on also sets the speed to manual, so the switch to a
  // device has to come second.
  const fromDevice = [Actions.updateOverrideCPM(true), Actions.updateIsManual(false)];
  // The device goes before its datapoint, since choosing a device clears the datapoint.
  const chosen = [...fromDevice, Actions.updateCPMDeviceId(4), Actions.updateCPMGlobalDPID(401)];
  const valuesOf = ({ isManual, defaultCPM, cpmDeviceId, cpmGlobalDpid }: PowertrainState) => [
    isManual,
    defaultCPM.value,
    cpmDeviceId.value,
    cpmGlobalDpid.value,
  ];

  // Cleared fields hold null, which toEqual tells apart from undefined. In the second case the
  // typed 12.5 survives the override and is dropped by the switch away from manual.
  it.each([
    [
      'begins with a typed speed',
      [Actions.updateOverrideCPM(true), Actions.updateDefaultCPM('12.5')],
      [true, '12.5', null, null],
    ],
    [
      'a device takes the place of the typed speed',
      [Actions.updateDefaultCPM('12.5'), ...chosen],
      [false, null, 4, 401],
    ],
    ['another device has other datapoints', [...chosen, Actions.updateCPMDeviceId(5)], [false, null, 5, null]],
    ['typing takes the place of the device', [...chosen, Actions.updateIsManual(true)], [true, null, null, null]],
  ])('%s', (_, actions, values) => {
    expect(valuesOf(after(...actions))).toEqual(values);
  });

  // Which fields are required depends on the source: a typed speed needs no device, and without an
  // override nothing is asked for. The last record has the speed 0, which loads as not manual, and
  // ids of -1, which load as null, so "Save" asks for device and datapoint.
  it.each([
    ['nothing typed', [Actions.updateOverrideCPM(true)], ['Enter CPM value', undefined, undefined]],
    ['nothing chosen', fromDevice, [undefined, 'Select Device', 'Select Datapoint']],
    ['no datapoint', [...fromDevice, Actions.updateCPMDeviceId(4)], [undefined, undefined, 'Select Datapoint']],
    ['not overridden', [...fromDevice, Actions.updateOverrideCPM(false)], [undefined, undefined, undefined]],
    [
      'a record without a source',
      [load('edit', { override_cpm: true, default_cpm: 0, cpm_device_id: -1, cpm_global_dpid: -1 })],
      [undefined, 'Select Device', 'Select Datapoint'],
    ],
  ])('"Save" with %s', (_, actions, errors) => {
    const { defaultCPM, cpmDeviceId, cpmGlobalDpid } = after(...actions, save);
    expect([defaultCPM.error, cpmDeviceId.error, cpmGlobalDpid.error]).toEqual(errors);
  });
});

/**
 * The order of this list counts, as one test cuts off the first two entries to look at the
 * catalogue fields and mount points. The class gets another name because it is a reserved word.
 */
const errorsOf = ({
  assetName,
  serialNumber,
  class: kind,
  subclass,
  manufacturer,
  model,
  mountpoints,
}: PowertrainFormAsset) =>
  [assetName, serialNumber, kind, subclass, manufacturer, model, mountpoints].map(({ error }) => error);

describe('"Save"', () => {
  it('names everything that is missing, and flips at each press', () => {
    const once = after(save);
    expect([once.name.error, once.rpmMin.error, once.rpmMax.error]).toEqual([
      'Enter Name',
      'Enter RPM Min',
      'Enter RPM Max',
    ]);
    expect(errorsOf(once.assets[0]!)).toEqual([
      'Enter Name',
      'Enter Serial Number',
      'Select Class',
      'Select Subclass',
      'Select Manufacturer',
      'Select Model',
      undefined,
    ]);
    // The toggle starts as false, so one press gives true and a second gives false again, even
    // though the errors are the same both times.
    expect([once.isError, once.savePressToggle]).toEqual([true, true]);
    expect(after(save, save).savePressToggle).toBe(false);
  });

  it('asks first for the choice that the others follow from', () => {
    // Choosing an empty class leaves the three later choices blank, and "Save" then names the
    // class alone. An untouched form, by contrast, gets an error on all four.
    const state = after(Actions.modifyComponentFormValues('class', '', 0), save);
    expect(errorsOf(state.assets[0]!).slice(2)).toEqual(['Select Class', undefined, undefined, undefined, undefined]);
  });

  it('refuses a saved component that lost all its mount points', () => {
    // Loading leaves the selectable mount points empty and puts the saved ones into
    // currentMountpoints. Saving straight after it therefore fails for both components of the
    // record.
    const state = after(load('edit'), save);
    expect(state.assets.map(({ mountpoints }) => mountpoints.error)).toEqual(
      Array(2).fill('Select at least one mountpoint'),
    );
  });

  it('passes a form that is filled in', () => {
    // The places 0 and 1 are the two components of the saved record; one selected mount point in
    // each is all that was lacking.
    const ticked = [0, 1].map(place => Actions.addAllMountpoints(place, [{ name: 'Drive End', isSelected: true }]));
    expect(after(load('edit'), ...ticked, save).isError).toBe(false);
  });
});

describe('components', () => {
  const add = Actions.addAssetToComponent();
  const chainOf = ({ assets }: PowertrainState) =>
    assets.map(({ type, id, assetSequenceId }) => [type, id, assetSequenceId]);

  // The initial form has a prime mover with id 0. The first addition becomes the final drive with
  // id 1; the second gets id 2 but the middle place, so the final drive moves to sequence 3 and
  // keeps its id.
  it('new ones stand between what drives and what is driven', () => {
    expect(chainOf(after(add))).toEqual([
      ['prime_mover', 0, 1],
      ['final_drive', 1, 2],
    ]);
    expect(chainOf(after(add, add))).toEqual([
      ['prime_mover', 0, 1],
      ['drive_train', 2, 2],
      ['final_drive', 1, 3],
    ]);
  });

  it('a saved chain is put in order, and each component stays known by its id', () => {
    const [motor, pump] = savedPowertrain.assets;
    // The record comes in with the pump first. Adding a component sorts the chain, so the motor
    // with id 11 leads, and the new one gets 13, one above the highest id. It alone counts as new.
    const state = after(load('edit', { assets: [pump!, motor!] }), add);
    expect(chainOf(state)).toEqual([
      ['prime_mover', 11, 1],
      ['drive_train', 13, 2],
      ['final_drive', 12, 3],
    ]);
    expect(state.assets.map(({ isNew }) => isNew)).toEqual([false, true, false]);
  });

  it('a new choice empties all that follows from it', () => {
    const state = after(
      load('copy'),
      Actions.addAllMountpoints(0, [{ name: 'A', isSelected: true }]),
      Actions.modifyComponentFormValues('subclass', 'Servo', 0),
    );
    expect(state.assets[0]).toMatchObject({
      class: { value: 'Motor' },
      subclass: { value: 'Servo' },
      manufacturer: {},
      model: {},
      mountpoints: { value: [] },
    });
    // The neighbour keeps its model, so a choice reaches no further than the component it was made
    // for.
    expect(state.assets[1]?.model.value).toBe('C50');
  });

  it('one card is open at a time', () => {
    expect(after(add, add, Actions.updateIsExpanded(1, true)).assets.map(({ isExpanded }) => isExpanded)).toEqual([
      false,
      true,
      false,
    ]);
  });

  it('the last mount point must stay', () => {
    const mountpoints = [
      { name: 'A', isSelected: true },
      { name: 'B', isSelected: false },
    ];
    const untick = Actions.toggleMountpointWhileCreatingPT(1, 'A');
    const state = after(add, Actions.addAllMountpoints(1, mountpoints), untick);
    expect(state.assets[1]?.mountpoints.error).toBe('Select at least one mountpoint');
    // The very same action ticks the point again, and with one selected the error goes away.
    expect(powertrainController(state, untick).assets[1]?.mountpoints.error).toBeUndefined();
  });
});

describe('another model for a saved component with the mount points Drive End and Inlet', () => {
  // Offers the mount points of the newly chosen model, all marked as selected. The reducer does
  // not take that over for names the saved component lacks: they start unselected.
  const give = (...names: string[]) =>
    Actions.addAllMountpoints(
      0,
      names.map(name => ({ name, isSelected: true })),
    );
  // Says that the new place takes over from a current one. Sending the same pair again withdraws
  // it.
  const link = (name: string, current: string) => Actions.associateName(0, name, current);
  const tick = (name: string) => Actions.toggleEditMountpoint(0, name);
  // Loading has to come first, because it empties the mount points. Here Drive End finds its match
  // by name, so Inlet is the one left to be taken over.
  const start = [load('edit'), give('Drive End', 'Top', 'Foot')];
  const linked = [...start, link('Top', 'Inlet')];

  // The cases climb through the conditions: enough places, an heir for each current point, an heir
  // that is selected, and no more than one heir. A single place for two points stops at the first.
  // Top linked to Inlet stops at the third until it is ticked, and linking Foot to Inlet as well
  // breaks the fourth until that link is withdrawn.
  it.each([
    ['all names are there', [load('edit'), give('Drive End', 'Inlet', 'Foot')], undefined],
    ['too few places', [load('edit'), give('Top')], 'Selected Model"s mountpoints are less than current mountpoints'],
    ['a place without an heir', start, 'Mountpoint Inlet is not yet associated'],
    ['two of them', [load('edit'), give('Top', 'Foot')], 'Mountpoints Drive End, Inlet are not yet associated'],
    ['an heir without a sensor', linked, 'Top is not yet selected'],
    ['all taken over', [...linked, tick('Top')], undefined],
    ['two heirs', [...linked, tick('Top'), link('Foot', 'Inlet')], 'Inlet is associated multiple times'],
    ['the second heir given up', [...linked, tick('Top'), link('Foot', 'Inlet'), link('Foot', 'Inlet')], undefined],
  ])('%s', (_, actions, error) => {
    const component = after(...actions).assets[0]!;
    expect([component.mountpoints.error, component.isError]).toEqual([error, Boolean(error)]);
  });

  it('keeps the places that both models have', () => {
    // A shared place comes out selected, linked to itself and disabled, while Top waits
    // unselected. Foot is cut off by the slice.
    expect(after(...start).assets[0]?.mountpoints.value.slice(0, 2)).toEqual([
      { name: 'Drive End', isSelected: true, associatedName: 'Drive End', isDisabled: true },
      { name: 'Top', isSelected: false, isDisabled: false },
    ]);
  });
});

describe('a saved powertrain', () => {
  it('lends a copy all but its names', () => {
    const copy = after(load('copy'));
    expect(copy).toMatchObject({
      mode: 'copy',
      name: { value: '' },
      rpmMin: { value: '600' },
      isManual: true,
      defaultCPM: { value: '1480' },
    });
    expect(copy.assets[0]).toMatchObject({
      assetName: { value: '' },
      serialNumber: { value: 'M-1' },
      model: { value: 'N100' },
    });
  });

  const profile = savedPowertrain.profile_config_json;
  const update = profile.cloud_update_interval_bat_fe;
  // The last column is true when the logging hours or the update hour follow the power setting;
  // sampling alone does not set it. The text "noon" is no whole hour and is dropped, while "03:00"
  // becomes "3". For sampling the shown name may change, but the saved value stays.
  it.each([
    ['hours', { logging_interval_bat_fe: ['03:00', '15:00', 'noon'] }, { loggingIntervalBattery: ['3', '15'] }, false],
    ['hours as on power', { logging_interval_bat_fe: ['Same as power'] }, { loggingIntervalBattery: ['0'] }, true],
    [
      'updates as on power',
      { cloud_update_interval_bat_fe: { ...update, hour: 'Same as power' } },
      { cloudUpdateIntervalBattery: { hour: 0 } },
      true,
    ],
    [
      'one hour',
      { sampling_interval_bat_fe: 'Every 1 hr' },
      { samplingIntervalBattery: { name: 'Every 1 hr' } },
      false,
    ],
    [
      'two hours',
      { sampling_interval_bat_fe: 'Every 2 hr' },
      { samplingIntervalBattery: { name: 'Every 2 hrs', value: 'Every 2 hr' } },
      false,
    ],
    [
      'sampling as on power',
      { sampling_interval_bat_fe: 'Same as power' },
      { samplingIntervalBattery: { name: 'Every 15 mins', value: 'Same as power' } },
      false,
    ],
  ])('shows %s', (_, changes, shown, isSameAsPower) => {
    const state = after(load('edit', { profile_config_json: { ...profile, ...changes } }));
    expect(state.additionalSettings).toMatchObject(shown);
    expect(state.isSameAsPowerInAdditionalSettings).toBe(isSameAsPower);
  });
});

describe('battery settings', () => {
  const hour = Actions.updateLoggingTimeBattery;
  const from = (value: number) => Actions.updateOperatingHoursAndCUI('operatingHours', 'startHour', value);
  const to = (value: number) => Actions.updateOperatingHoursAndCUI('operatingHours', 'endMinute', value);
  // The list starts with "0", and an hour that is sent again is taken out. Hours outside the
  // operating hours are dropped, the last one still counts as inside, and from 8 to 5 keeps 9
  // although the end is the smaller number. If nothing is left, as with "0" in the range 10 to 12,
  // the start hour steps in.
  it.each([
    ['are sorted as numbers', [hour('10'), hour('9')], ['0', '9', '10']],
    ['can all be taken away', [hour('0')], []],
    ['stay within the operating hours', [hour('9'), from(8), to(5)], ['9']],
    ['may be the last operating hour', [hour('12'), to(12)], ['0', '12']],
    ['move into the operating hours', [from(10), to(12)], ['10']],
    ['start anew after a reset', [hour('5'), Actions.resetCurrentPowertrain()], ['0']],
  ])('logging hours %s', (_, actions, hours) => {
    expect(after(...actions).additionalSettings.loggingIntervalBattery).toEqual(hours);
  });

  it('the last narrowband takes the name of its file along', () => {
    const row = (Name: string) => ({ Name, Min: '1', Max: '2', 'X/Hz': 'X', Path: Name });
    const three = after(Actions.addNarrowbands(['A', 'B', 'C'].map(row), 'bands.csv'), Actions.removeNarrowband(1));
    expect(three.narrowbands).toEqual({ value: [row('A'), row('C')], filename: 'bands.csv' });
    // Index 0 works twice because the rows move up after the first removal. With the last row gone
    // the whole entry is undefined, file name included.
    const remove = Actions.removeNarrowband(0);
    expect([remove, remove].reduce(powertrainController, three).narrowbands).toBeUndefined();
  });
});
