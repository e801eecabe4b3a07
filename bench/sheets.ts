// What the sheet, its search field and a tree of 10,110 places cost, in a browser slowed four times.
import type { Locator, Page } from 'playwright-core';
import { scriptMs } from './inBrowser/scriptMs';
import { withSlowShowroom } from './inBrowser/slowShowroom';
import { median, medianOf } from './lib/median';

const runs = 9;
/**
 * Ten characters: the time of typing them all is divided by this length to give the cost of one
 * key.
 */
const keys = 'sensor 3.3';
const part = (page: Page, name: string) => page.getByTestId(`SHOWROOM/${name}`);

// Wait after a press, because it starts work that runs a moment later.
const settleMs = 350;

/** From the press until a frame shows the sheet's title. */
const firstFrameMs = (page: Page) =>
  page.evaluate(async () => {
    // Pressed and timed within the page, so that the way from the test to the browser is not
    // counted.
    const field = document.querySelector<HTMLElement>('[data-testid="SHOWROOM/FIELD_UNIT"]');
    const started = performance.now();
    field?.click();
    return new Promise<number>(done => {
      const look = () => {
        const button = document.querySelector('[data-testid="BOTTOM_SHEET/DISMISS"]');
        // The button may already be in the document while the sheet still waits below the window.
        // It counts once its top is above the lower edge: in a window 800 high, a top of 800 does
        // not count and 799 does.
        if (button && button.getBoundingClientRect().top < window.innerHeight) done(performance.now() - started);
        else requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    });
  });

const print = (what: string, ms: number, goal: number) =>
  console.log(`${what}: ${ms.toFixed(1)} ms (goal: under ${goal})`);

void withSlowShowroom(async open => {
  const sheets = await open('sheets');
  const firstFrame = await medianOf(runs, async () => {
    const ms = await firstFrameMs(sheets);
    await part(sheets, 'UNIT/g').click();
    // The old sheet must be gone before the next run, or its button would be found at the first
    // look and the time would be far too short.
    await part(sheets, 'UNIT/g').waitFor({ state: 'detached' });
    return ms;
  });
  print('a sheet, from the press to its first frame', firstFrame, 100);

  // By place and by time: looking for an element would run script of its own.
  const placeOf = async (element: Locator) => {
    const box = await element.boundingBox();
    if (!box) throw new Error('The tree is not on the page');
    return [box.x + box.width / 2, box.y + box.height / 2] as const;
  };
  const costOfPress = (page: Page, [x, y]: readonly [number, number]) =>
    scriptMs(page, async () => {
      // The wait belongs to what is measured, so that work begun shortly after the press is
      // counted with it.
      await page.mouse.click(x, y);
      await page.waitForTimeout(settleMs);
    });

  const tree = await open('tree');
  // Both places are read once, before any press. They hold for all runs only while these two rows
  // stay where they are.
  const branch = await placeOf(tree.getByTestId('EXPAND/1.1'));
  const box = await placeOf(tree.getByRole('checkbox').nth(1));
  // Each press undoes the one before, so the median is taken over openings and closings together.
  print('a branch of the tree opens or closes, script', await medianOf(runs, () => costOfPress(tree, branch)), 50);
  print('a tick in the tree, 11 rows of it in view, script', await medianOf(runs, () => costOfPress(tree, box)), 50);

  const keyTimes: number[] = [];
  const search = await medianOf(runs, async () => {
    await part(tree, 'TREE').click();
    // Typing is timed apart from the 700 ms that follow, in which the search itself runs. The
    // median of typing is kept aside here, as each run can return only one number: 60 ms for the
    // ten keys would print as 6 ms a key.
    keyTimes.push(await scriptMs(tree, () => tree.keyboard.type(keys, { delay: 40 })));
    const ms = await scriptMs(tree, () => tree.waitForTimeout(700));
    await part(tree, 'TREE/BTN_CLOSE').click();
    await tree.waitForTimeout(settleMs);
    return ms;
  });
  print('a key press in the search field, script', median(keyTimes) / keys.length, 8);
  print('the search itself with its new rows, script', search, 50);
});
