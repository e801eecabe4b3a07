// The screen as text, for people who look at it in a terminal.
import { findAll } from './finding';
import type { Screen } from './index';
import { textOf } from './spans';
import { isSeen, visibleMiddle } from './touching';
import { isField, isPage, isText, shownIn, type PlacedView } from './views';

/** The kit names the inner parts of its buttons by the button's own id. */
const partOfKit = /-(container|content|text|(root|outer|inner)-layer)(-outer-layer)?$/;
const isIcon = (text: string) => /^[\ue000-\uf8ff\u{f0000}-\u{fffff}]$/u.test(text);

const wordsOf = (view: PlacedView) => {
  if (isField(view)) return `[${shownIn(view)}]`;
  if (isPage(view)) return '(web page)';
  const text = isText(view) ? textOf(view) : '';
  return isIcon(text) ? '' : text.replace(/\n/g, ' / ');
};
const idOf = ({ props }: PlacedView) => (props.testID && !partOfKit.test(props.testID) ? props.testID : '');

/** What somebody could read or press now. */
const isReadable = (screen: Screen, view: PlacedView) => {
  if (!wordsOf(view) && !idOf(view)) return false;
  const point = visibleMiddle(view, screen.phone.screen);
  return point !== undefined && isSeen(screen, view, point);
};

const lineOf = (view: PlacedView) => {
  const { pageX, pageY, width, height } = view.box;
  const frame = `${Math.round(pageX)},${Math.round(pageY)} ${Math.round(width)}x${Math.round(height)}`;
  return `${frame.padEnd(18)} ${wordsOf(view)}${idOf(view) && `  #${idOf(view)}`}`;
};

/** Everything on it, or only what has the name, seen or not; from top to bottom. */
export const look = (screen: Screen, name: string): string => {
  const views = name ? findAll(screen, name) : screen.all().filter(view => isReadable(screen, view));
  const fromTop = [...views].sort((a, b) => a.box.pageY - b.box.pageY || a.box.pageX - b.box.pageX);
  return fromTop.map(lineOf).join('\n') || '(nothing)';
};
