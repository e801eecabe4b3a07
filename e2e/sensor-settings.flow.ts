/*
 * Changes the sensor settings of a device through the screens and compares the profile that
 * reaches the cloud with what was chosen. The helpers lead from the asset list to the sensor list,
 * whose cards are addressed by their place. Each flow then changes something, saves, and reads the
 * bodies of the recorded profile requests, because the screen alone would not show fields that
 * were lost or added. The last flow takes the same way as a viewer and expects that nothing can be
 * changed.
 */
import type { Page } from 'playwright-core';
import type { DeviceProfileRecord } from '@/core/records/profile';
import { DeviceDetailsTestIDs } from '@/features/device/device-details/testIds';
import { DeviceSensorTestIDs as Ids } from '@/features/device/device-settings/testIds';
import { control, eventually, expectNoText, expectText, flow, type World, pressUntil } from './harness';
import { assetCard, openGroups } from './harness/assets';

const card = (page: Page, place: number) => control(page, `${Ids.DEVICE_SENSOR_CARD}/${place}`);
// The part of a switch that knows whether it is on.
const cardSwitch = (page: Page, place: number) =>
  control(page, `${Ids.DEVICE_SENSOR_CARD}/${place}/BTN_SWITCH`).locator('input');
/**
 * The place of each card in the list, counted from 0. It is part of the test id, so a new or moved
 * card means new numbers here.
 */
const cards = { schedule: 0, accelerometer: 1, structureborne: 2, narrowband: 3, environment: 4, airborne: 5 };

const back = (page: Page) => control(page, Ids.BTN_BACK).click();
const leaveList = (page: Page) => control(page, `${Ids.DEVICE_SETTINGS}/BTN_BACK`).click();
/**
 * The same words may also stand on the screen beneath, so the last match is taken, which is the
 * dialog on top.
 */
const dialogButton = (page: Page, text: string) => page.getByText(text, { exact: true }).last().click();

const openList = async (page: Page) => {
  await control(page, `${DeviceDetailsTestIDs.SETTINGS}/DEVICE_SETTINGS`).click();
  // Without this wait a following check could look at a list that is not drawn yet.
  await card(page, cards.schedule).waitFor();
};

/**
 * The last name is the sensor and those before it are the groups around it: with "Rolling Mill"
 * and "Rolling Mill Drive End" the first is opened and the second tapped.
 */
const openSettings = async (page: Page, ...path: string[]) => {
  await openGroups(page, ...path.slice(0, -1));
  await assetCard(page, path.at(-1)!).click();
  await control(page, `${DeviceDetailsTestIDs.TAB}/DEVICESETTINGS`).click();
  await openList(page);
};

const expectSwitch = (page: Page, place: number, isOn: boolean) =>
  eventually(
    `switch ${place} to be ${isOn ? 'on' : 'off'}`,
    async () => (await cardSwitch(page, place).isChecked()) === isOn,
  );

/**
 * Gives the body of each profile request recorded so far, so the number of entries also tells how
 * many saves were sent.
 */
const savedProfiles = async (cloud: World['cloud']) => {
  const requests = await cloud.requests('PUT', 'device_profiles');
  return requests.map(({ body }) => body as DeviceProfileRecord);
};

const closeSheet = async (page: Page) => {
  const done = control(page, `${Ids.BOTTOM_SHEET}/DONE`);
  await done.click();
  // The sheet must be gone before the next tap, which it could otherwise catch.
  await done.waitFor({ state: 'hidden' });
};

flow('a microphone that was switched on stays on, and nothing else of its profile changes', async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn();
  await openSettings(page, 'Rolling Mill', 'Rolling Mill Drive End');
  // Makes sure that the switch starts off; otherwise the later check for on would prove nothing.
  await expectSwitch(page, cards.airborne, false);
  await picture(page, 'sensor-list');
  await pressUntil(
    'the microphone to be switched on',
    () => cardSwitch(page, cards.airborne).click({ force: true }),
    () => cardSwitch(page, cards.airborne).isChecked(),
  );
  // Leaving with an unsaved change brings up a question. Continue stays on the list, as the save
  // button is pressed right after it.
  await leaveList(page);
  await expectText(page, /sensor settings have been changed/);
  await picture(page, 'sensor-list-leaving');
  await dialogButton(page, 'Continue');
  await control(page, Ids.BTN_SAVE).click();
  await expectText(page, 'Device Settings updated successfully');
  // Leaves and reopens the list so that the switch is drawn from the saved profile and not from
  // what the screen still remembers.
  await leaveList(page);
  await openList(page);
  await expectSwitch(page, cards.airborne, true);

  const [saved] = await savedProfiles(cloud);
  const { sensor_configuration: sensors, ...others } = saved!.profile_objects;
  const ports = sensors.map(({ port }) => port).join();
  // The list is exact, order included: the airborne microphone has joined, and the structure-borne
  // one must not have slipped in with it.
  if (ports !== 'SNS_ACCELEROMETER,SNS_TEMP_SURFACE,SNS_TEMP_ENV,SNS_HUMIDITY,SNS_MIC_AIRBORNE') throw new Error(ports);
  const kept = JSON.stringify([others, saved]);
  // Fields that the settings screens do not offer have to come back to the cloud with their
  // values, null and false among them.
  for (const unknown of ['"modem":{"keep_alive_s":120,"band":null}', '"muted":false,"rules":null', '"remark":null'])
    if (!kept.includes(unknown)) throw new Error(`Lost on the way: ${unknown}`);
});

