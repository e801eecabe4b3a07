// How the alarm list feels with 5,000 open alarms on a phone that is four times slower than this machine.
import type { Browser, Page } from 'playwright-core';
import { alarmCards } from '@/e2e/harness/alarms';
import { openMenu } from '@/e2e/harness/menu';
import { control } from '@/e2e/harness/page';
import { exposeStore, type StorePage } from '@/e2e/harness/store';
import type { RootState } from '@/core/store';
import {
  AlarmCardTestIDs,
  AlarmsFilterScreenComponentsTestIDs as FilterParts,
  AlarmsScreenTestIDs as Ids,
  FilterFieldsTestIDs as Fields,
} from '@/features/alarms/testIds';
import { withLargeWorld } from './inBrowser/largeWorld';
import { mark, workBetweenMarks } from './inBrowser/mainThread';
import { scriptMs } from './inBrowser/scriptMs';
import { scrollFrames } from './inBrowser/scrollFrames';
import { untilDrawn } from './inBrowser/untilDrawn';
import { median } from './lib/median';

const slowdown = 4;
const sidebar = 'SRC/CONFIG/SIDEBAR';

/** Marks the moment when the answer of that path has arrived, and the first frame with a card after it. */
const markAnswer = (path: string) => `(() => {
  const ask = window.fetch;
  window.fetch = async (...request) => {
    const answer = await ask(...request);
    if (!String(request[0]?.url ?? request[0]).includes('${path}')) return answer;
    const text = await answer.text();
    ${mark};
    const look = () => {
      if (!document.querySelector('[data-testid^="${AlarmCardTestIDs.ALARM_CARD}/"]')?.checkVisibility()) return requestAnimationFrame(look);
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => { ${mark}; window.isAlarmListDrawn = true; };
      port2.postMessage(0);
    };
    requestAnimationFrame(look);
    window.fetch = ask;
    return Object.assign(answer, { text: async () => text });
  };
})()`;

const newsCount = 500;

/** News of alarms that are listed already, most of them out of sight. */
const news = (page: Page, occurrences: number) =>
  page.evaluate(
    ([messages, count]) => {
      const { appStore } = window as unknown as StorePage;
      const { alarmList } = (appStore.getState() as RootState).features.alarms.alarmsList;
      const step = Math.floor(alarmList.length / messages!);
      return Array.from({ length: messages! }, (_, place) => {
        const alarms = [{ ...alarmList[place * step], occurrence_count: count }];
        return { module: 'alarms-list', action: 'update', payload: { alarms } };
      });
    },
    [newsCount, occurrences],
  );

const measure = async (page: Page, browser: Browser, cloudUrl: string) => {
  const timesOf = async (run: () => Promise<unknown>, work?: 'FunctionCall') =>
    (await workBetweenMarks(browser, page, run, work)).map(ms => ms * slowdown);

  await openMenu(page);
  await page.getByTestId(`${sidebar}/ALARMS_ITEM`).getByRole('button').first().click();
  await page.waitForTimeout(1000);
  const [first = 0] = await timesOf(async () => {
    await page.evaluate(markAnswer('no_diagnosis'));
    await page.getByTestId(`${sidebar}/ALARMS_ITEM/ASSET`).click();
    await page.waitForFunction('window.isAlarmListDrawn');
  });
  console.log(`the first cards stand ${first.toFixed(0)} ms after the answer (goal: 300)`);
  await alarmCards(page).first().waitFor();
  await page.waitForTimeout(2000);

  console.log(`scrolling: ${await scrollFrames(page)}`);

  await control(page, Ids.BTN_SEARCH).click();
  await page.waitForTimeout(1000);
  const text = 'vibration';
  const [typing = 0, result = 0] = await timesOf(async () => {
    await page.evaluate(mark);
    await control(page, Ids.SEARCH_BAR).pressSequentially(text, { delay: 150 });
    await page.evaluate(mark);
    await page.waitForTimeout(1500);
    await page.evaluate(mark);
  }, 'FunctionCall');
  const key = (typing / text.length).toFixed(1);
  console.log(
    `a key press in the search: ${key} ms of script (goal: 16); then the alarms found: ${result.toFixed(0)} ms`,
  );
  await control(page, `${Ids.SEARCH_BAR}/BTN_CLEAR_SEARCH`).click();
  await page.waitForTimeout(1500);

  await exposeStore(page);
  const tell = async (count: number) => {
    const frames = await news(page, count);
    // Counted without notes of each single call: for hundreds of short ones they cost as much as the calls.
    const told = await scriptMs(page, async () => {
      await fetch(`${cloudUrl}/control/websockets`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ kind: 'device', action: 'send', frames }),
      });
      await page.waitForTimeout(1500);
    });
    return told * slowdown;
  };
  const firstNews = await tell(100);
  const laterNews: number[] = [];
  for (const count of [101, 102, 103, 104, 105]) laterNews.push(await tell(count));
  console.log(
    `${newsCount} messages about alarms: ${firstNews.toFixed(0)} ms of script at first, then ${median(laterNews).toFixed(0)} ms (goal: 100)`,
  );

  await control(page, Ids.BTN_FILTER).click();
  await page.waitForTimeout(2000);
  const openings: number[] = [];
  for (let run = 0; run < 5; run += 1) {
    const search = `${FilterParts.PATH_FILTER}/SEARCH_BAR`;
    openings.push(
      ...(await timesOf(() => untilDrawn(page, search, () => control(page, Fields.PATH_FILTER_FIELD).click()))),
    );
    await page.waitForTimeout(1500);
    await page.getByText('Done').filter({ visible: true }).first().click();
    await page.waitForTimeout(1500);
  }
  console.log(`the tree of 1,000 groups opens in ${median(openings).toFixed(0)} ms (goal: 150)`);
};

void withLargeWorld({ width: 412, height: 915 }, measure);
