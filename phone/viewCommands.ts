// What React asks of single native views, and who has the keyboard.
import type { Screen } from './screen';
import type { SendEvent } from './screen/nativeEvents';
import { isPage, isPlaced, type View } from './screen/views';
import type { PhoneBrowser } from './world/browser';

interface ViewCommand {
  tag: number;
  command: string;
  args?: unknown[];
}
const farthest = 1e9;

export const makeViewCommands = (screen: Screen, sendEvent: SendEvent, browser: PhoneBrowser) => {
  let focused: number | undefined;
  /** Gives the keyboard to a field, or to none. */
  const focus = (tag?: number) => {
    if (focused === tag) return;
    const last = focused;
    focused = tag;
    if (last !== undefined) {
      sendEvent(last, 'topEndEditing', { text: screen.view(last)?.typed ?? '' }, true);
      sendEvent(last, 'topBlur', {}, true);
    }
    if (tag !== undefined) sendEvent(tag, 'topFocus', {}, true);
  };
  const scroll = (view: View, x: number, y: number) => isPlaced(view) && screen.scrollTo(view, { x, y });
  const commands: Record<string, (view: View, args: unknown[]) => unknown> = {
    focus: ({ tag }) => focus(tag),
    blur: () => focus(),
    scrollTo: (view, [x, y]) => scroll(view, Number(x), Number(y)),
    scrollToEnd: view => (view.props.horizontal ? scroll(view, farthest, 0) : scroll(view, 0, farthest)),
    setTextAndSelection: ({ tag }, [, text]) => typeof text === 'string' && screen.change(tag, { typed: text }),
  };
  const run = ({ tag, command, args = [] }: ViewCommand) => {
    const view = screen.view(tag);
    if (view && isPage(view)) void browser.command(tag, command, args.map(String));
    else if (view) commands[command]?.(view, args);
  };
  return { focus, run };
};