flow(
  'two people change one sensor, and neither takes back what the other has saved',
  async ({ openSignedIn, cloud }) => {
    const [page, other] = [await openSignedIn(), await openSignedIn('admin@acme.test', { size: 'tablet' })];
    const sensor = ['Rolling Mill', 'Rolling Mill Drive End'];
    // Both have to load the profile before either saves, so that each holds a state that knows
    // nothing of the other's change.
    await Promise.all([openSettings(page, ...sensor), openSettings(other, ...sensor)]);
    const switchOn = (who: Page, place: number) =>
      pressUntil(
        `switch ${place} to be on`,
        () => cardSwitch(who, place).click({ force: true }),
        () => cardSwitch(who, place).isChecked(),
      );
    await switchOn(page, cards.airborne);
    await switchOn(other, cards.structureborne);
    await control(other, Ids.BTN_SAVE).click();
    await expectText(other, 'Device Settings updated successfully');
    // The decisive save: this page loaded its profile before the other person's change and would
    // undo it by sending that old state whole.
    await control(page, Ids.BTN_SAVE).click();
    await expectText(page, 'Device Settings updated successfully');
    // This page never touched the structure-borne switch, so it can only be on through the other
    // person's save.
    await expectSwitch(page, cards.structureborne, true);
    // Skips the first request, the other person's, and looks at the second, which must hold both
    // microphones.
    const [, last] = await savedProfiles(cloud);
    const ports = last!.profile_objects.sensor_configuration.map(({ port }) => port);
    if (!ports.includes('SNS_MIC_STRUCT_BORNE') || !ports.includes('SNS_MIC_AIRBORNE')) throw new Error(ports.join());
  },
);

flow('logging hours follow narrower operating hours', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn();
  await openSettings(page, 'Rolling Mill', 'Rolling Mill Drive End');
  await card(page, cards.schedule).click();
  const logging = control(page, `${Ids.ACCELEROMETER_STRUCTURE_MIC}/LOGGING_TIME/BATTERY`);
  await logging.getByText('08:00, 16:00').waitFor();
  await picture(page, 'schedule');
  const save = control(page, Ids.BTN_SAVE_SCHEDULE);
  // The button must be locked while nothing has changed; it is used further down once the hours
  // differ.
  if (await save.isEnabled()) throw new Error('There is nothing to save yet');

  await control(page, Ids.OPERATING_HOURS).click();
  await control(page, `${Ids.OPERATING_HOURS}/FROM`).getByText('10', { exact: true }).click();
  await control(page, `${Ids.OPERATING_HOURS}/CLEAR_ALL`).click();
  await expectText(page, 'Select at-least one day');
  await control(page, `${Ids.BOTTOM_SHEET}/DONE`).click();
  // Neither Done nor the phone's back button may close the sheet while no day is chosen. The tap
  // on SAT below works only if the sheet is still open.
  await page.evaluate('phoneBack()');
  await picture(page, 'operating-hours-without-days');
  await control(page, `${Ids.OPERATING_HOURS}/SAT`).click();
  await closeSheet(page);
  await control(page, Ids.OPERATING_HOURS).getByText('At 10:00 - 22:00 on Sat.').waitFor();
  // The hours now run from 10:00 to 22:00, so of 08:00 and 16:00 only the second is left, without
  // anyone having edited the logging times.
  await logging.getByText('16:00', { exact: true }).waitFor();

  await logging.click();
  await expectText(page, '10:00');
  // The choice of logging hours has to begin with the operating hours: 10:00 is offered, 09:00 no
  // longer.
  await expectNoText(page, '09:00');
  await picture(page, 'logging-hours');
  await closeSheet(page);
  await save.click();
  await expectText(page, 'Device Settings updated successfully');
  const [saved] = await savedProfiles(cloud);
  const hours = saved!.profile_objects.sensor_configuration[0]!.config.common_properties.logging_interval_bat_fe;
  // Compares the text of the whole list, so a leftover 08:00 or a second entry fails as well.
  if (JSON.stringify(hours) !== '["16:00"]') throw new Error(JSON.stringify(hours));
});

