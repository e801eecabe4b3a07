// What a phone tells the people in front of it.
import { makeSourceNames } from './world/sourceNames';
import type { Handlers } from './world/wire';

const shownSigns = 1500;
const warning = 2;

/** isTalkative: also the app's log and its requests. */
export const makeVoice = (print: (line: string) => void, mapFile: string, isTalkative: boolean) => {
  const named = makeSourceNames(mapFile);
  const told = new Set<string>();
  /** Each once: many come with every frame. */
  const warn = (text: string) => {
    const line = `!! ${named(text)}`;
    if (!told.has(line)) print(line);
    told.add(line);
    return line;
  };
  const faults: string[] = [];
  const complain = (text: string) => void faults.push(warn(text));
  const say = (text: string) => print(`   ${text}`);
  const handlers: Handlers = {
    log: say,
    fault: complain,
    /** The app tells of a failure by itself, and goes on. */
    report: (text: string) => void warn(text),
    console: ({ text, level }: { text: string; level: number }) => {
      if (isTalkative || level >= warning) say(named(text.slice(0, shownSigns)));
    },
  };
  return {
    handlers,
    /** What phones refuse, and what nobody has handled. */
    faults,
    complain,
    whisper: (text: string) => isTalkative && say(text),
  };
};
