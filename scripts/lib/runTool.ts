import type { SpawnOptions } from 'node:child_process';
import { startProgram } from './processes';
import type { Outcome } from './report';

/** Runs a program to its end and keeps what it wrote. */
export const runTool = (args: string[], { echo = false, ...options }: SpawnOptions & { echo?: boolean } = {}) =>
  new Promise<{ ok: boolean; output: string }>(resolve => {
    const child = startProgram(process.execPath, args, { ...options, stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    const keep = (text: Buffer) => {
      output += text.toString();
      if (echo) process.stdout.write(text);
    };
    child.stdout?.on('data', keep);
    child.stderr?.on('data', keep);
    child.once('error', error => resolve({ ok: false, output: error.message }));
    child.once('close', code => resolve({ ok: code === 0, output }));
  });

/** A tool that counts as one check: it passes or it doesn't. */
export const oneCheck = async (name: string, args: string[], options?: SpawnOptions): Promise<Outcome> => {
  const { ok, output } = await runTool(args, options);
  return { name, passed: ok ? 1 : 0, failed: ok ? 0 : 1, output };
};
