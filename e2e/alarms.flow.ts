/*
 * Drives the alarm list from two sides: the test cloud raises alarms or sends pushes, and the
 * signed-in pages must show, mark, search, filter, export and follow them. Where a flow raises an
 * alarm, it first waits for the device websocket, because the page isn't reloaded and has to hear
 * of the alarm while it is open. Cards are found by test ids that contain the alarm's name in
 * capitals, and the order of the list is judged by where the cards stand on the screen. Several
 * flows use two sessions to compare what different users or devices get.
 */
import type { Page } from 'playwright-core';
import {
  AlarmListTopControlsTestIDs as Dialogs,
  AlarmListTopControlTestIDs as Marking,
  AlarmsFilterScreenComponentsTestIDs as FilterParts,
  AlarmsScreenTestIDs as Ids,
  ExportAlarmsTestIDs as Export,
  FilterFieldsTestIDs as Fields,
} from '@/features/alarms/testIds';
import { DeviceDetailsTestIDs } from '@/features/device/device-details/testIds';
import type { Cloud } from './harness/cloud';
import { atRest, control, eventually, expectNoText, expectText, flow, longPress, phoneRecords, shown } from './harness';
import { alarmCard, alarmCards, chooseOfAlarm, countOf, openAlarms, selectAlarm } from './harness/alarms';
import { assetCard, openGroups } from './harness/assets';
import { openMenu } from './harness/menu';
import { switchOrganisation } from './harness/organisations';
import { websockets } from './harness/websockets';

const tablet = { size: 'tablet' } as const;

/**
 * Puts the alarm on device 3, which is why the push further down looks for it with path=3. The
 * cloud's answer is passed on, as one flow reads from it where the alarm leads.
 */
const raise = (cloud: Cloud, name: string) => cloud.post('alarms', { device_id: 3, name });

const mark = (page: Page, status: string) => control(page, `${Marking.BTN_ALARM_STATUS_MARK}/${status}`);

/** From the top down. */
const names = (page: Page) =>
  alarmCards(page).evaluateAll(cards =>
    cards
      .map(card => ({ top: card.getBoundingClientRect().top, id: card.getAttribute('data-testid') ?? '' }))
      .sort((one, other) => one.top - other.top)
      .map(({ id }) => id),
  );

const togglePhase = (page: Page) => control(page, `${Ids.BTN_ALARMS_TOGGLE}_CYCLE_TOGGLE`).click();

flow('an alarm that the cloud raises appears on every screen, and the counts follow', async world => {
  const { openSignedIn, cloud, picture } = world;
  const pages = [await openSignedIn('admin@acme.test', tablet), await openSignedIn('user@acme.test', tablet)];
  for (const page of pages) await openAlarms(page);
  // Two pages are open, so two sockets are awaited; an alarm raised earlier could pass one page
  // by.
  await websockets(cloud, 'device', 2);
  // Read from the first page only, yet both pages are held to this number plus one below.
  const before = await countOf(pages[0]!, 'ALERT_FATAL');
  // The sensor alarm goes first. Once the later one is on the screen, the absence of this one
  // means that it was left out and not just that it is late. It mustn't raise the count either.
  await cloud.post('alarms', { device_id: 3, name: 'Battery is hot', alarm_type: 'SENSOR' });
  await raise(cloud, 'Oil is on fire');
  for (const page of pages) {
    await alarmCard(page, 'Oil is on fire').waitFor();
    await expectNoText(page, 'Battery is hot');
    await eventually('the new count', async () => (await countOf(page, 'ALERT_FATAL')) === before + 1);
  }
  await picture(pages[0]!, 'alarms-raised');

  // The second user may only look, so the long press selects nothing there.
  const selectAll = (page: Page) => control(page, Marking.SELECT_ALL_ALARMS_CHECKBOX).getAttribute('aria-checked');
  for (const page of pages) await selectAlarm(page, 'Oil is on fire');
  // A checkbox is "mixed" when some but not all of what it stands for is ticked, here one alarm
  // among several. Waiting for this first also gives the other page time to react to its long
  // press.
  await eventually('the selected alarm', async () => (await selectAll(pages[0]!)) === 'mixed');
  if ((await selectAll(pages[1]!)) !== 'false') throw new Error('A plain user could select an alarm');
});

