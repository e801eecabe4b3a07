// One phone: its storage, network and radio stay while the app on it starts and ends.
import { setTimeout as pause } from 'node:timers/promises';
import type { PhoneBundle } from '@/scripts/lib/phoneBundles';
import { startEngine, type Engine } from './engine';
import { insetsOf } from './facts';
import { createScreen, type Screen } from './screen';
import { isPlaced, type View } from './screen/views';
import type { Commit, Opening, PhoneFacts, PropChange } from './types';
import { createBrowser } from './world/browser';
import { createCloudLink, type PushFrame } from './world/cloudLink';
import { readContracts } from './world/contracts';
import { language } from './world/language';
import { createNetwork } from './world/network';
import { makeSourceNames } from './world/sourceNames';
import { createStorage } from './world/storage';
import type { Handlers, Tell } from './world/wire';

interface Options {
  phone: PhoneFacts;
  bundle: PhoneBundle;
  /** The app's, as this phone runs it. */
  code: string;
  cloudPort: number;
  print: (line: string) => void;
  /** Shows the app's log and its requests. */
  isTalkative?: boolean;
}
interface ViewCommand {
  tag: number;
  command: string;
  args?: unknown[];
}

export const createDevice = async ({ phone, bundle, code, cloudPort, print, isTalkative }: Options) => {
  const contracts = readContracts(phone.system);
  const named = makeSourceNames(bundle.map);
  const whisper = (text: string) => isTalkative && print(`   ${text}`);
  const faults: string[] = [];
  /** Each fault once: many come with every frame. */
  const complain = (text: string) => {
    const line = named(text);
    if (!faults.includes(line)) print(`!! ${line}`);
    faults.push(line);
  };

  let engine: Engine | undefined;
  let screen: Screen;
  let focused: View | undefined;
  let movingUntil = 0;
  /** By tag of a view: the handler of its gesture. */
  const gestures = new Map<number, number>();
  const tell: Tell = (what, data) => engine?.tell(what, data);
  const sendEvent = (tag: number, type: string, payload: object, isDiscrete = false) =>
    tell('event', { tag, type, payload, isDiscrete });

  const storage = await createStorage(phone);
  const network = createNetwork({ isAndroid: phone.isAndroid, cloudPort, files: storage.files, tell, log: whisper });
  const browser = createBrowser({ phone, tell, complain: print });
  const onPush = (frame: PushFrame) => {
    if (frame.kind === 'link') void open(frame.url);
    else if (engine || frame.mode !== 'tap') tell('push', frame);
    else void start({ openedByPush: frame.message });
  };
  const link = createCloudLink(cloudPort, tell, onPush);

  /** Gives the keyboard to a field, or to none. */
  const focus = (view?: View) => {
    if (focused?.tag === view?.tag) return;
    const last = focused;
    focused = view;
    if (last) {
      sendEvent(last.tag, 'topEndEditing', { text: screen.view(last.tag)?.typed ?? '' }, true);
      sendEvent(last.tag, 'topBlur', {}, true);
    }
    if (view) sendEvent(view.tag, 'topFocus', {}, true);
  };
  const scrollView = (tag: number, x: number, y: number) => {
    const view = screen.view(tag);
    if (isPlaced(view)) screen.scrollTo(view, { x, y });
  };
  /** What React asks of single views. */
  const viewCommands: Record<string, (view: View, args: unknown[]) => void> = {
    focus: view => focus(view),
    blur: () => focus(),
    scrollTo: ({ tag }, [x, y]) => scrollView(tag, Number(x), Number(y)),
    scrollToEnd: ({ tag, props }) => scrollView(tag, props.horizontal ? 1e9 : 0, props.horizontal ? 0 : 1e9),
    setTextAndSelection: ({ tag }, [, text]) => typeof text === 'string' && screen.change(tag, { typed: text }),
  };
  const handlers: Handlers = {
    ...storage.handlers,
    ...network.handlers,
    ...link.handlers,
    ...language,
    log: (text: string) => print(`   ${text}`),
    fault: complain,
    console: ({ text, level }: { text: string; level: number }) =>
      (isTalkative || level > 1) && print(`   ${named(text.slice(0, 1500))}`),
    commit: (commit: Commit) => screen.commit(commit),
    props: (changes: PropChange[]) => screen.move(changes),
    box: (tag: number) => screen.boxOf(tag),
    scrolled: (tag: number) => [screen.view(tag)?.scrolled?.x ?? 0, screen.view(tag)?.scrolled?.y ?? 0],
    moving: (ms: number) => (movingUntil = Math.max(movingUntil, Date.now() + ms)),
    gesture: ({ tag, view }: { tag: number; view: number }) => gestures.set(view, tag),
    command: ({ tag, command, args = [] }: ViewCommand) => {
      const view = screen.view(tag);
      if (view?.view === 'RNCWebView') void browser.command(tag, command, args.map(String));
      else if (view) viewCommands[command]?.(view, args);
    },
  };

  /** Until nothing changes, moves or loads any more; what never rests is left alone after a while. */
  const settle = async (quietMs = 300, limitMs = 6000) => {
    const begun = Date.now();
    const isQuiet = () =>
      Date.now() - Math.max(begun, screen.quietSince()) > quietMs &&
      network.pending() === 0 &&
      Date.now() > movingUntil;
    while (Date.now() < begun + limitMs && !isQuiet()) await pause(30);
  };
  const start = async (opening: Opening = {}) => {
    if (engine) throw new Error('The app runs already');
    gestures.clear();
    focused = undefined;
    screen = await createScreen(phone, sendEvent, browser.show);
    const onEnd = (reason: string) => {
      engine = undefined;
      complain(`The app has ended by itself: ${reason}`);
    };
    engine = startEngine({ code, facts: { phone: { ...phone, ...opening }, contracts }, handlers, onEnd });
    await settle(700);
  };
  const end = async () => {
    const ending = engine;
    engine = undefined;
    await ending?.end();
    network.closeAll();
    await link.closeRadio();
    await browser.closePages();
  };
  const open = async (url: string) => {
    if (!engine) return start({ openedBy: url });
    tell('link', url);
    return settle(1000);
  };

  return {
    phone,
    faults,
    network,
    browser,
    files: storage.files,
    gestures,
    tell,
    sendEvent,
    focus,
    settle,
    start,
    end,
    open,
    get screen() {
      return screen;
    },
    isRunning: () => engine !== undefined,
    /** From now on the user refuses this right. */
    refuse: (right: string) => {
      phone.refused.push(right);
      tell('refuse', right);
    },
    turn: async () => {
      const { width, height, scale } = phone.screen;
      phone.screen = { width: height, height: width, scale };
      phone.insets = insetsOf(phone.isAndroid, phone.screen);
      tell('turn', { screen: phone.screen, insets: phone.insets });
      screen.turned();
      await settle();
    },
    leave: async () => {
      await end();
      await link.close();
      await browser.close();
    },
  };
};

export type Device = Awaited<ReturnType<typeof createDevice>>;
