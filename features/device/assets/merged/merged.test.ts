/*
 * Replays fetch answers, user steps and messages from others as plain actions through
 * mergedAssetListReducer and checks the state that comes out. A small site of two groups and two
 * sensors serves nearly all tests, and loaded is that site after a complete first load. The
 * answers of one load may come in any order, so the loading tests go through every permutation and
 * expect one result. Checks with toBe stand where a list must stay the same object, those with
 * toEqual where its content counts.
 */
import { DeviceAndGroupListActions as Lists, MergedAssetListActions as Merged } from '../actions';
import { sampleDevice, sampleGroup, sampleSite } from '@/test/sampleSite';
import { buildAssetList } from '../tree/assetNodes';
import type { MergedAssetListState } from '../types';
import { initialMergedState } from './initialState';
import { mergedAssetListReducer } from './reducer';

/**
 * Folds the actions into the state from left to right, each one seeing the result of the one
 * before. The reducer returns new states, so loaded can be shared between the tests.
 */
const run = (state: MergedAssetListState, ...actions: { type: string }[]) =>
  actions.reduce(mergedAssetListReducer, state);

/**
 * Puts each item first in turn and appends every order of the rest: three items give 6 orders,
 * four give 24. Items are left out by index and not by value, so equal ones would both stay.
 */
const inEveryOrder = <Item>(items: Item[]): Item[][] =>
  items.length < 2
    ? [items]
    : items.flatMap((item, index) =>
        inEveryOrder(items.filter((_, other) => other !== index)).map(rest => [item, ...rest]),
      );

/**
 * Hall has the path '1' and Line, inside it, '1.2'. Motor lies in Hall and Yard at the top, so the
 * top level shows just Hall and Yard.
 */
const hall = sampleGroup(1, '', { name: 'Hall' });
const line = sampleGroup(2, '1', { name: 'Line' });
const plain = [hall, line];
const withLevels = plain.map(group => ({ ...group, alert_level: 'ALERT_FATAL' as const }));
const yard = sampleDevice(10, '', { name: 'Yard' });
const motor = sampleDevice(11, '1', { name: 'Motor' });

/**
 * The group request makes the rules empty the state and set PROGRESS, but loading carries over the
 * two device statuses. So getDeviceList may come before it without losing its own PROGRESS.
 */
const starts = [
  Lists.getFQDGDeviceListReset(),
  Lists.getDeviceList('acme'),
  Lists.getGroupList('acme'),
  Lists.getFQDGDeviceListProgress(),
];
/**
 * The failures further down use the same keys, so a spread can swap a success for its failure.
 */
const answers = {
  whole: Lists.handleDeviceListSuccess({ results: [yard, motor] }),
  level: Lists.getFQDGDeviceListSuccess({ results: [yard] }),
  plain: Lists.handleGroupListSuccess({ results: plain }),
  alerts: Lists.handleGroupListWithExtraDataSuccess({ results: withLevels }),
};
const loaded = run(initialMergedState, ...starts, ...Object.values(answers));
/**
 * Names on the level the user sees, not in the whole tree.
 */
const rows = (state: MergedAssetListState) => state.currentMergedDeviceAndGroupList.map(({ name }) => name);

test('a first load ends the same in every order of its answers', () => {
  // When alerts comes before plain, hasAlertLevels makes the reducer pass over the plain list, so
  // the levels stay in the tree.
  for (const order of inEveryOrder(Object.values(answers))) {
    const state = run(initialMergedState, ...starts, ...order);
    expect(state).toMatchObject({ status: 'SUCCESS', groupList: { status: 'SUCCESS', extra_data_status: 'SUCCESS' } });
    expect(rows(state)).toEqual(['Hall', 'Yard']);
    expect(state.mergedDeviceAndGroupList).toEqual(buildAssetList(withLevels, [yard, motor]));
    // Compared as sets: the order of the known sensors does not matter here.
    expect(new Set(state.deviceList.cachedList)).toEqual(new Set([yard, motor]));
    // A late plain answer still sets off a rebuild. The list stays the same object because
    // sameWhereEqual returns the former one when no node differs.
    expect(run(state, answers.plain).mergedDeviceAndGroupList).toBe(state.mergedDeviceAndGroupList);
  }
});