flow('an analyst releases alarms from review; one is fixed and found in the history', async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn('super@staff.test', tablet);
  await expectText(page, 'Select an organization from the menu');
  await switchOrganisation(page, 'SELECT_ORG', 'acme');
  // This session has its list open before the release, to see the released alarms arrive there.
  const other = await openSignedIn('admin@acme.test', tablet);
  await openAlarms(other);
  await openAlarms(page);
  await websockets(cloud, 'device', 2);

  const inReview = page.getByText('REV', { exact: true }).filter({ visible: true });
  // The index starts at 0, so this waits for a second label: two alarms must be in review before
  // two are taken.
  await inReview.nth(1).waitFor();
  const cards = alarmCards(page).filter({ hasText: 'REV' });
  // The test ids are noted now, because the filter on "REV" stops matching a card as soon as it is
  // released.
  const released = await cards.evaluateAll(found => found.slice(0, 2).map(card => card.getAttribute('data-testid')!));
  for (const id of released) await longPress(control(page, id));
  await (await atRest(mark(page, 'NEW'))).click();
  await control(page, Dialogs.INPUT_ANALYST_NOTES).fill('Seen on site');
  await picture(page, 'alarms-release');
  await control(page, Dialogs.BTN_NOTES_DIALOG_SAVE).click();
  await expectText(page, 'Alarm status updated to: New!');
  // The list draws only some of its rows, so their number says nothing: look at the two released alarms themselves.
  const isReleased = async (id: string) => !/REV/.test((await control(page, id).textContent()) ?? 'REV');
  await eventually('two alarms out of review', async () =>
    (await Promise.all(released.map(isReleased))).every(Boolean),
  );
  for (const id of released) await control(other, id).waitFor();
  // Only the first request is looked at; the note typed in the dialog must have gone along with
  // it.
  const sent = (await cloud.requests('PUT', 'device_alarms'))[0]?.body as { analyst_notes?: string };
  if (sent.analyst_notes !== 'Seen on site') throw new Error(`Sent: ${JSON.stringify(sent)}`);

  await raise(cloud, 'Belt is torn');
  await selectAlarm(page, 'Belt is torn');
  await (await atRest(mark(page, 'FIXED'))).click();
  await control(page, Dialogs.INPUT_REASON).fill('New belt');
  await picture(page, 'alarms-reason');
  await control(page, Dialogs.BTN_REASON_SAVE).click();
  await alarmCard(page, 'Belt is torn').waitFor({ state: 'detached' });
  await togglePhase(page);
  // Waits until the history holds more than one card. Otherwise a half-loaded list could already
  // satisfy the count of one after the search.
  await eventually('the whole history', async () => (await alarmCards(page).count()) > 1);
  await control(page, Ids.BTN_SEARCH).click();
  // Typed in capitals though the alarm was raised as "Belt is torn", so the search mustn't depend
  // on case.
  await control(page, Ids.SEARCH_BAR).fill('BELT');
  await eventually('the one alarm of that name', async () => (await alarmCards(page).count()) === 1);
  await alarmCard(page, 'Belt is torn').click();
  await expectText(page, /Marked as fixed by Sam Super/);
  await picture(page, 'alarms-history');
});

flow('who aims at an alarm closes that one, whatever comes in just before', async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn('admin@acme.test', tablet);
  await openAlarms(page);
  await websockets(cloud, 'device');
  // A finger's breadth down the list, so that this doesn't depend on how long ago the list was touched.
  await alarmCards(page).first().hover();
  await page.mouse.wheel(0, 50);
  // The second card from the top is the target. It is kept in two ways, by test id and by its
  // place on the screen, and the flow checks that the two still agree after another alarm has
  // come.
  const aimed = (await names(page))[1]!;
  // Measured before the new alarm is raised and used after it. If the list moved its rows down,
  // the press would land on another card.
  const { x, y, width } = (await (await atRest(control(page, aimed))).boundingBox())!;
  const before = await countOf(page, 'ALERT_FATAL');
  // Counts how often the list was fetched. The counter of alarms may change before the list does,
  // so both are awaited before the press.
  const readings = async () => (await cloud.requests('GET', 'states=')).length;
  const readBefore = await readings();
  await raise(cloud, 'Belt is torn');
  await eventually('the new alarm', async () => (await countOf(page, 'ALERT_FATAL')) === before + 1);
  await eventually('the list to be read again', async () => (await readings()) > readBefore);
  // Leaves time to draw what was fetched, so that a shift of the rows would have happened by now.
  await page.waitForTimeout(1000);
  // Presses at bare coordinates, since a locator would follow the card to its new place and hide
  // the shift. With x 100, width 400 and y 300 the press lands at 300, 320.
  await page.mouse.move(x + width / 2, y + 20);
  await page.mouse.down();
  // Holding the button down this long makes it a long press, which selects the card instead of
  // opening it.
  await page.waitForTimeout(700);
  await page.mouse.up();
  await (await atRest(mark(page, 'FIXED'))).click();
  await control(page, Dialogs.INPUT_REASON).fill('New belt');
  await picture(page, 'alarms-aimed');
  await control(page, Dialogs.BTN_REASON_SAVE).click();
  // The card that goes must be the one aimed at, not the one just raised.
  await control(page, aimed).waitFor({ state: 'detached' });
  // Once nobody touches the top of the list, the newest stand there.
  await alarmCards(page).first().hover();
  // Further up than the 50 scrolled down before, so the list ends at its top.
  await page.mouse.wheel(0, -200);
  await eventually('the new alarm on top', async () => (await names(page))[0]?.endsWith('BELT_IS_TORN'));
});

