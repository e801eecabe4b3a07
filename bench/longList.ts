// How smoothly a list of 10,000 cards scrolls, and what a key press in a field costs, in a browser slowed four times.
import { scriptMs } from './inBrowser/scriptMs';
import { scrollFrames } from './inBrowser/scrollFrames';
import { withSlowShowroom } from './inBrowser/slowShowroom';

const text = 'ada.admin@acme.test';

void withSlowShowroom(async open => {
  console.log(`10,000 cards: ${await scrollFrames(await open('list', 1))}`);

  const page = await open('inputs');
  const field = page.getByTestId('SHOWROOM/EMAIL');
  await field.click();
  const typing = await scriptMs(page, () => field.pressSequentially(text, { delay: 100 }));
  console.log(`a key press in a field of a form: ${(typing / text.length).toFixed(1)} ms of script (goal: under 8)`);
});