test('a refresh keeps the rows and ends the same in every order', () => {
  const renamed = { ...yard, name: 'Gate' };
  const { alerts, plain: plainAnswer } = answers;
  const whole = Lists.handleDeviceListSuccess({ results: [renamed, motor] });
  // The refresh marks the group status as REFRESHING, so hasAlertLevels no longer holds and a new
  // plain list is let in. The old rows stay, as nothing goes through loading.
  const refreshing = run(loaded, Merged.assetListRefresh('acme'));
  expect(refreshing.status).toBe('REFRESHING');
  expect(rows(refreshing)).toEqual(['Hall', 'Yard']);
  for (const order of inEveryOrder([whole, alerts, plainAnswer])) {
    const state = run(refreshing, ...order);
    expect([state.status, state.groupList.status, rows(state)]).toEqual(['SUCCESS', 'SUCCESS', ['Hall', 'Gate']]);
  }
});

test('a level read during a refresh shows its news and does not end the refresh', () => {
  const level = Lists.getFQDGDeviceListSuccess({ results: [{ ...yard, name: 'Gate' }] });
  // The whole list is still REFRESHING when the level arrives, so statusOfPart keeps that status
  // instead of PARTIAL_READY, while rebuildFrom already draws the new name.
  const state = run(loaded, Merged.assetListRefresh('acme'), Lists.getFQDGDeviceListProgress(), level);
  expect([state.status, rows(state)]).toEqual(['REFRESHING', ['Hall', 'Gate']]);
  expect(run(state, answers.whole).status).toBe('SUCCESS');
});

const failures = {
  whole: Lists.handleDeviceListFailure('500'),
  plain: Lists.handleGroupListFailure('500'),
  alerts: Lists.handleGroupListWithExtraDataFailure('500'),
};

// One of the two group lists is enough for SUCCESS. A plain failure that comes first sets ERROR
// for a while; the alert levels then turn the group status to SUCCESS, and the rules leave ERROR
// once the whole list is in too.
test.each([
  ['the alert levels', { alerts: failures.alerts }, 'SUCCESS'],
  ['the plain groups', { plain: failures.plain }, 'SUCCESS'],
  ['both group lists', { plain: failures.plain, alerts: failures.alerts }, 'ERROR'],
  ['the whole list', { whole: failures.whole }, 'ERROR'],
])('when %s fail, a first load and a refresh end the same in every order', (_, failed, status) => {
  // A failure overwrites the success of the same key. The level is taken out because the refresh
  // below runs without one.
  const { level, ...lists } = { ...answers, ...failed };
  for (const order of inEveryOrder([level, ...Object.values(lists)])) {
    expect(run(initialMergedState, ...starts, ...order).status).toBe(status);
  }
  for (const order of inEveryOrder(Object.values(lists))) {
    const state = run(loaded, Merged.assetListRefresh('acme'), ...order);
    expect([state.status, rows(state)]).toEqual([status, ['Hall', 'Yard']]);
    // Messages still change the old rows, even when the refresh ended in ERROR.
    expect(rows(run(state, Merged.updateDeviceInAssetList([{ id: 10, name: 'Gate' }])))).toEqual(['Hall', 'Gate']);
  }
});