flow('Escape closes the menu of an alarm, also after others have come', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test', tablet);
  await openAlarms(page);
  await websockets(cloud, 'device');
  await page
    .getByTestId(/\/MENU$/)
    .filter({ visible: true })
    .first()
    .click();
  const entry = page.getByTestId(/\/MENU\/Alarm Notes$/);
  // The menu has to be fully open before the alarm is raised, as the flow is about a menu that is
  // open while the list changes.
  await atRest(entry);
  await raise(cloud, 'Belt is torn');
  // The card proves that the list was drawn anew behind the menu; only then does Escape test
  // anything.
  await alarmCard(page, 'Belt is torn').waitFor();
  await page.keyboard.press('Escape');
  await entry.waitFor({ state: 'detached' });
});

flow('filters by site and path narrow the list', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openMenu(page);
  await openAlarms(page);
  await control(page, Ids.BTN_FILTER).click();
  // Takes the number from the label of the apply button. A label without digits gives NaN, for
  // which each comparison is false, so the waits below simply go on.
  const results = async () =>
    Number(/\d+/.exec((await control(page, FilterParts.BTN_ALARM_APPLY).textContent()) ?? '')?.[0]);
  const all = await results();

  await control(page, Fields.SITE_SELECTION_FIELD).click();
  await (await atRest(control(page, `${FilterParts.MULTI_SELECT_ALARM}/PLANT_2`))).click();
  await shown(page, 'Done').click();
  // An undefined answer means "try again". The number is wrapped in an object so that a result of
  // 0 would still count as an answer.
  const inPlant = await eventually('fewer results', async () => {
    const now = await results();
    return now < all ? { now } : undefined;
  });

  await control(page, Fields.PATH_FILTER_FIELD).click();
  await (await atRest(shown(page, 'Water Works'))).click();
  await picture(page, 'alarms-path');
  await shown(page, 'Done').click();
  // Choosing the group "Water Works" must put the names of the sensors below it into the field,
  // "Pump House" among them.
  await eventually('the names of the sensors', async () =>
    (await control(page, Fields.PATH_FILTER_FIELD).textContent())?.includes('Pump House'),
  );
  await picture(page, 'alarms-filters');
  // The list is filtered a second after the last choice. The number of results may stay the same, so there is no change
  // to wait for.
  await page.waitForTimeout(1200);
  const expected = await results();
  // A further filter can only narrow the list. After 12 results, another 12 or fewer will do, but
  // 13 means that the filters aren't combined.
  if (expected > inPlant.now) throw new Error(`${expected} results after another filter, ${inPlant.now} before`);
  await control(page, FilterParts.BTN_ALARM_APPLY).click();
  // The list must hold as many cards as the button promised.
  await eventually('the filtered list', async () => (await alarmCards(page).count()) === expected);

  await control(page, Ids.BTN_FILTER).click();
  await control(page, Fields.BTN_CLEAR_ALL).click();
  // More than at the start, not merely as many: the first number was already narrowed by something
  // that clearing removes too.
  await eventually('every alarm', async () => (await results()) > all);
});

flow("yesterday's alarms arrive as a file where they were asked for", async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test', tablet);
  // The same user on a second device, which must not get the file.
  const other = await openSignedIn('admin@acme.test');
  await openAlarms(page);
  await websockets(cloud, 'device', 2);
  await togglePhase(page);
  await control(page, Ids.BTN_EXPORT).click();
  await expectText(page, 'admin@acme.test');
  await shown(page, 'Download').click();
  await picture(page, 'alarms-export');
  await control(page, Export.BTN_SEND_SAVE).click();
  await expectText(page, 'Your export will be downloaded shortly');
  await expectText(page, 'Exported alarms file saved to Documents/Veltrane Cloud Portal folder');
  // The first notice has to go once the file is saved.
  await expectNoText(page, 'Your export will be downloaded shortly');
  // Joins the names of all files that the app saved. Without a record the result is empty, as it
  // must be on the other device.
  const savedBy = async (app: Page) =>
    (await phoneRecords(app, 'mediaStore')).map(({ args }) => String(args[0])).join();
  const [here, there] = [await savedBy(page), await savedBy(other)];
  // The pattern also rules out a second file: "Alarms 1.csv,Alarms 2.csv" fails because a comma
  // isn't among the characters allowed before the ending.
  if (!/^Alarms [\d_ -]+\.csv$/.test(here) || there) throw new Error(`Saved as "${here}", and elsewhere as "${there}"`);
});

