import { createInterface } from 'node:readline';
import type { System } from '../types';
import { openPhone, type PhoneOptions } from './open';

/** Takes commands until `leave`, or until nothing more comes. */
export const runShell = async (system: System, options: PhoneOptions): Promise<void> => {
  const { run, leave } = await openPhone(system, console.log, options);
  const { stdin, stdout } = process;
  const shell = createInterface({ input: stdin, prompt: `${system}> `, ...(stdout.isTTY && { output: stdout }) });
  shell.prompt();
  for await (const line of shell) {
    if (line.trim() === 'leave') break;
    const answer = await run(line).catch((error: Error) => `FAILED: ${error.message}`);
    if (answer) console.log(answer);
    shell.prompt();
  }
  await leave();
};
