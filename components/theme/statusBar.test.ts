/*
 * Checks through the recorded phone calls that a look chosen while the bar is covered is held back
 * and applied on uncovering.
 */
import { phoneRecords } from '@/core/phone/records';
import { applyDarkStatusBar, coverStatusBar } from './statusBar';

it('a page over the screens gives the bar back as the screen on top wants it by then', () => {
  const contents = () => phoneRecords.map(({ args: [look] }) => (look as { content: string }).content);
  const uncover = coverStatusBar();
  // Adds no record yet, as the next check shows.
  applyDarkStatusBar();
  expect(contents()).toEqual(['dark']);
  uncover();
  expect(contents()).toEqual(['dark', 'light']);
});