test('a refresh without its alert levels still brings new groups, and the others keep their last levels', () => {
  // This answer brings no alert levels. withKnownLevels takes Hall's ALERT_FATAL from the list
  // before, while Store has no earlier entry and stays as it came.
  const news = Lists.handleGroupListSuccess({ results: [...plain, sampleGroup(3, '', { name: 'Store' })] });
  for (const order of inEveryOrder([news, failures.alerts, answers.whole])) {
    const state = run(loaded, Merged.assetListRefresh('acme'), ...order);
    expect([state.status, rows(state)]).toEqual(['SUCCESS', ['Hall', 'Store', 'Yard']]);
    expect(state.currentMergedDeviceAndGroupList[0]).toMatchObject({ alert_level: 'ALERT_FATAL' });
  }
});

test('the top level shows before the whole list, and opening a group meanwhile keeps the groups', () => {
  // The whole list is still in PROGRESS, so the level yields PARTIAL_READY instead of SUCCESS.
  const early = run(initialMergedState, ...starts, answers.plain, answers.alerts, answers.level);
  expect([early.status, rows(early)]).toEqual(['PARTIAL_READY', ['Hall', 'Yard']]);
  const opening = run(
    early,
    Merged.addDeviceGroupToSelectedList([early.mergedDeviceAndGroupList[0]!]),
    Merged.assetListSetCurrentFQDGPath('1'),
    Lists.getFQDGDeviceListProgress(),
  );
  // Motor is not known yet, so the opened group shows Line alone until its own level arrives.
  expect([opening.status, rows(opening), opening.selectedDeviceGroup.length]).toEqual(['PARTIAL_READY', ['Line'], 1]);
  const opened = run(opening, Lists.getFQDGDeviceListSuccess({ results: [motor] }));
  expect([opened.status, rows(opened)]).toEqual(['PARTIAL_READY', ['Line', 'Motor']]);
  // The whole list replaces the sensors gathered level by level, and the open group looks the same
  // afterwards.
  expect(rows(run(opened, answers.whole))).toEqual(['Line', 'Motor']);
});

test('edits by message survive alert levels that arrive after them', () => {
  // The late alert levels rebuild the tree from cachedList, so an edit made to the drawn rows
  // alone would be lost here.
  const state = run(
    loaded,
    Merged.updateDeviceInAssetList([{ id: '10', provisioning_status: 'PROV-FAILED' }]),
    Merged.deleteDeviceFromAssetList('11'),
    Merged.addDeviceInAssetList([sampleDevice(12, '', { name: 'New' })]),
    answers.alerts,
  );
  expect(rows(state)).toEqual(['Hall', 'New', 'Yard']);
  // The message wrote the id as '10'; it must find sensor 10 and leave the id a number.
  expect(state.deviceList.cachedList.find(({ id }) => id === 10)).toEqual({
    ...yard,
    provisioning_status: 'PROV-FAILED',
  });
  expect(state.deviceList.cachedList.some(({ id }) => id === 11)).toBe(false);
});

test('sensors and groups are numbered apart: deleting a sensor leaves the group of its number', () => {
  // Gate gets the id 1, which is also the id of the group Hall.
  const state = run(
    loaded,
    Merged.addDeviceInAssetList([sampleDevice(1, '', { name: 'Gate' })]),
    Merged.deleteDeviceFromAssetList(1),
  );
  expect(rows(state)).toEqual(['Hall', 'Yard']);
  expect(state.mergedDeviceAndGroupList.map(({ name }) => name)).toContain('Hall');
});

test('edits by message survive the groups that a first level waited for', () => {
  // The level joins cachedList before any groups are there, so the deletion finds Yard in it and
  // the later rebuild no longer draws it.
  const gone = Merged.deleteDeviceFromAssetList(10);
  expect(rows(run(initialMergedState, ...starts, answers.level, gone, answers.alerts, answers.plain))).toEqual([
    'Hall',
  ]);
  expect(rows(run(initialMergedState, ...starts, answers.whole, gone, answers.alerts))).toEqual(['Hall']);
});

