// The alarm list as flows use it.
import type { Page } from 'playwright-core';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { AlarmCardTestIDs } from '@/features/alarms/testIds';
import type { Cloud } from './cloud';
import { sidebar } from './menu';
import { control, eventually, expectText, longPress } from './page';

const card = AlarmCardTestIDs.ALARM_CARD;

export const alarmCards = (page: Page) =>
  page.locator(`[data-testid^="${card}/"]:not([data-testid*="/MENU"])`).filter({ visible: true });

export const alarmCard = (page: Page, name: string) => control(page, `${card}/${convertToUpperCaseAndReplace(name)}`);

/** Raises alarms of a sensor until one leads there: the local cloud gives each another way out. */
export const alarmLeadingTo = (cloud: Cloud, target: string, deviceId: number): Promise<string> => {
  let count = 0;
  return eventually(`an alarm that leads to ${target}`, async () => {
    count += 1;
    const name = `Odd noise ${count}`;
    const alarm = (await cloud.post('alarms', { device_id: deviceId, name })) as { redirect_url_type?: string };
    return alarm.redirect_url_type === target ? name : undefined;
  });
};

/** On a tablet, where the sidebar stands open. */
export const openAlarms = async (page: Page, kind: 'ASSET' | 'SENSOR' = 'ASSET') => {
  const group = sidebar(page, 'ALARMS_ITEM').getByRole('button').first();
  if ((await group.getAttribute('aria-expanded')) !== 'true') await group.click();
  await sidebar(page, `ALARMS_ITEM/${kind}`).click();
  await expectText(page, kind === 'ASSET' ? 'Asset Alarms' : 'Sensor Alarms');
  await alarmCards(page).first().waitFor();
};

export const selectAlarm = (page: Page, name: string) => longPress(alarmCard(page, name));

/** An entry of the card's menu, such as "Alarm Notes". */
export const chooseOfAlarm = async (page: Page, name: string, entry: string) => {
  await control(page, `${card}/${name}/MENU`).click();
  await control(page, `${card}/${name}/MENU/${entry}`).click();
};

/** How many open alarms the row above the list shows. */
export const countOf = async (page: Page, severity: string): Promise<number> => {
  const text = await eventually(`a count of ${severity}`, async () => {
    const shown = await control(page, `SEVERITY/${severity}`).textContent();
    return shown && /^\d+$/.test(shown) ? shown : undefined;
  });
  return Number(text);
};
