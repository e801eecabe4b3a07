// Starts one local cloud and waits until it answers.
import { setTimeout as pause } from 'node:timers/promises';
import { endProgram, isEnding, startProgram } from './processes';

export interface RunningCloud {
  url: string;
  port: number;
  /** What it wrote so far, for the message when something fails. */
  output(): string;
  /** Called when it ends without being asked to. */
  onEnd(handler: () => void): void;
  stop(): Promise<void>;
}

/** Port 0 takes any free one. */
export const startLocalCloud = async (
  wantedPort: number,
  environment: Record<string, string> = {},
): Promise<RunningCloud> => {
  const child = startProgram(process.execPath, ['--import', 'tsx', 'local-cloud/main.ts'], {
    stdio: ['ignore', 'pipe', 'pipe'],
    detached: false,
    env: { ...process.env, ...environment, CLOUD_PORT: String(wantedPort) },
  });
  let output = '';
  const keep = (text: Buffer) => void (output = (output + text.toString()).slice(-20_000));
  child.stdout?.on('data', keep);
  child.stderr?.on('data', keep);

  // It says itself where it answers: a request might reach whoever took the port before it.
  const address = () => /answers at (http:\/\/[\d.]+:(\d+))\//.exec(output);
  const giveUpAt = Date.now() + 60_000;
  while (!address()) {
    if (child.exitCode !== null) throw new Error(`The local cloud ended while starting:\n${output}`);
    if (Date.now() > giveUpAt) throw new Error(`The local cloud did not answer within a minute:\n${output}`);
    await pause(100);
  }
  const [, url = '', port] = address() ?? [];
  let onEnd = () => {};
  child.once('exit', () => isEnding() || onEnd());
  return {
    url,
    port: Number(port),
    output: () => output,
    onEnd: handler => void (onEnd = handler),
    stop: () => {
      onEnd = () => {};
      return endProgram(child);
    },
  };
};
