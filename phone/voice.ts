// What a phone tells the people in front of it.
import { makeSourceNames } from './world/sourceNames';
import type { Handlers } from './world/wire';

const shownSigns = 1500;
const warning = 2;

/** isTalkative: also the app's log and its requests. */
export const makeVoice = (print: (line: string) => void, mapFile: string, isTalkative: boolean) => {
  const named = makeSourceNames(mapFile);
  const faults: string[] = [];
  /** Each fault once: many come with every frame. */
  const complain = (text: string) => {
    const fault = named(text);
    if (!faults.includes(fault)) print(`!! ${fault}`);
    faults.push(fault);
  };
  const say = (text: string) => print(`   ${text}`);
  const handlers: Handlers = {
    log: say,
    fault: complain,
    console: ({ text, level }: { text: string; level: number }) => {
      if (isTalkative || level >= warning) say(named(text.slice(0, shownSigns)));
    },
  };
  return { handlers, faults, complain, whisper: (text: string) => isTalkative && say(text) };
};