test('after a failed whole list a search still changes the rows', () => {
  const failed = run(
    initialMergedState,
    ...starts,
    answers.alerts,
    answers.level,
    Lists.handleDeviceListFailure('500'),
  );
  // View changes are the first of the rules, ahead of the one for errors, so the rows are filtered
  // anew though the status is ERROR. Searching 'li' finds Line inside Hall: a search reaches below
  // the level on screen.
  const found = run(failed, Merged.assetListSetSearchText('ya'));
  expect(rows(found)).toEqual(['Yard']);
  expect(rows(run(found, Merged.assetListSetSearchText('li')))).toEqual(['Line']);
});

test('a level read again without news leaves the tree as the same objects', () => {
  // The copy of Yard is another object with equal content. mergeLevel compares with deepEqual,
  // finds no change and returns the state before anything is rebuilt.
  const again = run(
    loaded,
    Lists.getFQDGDeviceListProgress(),
    Lists.getFQDGDeviceListSuccess({ results: [{ ...yard }] }),
  );
  expect(again.deviceList.currentFQDGPathListStatus).toBe('SUCCESS');
  expect(again.mergedDeviceAndGroupList).toBe(loaded.mergedDeviceAndGroupList);
  expect(again.currentMergedDeviceAndGroupList).toBe(loaded.currentMergedDeviceAndGroupList);
  expect(again.deviceList.cachedList).toBe(loaded.deviceList.cachedList);
});

test('a message about a sensor elsewhere leaves the rows on screen as the same list', () => {
  // Motor lies in Hall while the top level is on screen: the tree must change, the visible list
  // must not.
  const state = run(loaded, Merged.updateDeviceInAssetList([{ id: 11, batt_remaining: 5 }]));
  expect(state.mergedDeviceAndGroupList).not.toBe(loaded.mergedDeviceAndGroupList);
  expect(state.currentMergedDeviceAndGroupList).toBe(loaded.currentMergedDeviceAndGroupList);
});

test('group messages: renamed, moved and deleted by path', () => {
  // Line leaves Hall for the top level, from path '1.2' to '2', so the message has to find it by
  // its id.
  const change = { fq_dg_path: '2', name: 'Store', alert_level: 'ALERT_ERROR' } as const;
  const moved = run(loaded, Merged.updateGroupInList([{ ...line, ...change }]));
  expect(rows(moved)).toEqual(['Hall', 'Store', 'Yard']);
  expect(moved.currentMergedDeviceAndGroupList[1]).toMatchObject(change);
  expect(rows(run(moved, Merged.deleteGroupFromList([{ fq_dg_path: '2' }])))).toEqual(['Hall', 'Yard']);
  // An empty message must give back the very same state.
  expect(run(moved, Merged.deleteGroupFromList([]))).toBe(moved);
});

test('a message that tells only part of a group leaves the rest of it', () => {
  const worried = { alert_level: 'ALERT_ERROR', sensor_alert_level: 'ALERT_ERROR' } as const;
  const quiet = { alert_level: 'ALERT_NONE', sensor_alert_level: 'ALERT_NONE' } as const;
  // The message carries an id and a name, so the alert levels have to come from the known group.
  const state = run(loaded, Merged.updateGroupInList([{ id: 1, name: 'Store' }]));
  expect(state.groupList.list[0]).toEqual({ ...withLevels[0], name: 'Store' });
  const alarmed = run(state, Merged.updateGroupInList([{ id: 1, ...worried }]));
  expect(alarmed.currentMergedDeviceAndGroupList[0]).toMatchObject({ name: 'Store', ...worried });
  // ALERT_NONE is a level like the others: it must replace ALERT_ERROR and not count as a missing
  // value.
  const closed = run(alarmed, Merged.updateGroupInList([{ id: 1, ...quiet }]));
  expect(closed.currentMergedDeviceAndGroupList[0]).toMatchObject(quiet);
});

