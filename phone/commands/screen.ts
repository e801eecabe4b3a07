// What people do with a screen.
import { resolve } from 'node:path';
import { drawScreen } from '../drawing';
import { find, longPatienceMs, waitUntilGone } from '../hands/find';
import { longMs, press, pressTwice, tap } from '../hands/press';
import { scroll } from '../hands/scroll';
import { submit, type } from '../hands/type';
import { look } from '../screen/reading';
import type { Commands, Hands } from './types';

export const screenCommands = ({ device, bundle }: Hands): Commands => ({
  press: {
    args: 'WHAT',
    does: 'a test id (or its end), a text, a label, or /a pattern/',
    run: (...name) => press(device, name.join(' ')),
  },
  tap: { args: 'X Y', does: 'a finger there', run: (x, y) => tap(device, { x: Number(x), y: Number(y) }) },
  hold: { args: 'WHAT', does: 'a long press', run: (...name) => press(device, name.join(' '), longMs) },
  twice: { args: 'WHAT', does: 'a double tap', run: (...name) => pressTwice(device, name.join(' ')) },
  type: {
    args: 'FIELD TEXT',
    does: 'replaces the text of a field',
    run: (field = '', ...text) => type(device, field, text.join(' ')),
  },
  enter: { args: 'FIELD', does: "the keyboard's own button", run: (field = '') => submit(device, field) },
  scroll: {
    args: '[DIRECTION] [POINTS] [WHAT]',
    does: 'down, up, left or right',
    run: (direction, points, ...name) => scroll(device, direction, points, name.join(' ')),
  },
  see: {
    args: 'WHAT',
    does: `waits up to ${longPatienceMs / 1000} s for it`,
    run: (...name) => find(device, name.join(' '), longPatienceMs),
  },
  gone: {
    args: 'WHAT',
    does: 'waits until nobody sees it any more',
    run: (...name) => waitUntilGone(device, name.join(' ')),
  },
  look: {
    args: '[WHAT]',
    does: 'what is on the screen: place, size, text, #test id',
    run: (...name) => look(device.screen, name.join(' ')),
  },
  picture: {
    args: 'FILE.png',
    does: 'draws the screen',
    run: async (file = '') => {
      await device.settle();
      await device.browser.photograph(await drawScreen(device, bundle.pictures), resolve(file));
    },
  },
});
