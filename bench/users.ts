// How the users screen feels with 1,000 users and 1,000 groups on a phone that is four times slower than this machine.
import type { Browser, Page } from 'playwright-core';
import { control } from '@/e2e/harness/page';
import { UserListTestIDs as Ids } from '@/features/org-settings/users/testIds';
import { withLargeWorld } from './inBrowser/largeWorld';
import { mark, workBetweenMarks } from './inBrowser/mainThread';
import { untilDrawn } from './inBrowser/untilDrawn';
import { median } from './lib/median';

/**
 * The browser runs at full speed here and its work is multiplied afterwards: 50 ms measured count
 * as 200.
 */
const slowdown = 4;
const sidebar = 'SRC/CONFIG/SIDEBAR';
const card = (place: number) => `${Ids.USER_CARD}/${place}`;
const lastField = (place: number) => `${Ids.USER_CARD}/${place}/ROLES`;

const measure = async (page: Page, browser: Browser) => {
  // Takes the first stretch between two marks, so the run has to see to its marks, as the typing
  // below does itself. Without a stretch the result is 0. With 'FunctionCall' only script is
  // counted.
  const timeOf = async (run: () => Promise<unknown>, work?: 'FunctionCall') =>
    ((await workBetweenMarks(browser, page, run, work))[0] ?? 0) * slowdown;

  // The menu group is opened and left to settle before the clock starts, so that only the press on
  // the users item and the drawing up to the first card are counted.
  const openList = async () => {
    await page.getByTestId(`${sidebar}/ORGANIZATION_ITEM`).getByRole('button').first().click();
    await page.waitForTimeout(1000);
    const time = await timeOf(() =>
      untilDrawn(page, card(0), () => page.getByTestId(`${sidebar}/ORGANIZATION_ITEM/USERS`).click()),
    );
    await page.waitForTimeout(2000);
    return time;
  };
  // Kept apart from the later openings, because the first one may do work that need not be done
  // again.
  const first = await openList();
  const later: number[] = [];
  for (let run = 0; run < 5; run += 1) {
    // Leaves the list, so that the next opening has to draw it again.
    await page.getByTestId(`${sidebar}/DEVICE_ITEM`).click();
    await page.waitForTimeout(1000);
    later.push(await openList());
  }
  console.log(`the list opens in ${first.toFixed(0)} ms at first, then in ${median(later).toFixed(0)} ms (goal: 300)`);

  const cards: number[] = [];
  // Another card each time, because one that was pressed before would already stand open. The time
  // ends when the card's roles field is drawn.
  for (const place of [1, 2, 3, 4, 5]) {
    cards.push(
      await timeOf(() =>
        untilDrawn(page, lastField(place), () => page.getByTestId(card(place)).click({ position: { x: 30, y: 20 } })),
      ),
    );
    await page.waitForTimeout(1000);
  }
  console.log(`a card opens in ${median(cards).toFixed(0)} ms (goal: 100)`);

  await control(page, Ids.BTN_SEARCH).click();
  await page.waitForTimeout(1000);
  const text = 'alma.albers';
  // The marks stand right around the typing, so opening the search stays out of it. The eleven
  // characters share the sum: 110 ms would print as 10 ms a key.
  const typing = await timeOf(async () => {
    await page.evaluate(mark);
    await control(page, Ids.BTN_SEARCH).pressSequentially(text, { delay: 150 });
    await page.evaluate(mark);
  }, 'FunctionCall');
  console.log(`a key press in the search: ${(typing / text.length).toFixed(1)} ms of script (goal: 16)`);
};

void withLargeWorld({ width: 1280, height: 800 }, measure);