flow('the accelerometer measures at one rate at least, and a visited microphone stays off', async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await openSettings(page, 'Rolling Mill', 'Rolling Mill Drive End');
  // The microphone's page is opened and left without a change; the visit alone must not switch it
  // on.
  await card(page, cards.structureborne).click();
  await expectText(page, '80000 Hz');
  await back(page);
  await expectSwitch(page, cards.structureborne, false);

  await card(page, cards.accelerometer).click();
  await picture(page, 'accelerometer');
  const rate = (odr: number) => control(page, `${Ids.ACCELEROMETER_SETTINGS}/ODR/${odr}`);
  // Switches off the rates that were on, which leaves none and makes the save below end in a
  // message instead of a request.
  for (const odr of [100, 3200, 25600]) await rate(odr).click();
  const save = control(page, `${Ids.ACCELEROMETER_SETTINGS}/BTN_SAVE`);
  await save.click();
  await expectText(page, 'Select atleast 3200 ODR');
  await dialogButton(page, 'Ok');
  await rate(400).click();
  await control(page, `${Ids.ACCELEROMETER_SETTINGS}/ODR/400/READINGS`).click();
  await control(page, `${Ids.ACCELEROMETER_SETTINGS}/BOTTOM_SHEET/NO_OF_READINGS/3`).click();
  await closeSheet(page);
  await save.click();
  await expectText(page, 'Device Settings updated successfully');
  // The rest must be empty: the refused save may not have sent a profile, so the only one is that
  // with the rate of 400.
  const [saved, ...others] = await savedProfiles(cloud);
  const enabled = saved!.profile_objects.sensor_configuration[0]!.config.datapoints.filter(({ enable }) => enable);
  const readings = enabled.map(({ odr, no_of_readings }) => `${odr} x ${no_of_readings}`).join();
  // Every enabled datapoint is listed as rate and readings, so one left at an old rate, or with
  // another number of readings, shows up in the text.
  if (others.length > 0 || readings !== '400 x 3,400 x 3,400 x 3') throw new Error(readings);
});

flow('who only looks on finds every sensor setting locked', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('user@acme.test');
  await openSettings(page, 'Rolling Mill', 'Rolling Mill Drive End');
  const expectLocked = async (...ids: string[]) => {
    for (const id of ids) {
      // Waits for the control first, so that its state is read only once it is on the screen.
      await control(page, id).waitFor();
      if (await control(page, id).isEnabled()) throw new Error(`Not locked: ${id}`);
    }
  };
  await expectLocked(Ids.BTN_SAVE);
  for (const place of [cards.structureborne, cards.environment, cards.airborne])
    if (await cardSwitch(page, place).isEnabled()) throw new Error(`Not locked: switch ${place}`);
  await card(page, cards.schedule).click();
  await expectLocked(`${Ids.CLOUD_UPDATE}/BATTERY`, Ids.OPERATING_HOURS, Ids.BTN_SAVE_SCHEDULE);
  await picture(page, 'schedule-viewer');
  await back(page);
  await card(page, cards.accelerometer).click();
  const fields = ['SELECT_G_RANGE', 'SELECT_SAMPLE_COUNT', 'ODR/3200/READINGS', 'ORIENTATION', 'BTN_SAVE'];
  await expectLocked(...fields.map(field => `${Ids.ACCELEROMETER_SETTINGS}/${field}`));
  // The rate is checked differently from the fields above: it is tapped, and the tap must leave it
  // switched on.
  const rate = control(page, `${Ids.ACCELEROMETER_SETTINGS}/ODR/3200`);
  await rate.click();
  if (!(await rate.isChecked())) throw new Error('A viewer may switch a rate off');
  await picture(page, 'accelerometer-viewer');
  await back(page);
  // Leaves without a question in between, which also shows that the taps of a viewer have not
  // counted as a change.
  await leaveList(page);
  await control(page, `${DeviceDetailsTestIDs.SETTINGS}/DEVICE_SETTINGS`).waitFor();
});