flow('a push leads to the alarms of its sensor and time, also in another organisation', async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn('admin@acme.test', tablet);
  await assetCard(page, 'Rolling Mill').waitFor();
  // The app must have registered its token before a push can be meant for it.
  await eventually('the phone to be registered', async () => (await cloud.requests('POST', 'notif_token')).length > 0);
  await websockets(cloud, 'device');
  // Taken before the alarm is raised, so that the time window of the link is sure to include it.
  const since = Date.now();
  await raise(cloud, 'Shaft is bent');
  // The notification is always sent under "acme"; only the link inside it names the organisation
  // to open, which is how the second tap leads to "beta".
  const tap = (path: string) =>
    cloud.post('push', {
      slug: 'acme',
      mode: 'tap',
      notification: { title: 'Alarm', body: 'Look' },
      data: { feature: 'Alarm', url: cloud.portalLink(path) },
    });
  // The window runs from one second before the alarm to ten minutes after. Older alarms of the
  // same sensor fall outside it, so exactly one card may remain.
  await tap(`acme/app/alarms?alarm_type=ASSET&path=3&severity=&start=${since - 1000}&end=${since + 600_000}`);
  await alarmCard(page, 'Shaft is bent').waitFor();
  await eventually('no other alarm', async () => (await names(page)).length === 1);
  await picture(page, 'alarms-pushed');

  // The list is one screen, also when a push comes while another lies over it.
  await control(page, Ids.BTN_FILTER).click();
  await control(page, FilterParts.BTN_ALARM_APPLY).waitFor();
  await tap('beta/app/alarms?alarm_type=ASSET&path=20003');
  await expectNoText(page, 'Shaft is bent');
  // An empty list would pass the check on the names, since every is true for no elements; hence
  // the check on the length.
  await eventually('alarms of that sensor only', async () => {
    const found = await names(page);
    return found.length > 0 && found.every(name => name.includes('PAPER_MACHINE_INLET'));
  });
  // Counts hidden buttons too, so a second list lying under the visible one would be found.
  const lists = await page.getByTestId(Ids.BTN_FILTER).count();
  if (lists !== 1) throw new Error(`${lists} alarm lists are open`);
});

flow("a machine's severity leads to its alarms, one of them to its sensor's data, and that back", async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn('admin@acme.test', tablet);
  await openGroups(page, 'Water Works');
  await assetCard(page, 'Cooling Towers').getByTestId('ASSET_SEVERITY').click();
  await page.getByTestId('ASSET_SEVERITY/Asset Severity -  Critical').click();
  await expectText(page, 'Asset Alarms');
  await alarmCards(page).first().waitFor();
  // This check also holds for an empty list, so it relies on the wait for a first card just above.
  await eventually('alarms of that machine only', async () =>
    (await names(page)).every(name => name.includes('COOLING_TOWERS')),
  );
  await picture(page, 'alarms-of-machine');

  await openAlarms(page);
  await websockets(cloud, 'device');
  // Not every alarm leads to the sensor's data, so alarms are raised until one does. Each gets its
  // own number, and the count stands still after the last one: if the third is right, "Odd value
  // 3" is the card to look for.
  let count = 0;
  await eventually('an alarm that leads to data', async () => {
    count += 1;
    const alarm = (await raise(cloud, `Odd value ${count}`)) as { redirect_url_type?: string };
    return alarm.redirect_url_type === 'sensorData';
  });
  await alarmCard(page, `Odd value ${count}`).waitFor();
  await chooseOfAlarm(page, `Odd value ${count}`, 'Sensor Data');
  await control(page, DeviceDetailsTestIDs.BTN_BACK).waitFor();
  await picture(page, 'alarms-sensor-data');
  // The way back must end at the alarms, not at the machine where the flow began.
  await control(page, DeviceDetailsTestIDs.BTN_BACK).click();
  await expectText(page, 'Asset Alarms');
});