test('who stands in a group that others move or delete goes along, or up to what is left', () => {
  const inLine = run(
    loaded,
    Merged.updateDeviceInAssetList([{ id: 11, fq_dg_path: '1.2' }]),
    Merged.assetListSetCurrentFQDGPath('1.2'),
  );
  // The user's path '1.2' ends in 2, the id of Line. pathAfterMoves finds that id among the
  // changed groups and takes over the new path '2'.
  const moved = run(
    inLine,
    Merged.updateDeviceInAssetList([{ id: 11, fq_dg_path: '2' }]),
    Merged.updateGroupInList([{ ...line, fq_dg_path: '2' }]),
  );
  expect([moved.currentFQDGPath, rows(moved)]).toEqual(['2', ['Motor']]);
  // Hall has the id 1, which is not the last id of '1.2', so the user stays where he is.
  const renamed = run(inLine, Merged.updateGroupInList([{ ...hall, name: 'Big hall' }]));
  expect([renamed.currentFQDGPath, rows(renamed)]).toEqual(['1.2', ['Motor']]);
  // Of the steps '1' and '1.2' the second is gone, which leaves '1'. It has no rows, since Line is
  // deleted and Motor lies in '1.2'.
  const above = run(inLine, Merged.deleteGroupFromList([{ fq_dg_path: '1.2' }]));
  expect([above.currentFQDGPath, rows(above)]).toEqual(['1', []]);
  // Here the first step is gone already, so nothing is left of the path and the user is at the
  // top.
  const top = run(inLine, Merged.deleteGroupFromList([{ fq_dg_path: '1.2' }, { fq_dg_path: '1' }]));
  expect([top.currentFQDGPath, rows(top)]).toEqual(['', ['Yard']]);
});

test('a group list alone, as the user screens ask for it, is kept', () => {
  // No sensors were asked for, so the status remains PROGRESS and the rules draw no tree; the
  // groups still have to be in groupList.
  const state = run(initialMergedState, Lists.getGroupList('acme'), answers.plain);
  expect([state.groupList.status, state.groupList.list]).toEqual(['SUCCESS', plain]);
});

/**
 * Takes the nodes out of the state's own tree, so what is selected is what a rebuild later looks
 * up by id.
 */
const select = (name: string, state = loaded) =>
  Merged.addDeviceGroupToSelectedList(state.mergedDeviceAndGroupList.filter(node => node.name === name));

test('one asset is selected at a time, as the tree has it now, and none after it', () => {
  // The second selection takes the place of the first instead of joining it.
  const { selectedDeviceGroup } = run(loaded, select('Hall'), select('Motor'));
  expect(selectedDeviceGroup).toMatchObject([{ id: 11 }]);
  const setUp = Merged.updateDeviceInAssetList([{ id: 11, provisioning_status: 'PROVISIONED', fq_dg_path: '1.2' }]);
  const told = run(loaded, select('Hall'), select('Motor'), setUp);
  expect(told.selectedDeviceGroup).toMatchObject([{ provisioning_status: 'PROVISIONED', fq_dg_path: '1.2' }]);
  expect(run(told, Merged.deleteDeviceFromAssetList(11)).selectedDeviceGroup).toEqual([]);
  // A whole list without Motor drops the selection as a deletion does: withCurrentSelection finds
  // no node with the id 11.
  expect(run(told, Lists.handleDeviceListSuccess({ results: [yard] })).selectedDeviceGroup).toEqual([]);
});

test('nothing is moved into the group above when the chosen one is deleted', () => {
  // Yard is to be moved into Line, where the user stands. Deleting Line puts the user in Hall, and
  // a selection that survived would now aim at Hall.
  const inLine = run(loaded, select('Yard'), Merged.assetListSetCurrentFQDGPath('1.2'));
  expect(inLine.selectedDeviceGroup).toHaveLength(1);
  const above = run(inLine, Merged.deleteGroupFromList([{ fq_dg_path: '1.2' }]));
  expect([above.currentFQDGPath, above.selectedDeviceGroup]).toEqual(['1', []]);
});

