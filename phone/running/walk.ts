// A walk: one command a line. The first that fails ends it, and tells what was on the screen.
import { readFileSync } from 'node:fs';
import type { System } from '../types';
import { openPhone, type PhoneOptions } from './open';

const secondsSince = (time: number) => `${((Date.now() - time) / 1000).toFixed(1)} s`;
const indent = (text: string) => text.replace(/^(?=.)/gm, '   ');

/** Each walk gets a phone as new. Answers whether it came to its end. */
export const runWalk = async (
  system: System,
  file: string,
  print: (line: string) => void,
  options: PhoneOptions,
): Promise<boolean> => {
  const started = Date.now();
  const { device, run, leave } = await openPhone(system, print, options);
  const runLine = async (line: string) => {
    const begun = Date.now();
    try {
      const answer = await run(line);
      print(`${line}${line.startsWith('#') ? '' : `  (${secondsSince(begun)})`}`);
      if (answer) print(indent(answer));
      return true;
    } catch (error) {
      print(`${line}\nFAILED: ${error instanceof Error ? error.message : String(error)}`);
      print(`On the screen:\n${device.isRunning() ? indent(await run('look')) : '   no app'}`);
      return false;
    }
  };
  const lines = readFileSync(file, 'utf8').split('\n').filter(Boolean);
  let isFine = true;
  for (const line of lines) if (isFine) isFine = await runLine(line);
  if (isFine && device.faults.length > 0) {
    print('FAILED: It came to its end, but "!!" tells what a phone refuses or nobody has handled');
    isFine = false;
  }
  await leave();
  print(`${file} as ${system}: ${isFine ? 'done' : 'FAILED'} in ${secondsSince(started)}`);
  return isFine;
};
