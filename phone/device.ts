// One phone: its storage, network and radio stay while the app on it starts and ends.
import { setTimeout as pause } from 'node:timers/promises';
import { startEngine, type Engine } from './engine';
import { prepared, startFailure, waitForFirstSight } from './firstSight';
import { createScreen, type Screen } from './screen';
import { makeTurning } from './turning';
import type { Commit, Opening, PhoneFacts, PropChange } from './types';
import { makeViewCommands } from './viewCommands';
import { makeVoice } from './voice';
import { createBrowser } from './world/browser';
import { createCloudLink, type PushFrame } from './world/cloudLink';
import { readContracts } from './world/contracts';
import { language } from './world/language';
import { createNetwork } from './world/network';
import { createNotices } from './world/notices';
import { createStorage } from './world/storage';
import type { Handlers, Tell } from './world/wire';

interface Options {
  phone: PhoneFacts;
  /** The app's, as this phone runs it, and the file that names its sources. */
  code: string;
  map: string;
  cloudPort: number;
  print: (line: string) => void;
  isTalkative: boolean;
}

export const createDevice = async ({ phone, code, map, cloudPort, print, isTalkative }: Options) => {
  const contracts = prepared(() => readContracts(phone.system));
  const voice = makeVoice(print, map, isTalkative);
  let engine: Engine | undefined;
  let screen: Screen;
  let views: ReturnType<typeof makeViewCommands>;
  let movingUntil = 0;
  /** By tag of a view: the handler of its gesture. */
  const gestures = new Map<number, number>();
  const tell: Tell = (what, data) => engine?.tell(what, data);
  const sendEvent = (tag: number, type: string, payload: object, isDiscrete = false) =>
    tell('event', { tag, type, payload, isDiscrete });

  const { files, handlers: storage } = await createStorage(phone);
  const network = createNetwork({ isAndroid: phone.isAndroid, cloudPort, files, tell, log: voice.whisper });
  const browser = createBrowser({ phone, tell, complain: print });
  const notices = createNotices();
  const onPush = (frame: PushFrame) => {
    if (frame.kind === 'push' && frame.mode === 'background') notices.show(frame.message);
    if (frame.kind === 'link') void open(frame.url);
    else if (engine || frame.mode !== 'tap') tell('push', frame);
    else void start({ openedByPush: frame.message });
  };
  const link = createCloudLink(cloudPort, tell, onPush);

  const turning = makeTurning(phone, () => {
    tell('turn', { screen: phone.screen, insets: phone.insets });
    screen.turned();
  });

  const handlers: Handlers = {
    ...storage,
    ...network.handlers,
    ...link.handlers,
    ...notices.handlers,
    ...language,
    ...voice.handlers,
    commit: (commit: Commit) => screen.commit(commit),
    props: (changes: PropChange[]) => screen.move(changes),
    box: (tag: number) => screen.boxOf(tag),
    scrolled: (tag: number) => [screen.view(tag)?.scrolled?.x ?? 0, screen.view(tag)?.scrolled?.y ?? 0],
    moving: (ms: number) => (movingUntil = Math.max(movingUntil, Date.now() + ms)),
    gesture: ({ tag, view }: { tag: number; view: number }) => gestures.set(view, tag),
    lockedTo: turning.lock,
    crash: (text: string) => {
      voice.complain(`This ends the app: ${text}`);
      void end();
    },
    /** Whoever waits for it lets the app go on meanwhile. */
    breath: () => null,
    command: (command: Parameters<typeof views.run>[0]) => views.run(command),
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
  const isRunning = () => engine !== undefined;
  const start = async (opening: Opening = {}) => {
    if (engine) throw new Error('The app runs already');
    gestures.clear();
    // What another life of the app had locked is free again.
    turning.lock(null);
    screen = await createScreen(phone, sendEvent, browser.show);
    views = makeViewCommands(screen, sendEvent, browser);
    const onEnd = (reason: string) => {
      engine = undefined;
      voice.complain(`The app has ended by itself: ${reason}`);
    };
    const known = voice.faults.length;
    engine = startEngine({ code, facts: { phone: { ...phone, ...opening }, contracts }, handlers, onEnd });
    const faults = () => voice.faults.slice(known);
    await waitForFirstSight(() => !isRunning() || screen.all().length > 0, faults);
    await settle(700);
    if (!isRunning()) throw startFailure(faults());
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

  /** Answers whether there was one. */
  const tapNotice = async () => {
    const notice = notices.takeLast();
    if (!notice) return false;
    if (!engine) await start({ openedByPush: notice.push });
    else if (notice.push) tell('push', { mode: 'tap', message: notice.push });
    if (!notice.push) tell('tapNotice', notice);
    await settle(1000);
    return true;
  };

  return {
    phone,
    network,
    browser,
    files,
    gestures,
    tell,
    sendEvent,
    settle,
    start,
    end,
    open,
    tapNotice,
    get screen() {
      return screen;
    },
    isRunning,
    faults: voice.faults,
    focus: (tag?: number) => views.focus(tag),
    /** From now on the user refuses this right. */
    refuse: (right: string) => {
      phone.refused.push(right);
      tell('refuse', right);
    },
    turn: () => {
      tell('held', turning.turn());
      return settle();
    },
    leave: async () => {
      await end();
      await link.close();
      await browser.close();
    },
  };
};

export type Device = Awaited<ReturnType<typeof createDevice>>;