test('a sensor that is gone when its level is read again is gone from the list', () => {
  const read = (path: string) => Lists.getFQDGDeviceListSuccess({ results: [] }, path);
  // An empty answer for the path '' means that Yard is gone. Motor belongs to the level '1', about
  // which this answer says nothing.
  const state = run(loaded, Lists.getFQDGDeviceListProgress(), read(''));
  expect(rows(state)).toEqual(['Hall']);
  expect(state.deviceList.cachedList).toEqual([motor]);
  // A late message about the lost sensor must not bring it back.
  expect(rows(run(state, Merged.updateDeviceInAssetList([{ id: 10, name: 'Gate' }])))).toEqual(['Hall']);
  // No known sensor lies in '7', so the list stays the same object.
  expect(run(loaded, read('7')).deviceList.cachedList).toBe(loaded.deviceList.cachedList);
});

test('a message during a selection lists its targets first; without the selection the rows are as before', () => {
  const annex = sampleGroup(4, '', { name: 'Annex', suborg_uuid: 'other' });
  // By name Annex stands before Hall, so index 1 below picks Hall.
  const start = run(loaded, Merged.addGroupToListAction([annex]));
  const selected = run(
    start,
    Merged.addDeviceGroupToSelectedList([start.currentMergedDeviceAndGroupList[1]!]),
    Merged.updateDeviceInAssetList([{ id: 10, batt_remaining: 5 }]),
  );
  // With Hall selected, Annex, which has another suborg_uuid, falls behind it. The selection alone
  // does not reorder the rows; the sensor message after it does.
  expect(rows(selected)).toEqual(['Hall', 'Annex', 'Yard']);
  const after = run(selected, Merged.removeAllDevicesGroupFromSelectedList());
  expect(rows(after)).toEqual(['Annex', 'Hall', 'Yard']);
  // With nothing selected the reducer returns the state itself, so nothing is filtered again.
  expect(run(after, Merged.removeAllDevicesGroupFromSelectedList())).toBe(after);
});

test('what somebody else deletes is no longer selected', () => {
  // This deletes Hall, at path '1', while the sensor Motor in it remains.
  const groupGone = Merged.deleteGroupFromList([{ fq_dg_path: '1' }]);
  expect(run(loaded, select('Hall'), groupGone).selectedDeviceGroup).toEqual([]);
  // Its path is that of the group.
  expect(run(loaded, select('Motor'), groupGone).selectedDeviceGroup).toHaveLength(1);
  expect(run(loaded, select('Yard'), Merged.deleteDeviceFromAssetList(10)).selectedDeviceGroup).toEqual([]);
});

test('a tree that grew by messages equals one built at once', () => {
  // A larger site than the one above, so that many small edits meet in one tree.
  const { groups, devices } = sampleSite(40, 400);
  let state = run(
    initialMergedState,
    Lists.getDeviceList('acme'),
    Lists.getGroupList('acme'),
    Lists.handleGroupListWithExtraDataSuccess({ results: groups }),
    Lists.handleDeviceListSuccess({ results: devices }),
  );
  for (let step = 0; step < 60; step += 1) {
    // Strides of 37 spread the edits: step 1 takes the sensor at index 37, step 2 the one at 74.
    const device = devices[(step * 37) % devices.length]!;
    // Every third step renames, the others move. Step 0 and step 21 both give 'Fan 0', so equal
    // names occur too.
    const change =
      step % 3 === 0 ? { name: `Fan ${step % 7}` } : { fq_dg_path: groups[step % groups.length]!.fq_dg_path };
    state = run(
      state,
      Merged.updateDeviceInAssetList([
        { id: device.id, ...change },
        { id: 1, batt_remaining: step },
      ]),
    );
  }
  // The groups were never edited, so the first list still fits; the sensors come from cachedList
  // with all edits in it.
  expect(state.mergedDeviceAndGroupList).toEqual(buildAssetList(groups, [...state.deviceList.cachedList]));
});
