// A phone that stays in the background and is told what to do from any terminal: one connection for each command.
import { spawn } from 'node:child_process';
import { closeSync, existsSync, mkdirSync, openSync, readFileSync, rmSync } from 'node:fs';
import { createServer, type Socket } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import type { System } from '../types';
import { openPhone, type PhoneOptions } from './open';
import { folder, sayTo, socketOf } from './talk';

const logOf = (system: System) => `${folder}/${system}.log`;

/** Until `leave` ends this program. */
export const serve = async (system: System, options: PhoneOptions): Promise<never> => {
  // What comes while nobody asks goes to the log.
  let print = console.log;
  const { run, leave } = await openPhone(system, text => print(text), options);
  const answerTo = async (socket: Socket, line: string) => {
    print = text => void socket.write(`${text}\n`);
    const answer = await run(line).catch((error: Error) => `FAILED: ${error.message}`);
    print = console.log;
    socket.end(answer && `${answer}\n`);
  };
  const path = socketOf(system);
  const end = async (socket: Socket) => {
    socket.end();
    rmSync(path, { force: true });
    await leave();
    process.exit(0);
  };
  const server = createServer({ allowHalfOpen: true }, socket => {
    let line = '';
    // Whoever asked may go before the answer is complete.
    socket.on('error', () => undefined);
    socket.on('data', text => (line += text.toString()));
    socket.on('end', () => void (line.trim() === 'leave' ? end(socket) : answerTo(socket, line)));
  });
  rmSync(path, { force: true });
  server.listen(path);
  return new Promise(() => undefined);
};

/** Starts it; ends with what it wrote when that fails. */
export const openStaying = async (system: System, args: string[]): Promise<void> => {
  if ((await sayTo(system, '')) !== undefined) return console.log('It is open already.');
  mkdirSync(folder, { recursive: true });
  rmSync(socketOf(system), { force: true });
  const log = openSync(logOf(system), 'w');
  const command = ['--import', 'tsx', 'phone/main.ts', system, 'serve', ...args];
  const child = spawn(process.execPath, command, { detached: true, stdio: ['ignore', log, log] });
  closeSync(log);
  while (!existsSync(socketOf(system)) && child.exitCode === null) await pause(200);
  if (child.exitCode !== null) throw new Error(readFileSync(logOf(system), 'utf8'));
  child.unref();
  return console.log(`Open: npm run phone -- ${system} do look`);
};
