// phone SYSTEM [options] [walks]: see docs/phone.md.
import { spawn } from 'node:child_process';
import { closeSync, existsSync, mkdirSync, openSync, readFileSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { parseArgs } from 'node:util';
import { createCommands } from './commands.mjs';
import { createPhone } from './phone.mjs';
import { findBundle } from './world/bundle.mjs';
import { startCloud } from './world/cloud.mjs';

const usage = `phone android|ios [--screen 412x915@2.625] [--port N] [--verbose] [WALK...]
phone android|ios open          a phone that stays, until "do leave"
phone android|ios do COMMAND    tells it something`;
const screens = { android: '412x915@2.625', ios: '393x852@3' };

const { values: options, positionals } = parseArgs({
  allowPositionals: true,
  strict: process.argv[3] !== 'do',
  options: {
    screen: { type: 'string' },
    port: { type: 'string' },
    verbose: { type: 'boolean' },
    socket: { type: 'string' },
  },
});
const [system, ...rest] = positionals;
const root = process.cwd();
if (!screens[system] || !existsSync(join(root, 'local-cloud/main.ts'))) {
  console.error(screens[system] ? 'Call it in a checkout of the project.' : usage);
  process.exit(2);
}
const socketPath = join(root, `.cache/phone/${system}.socket`);

const openDevice = async print => {
  const bundle = findBundle(root, system);
  const cloud = await startCloud(root, options.port && Number(options.port));
  process.on('exit', cloud.stop);
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.once(signal, () => process.exit(130));
  const [width, height, scale = 2] = (options.screen ?? screens[system]).split(/[x@]/).map(Number);
  const device = await createPhone({
    root,
    system,
    screen: { width, height, scale },
    cloud,
    bundle,
    print,
    isTalkative: options.verbose,
  });
  await device.start();
  return { device, run: createCommands({ device, root, bundle }) };
};
const leave = async (device, status = 0) => {
  await device.leave();
  process.exit(status);
};
const secondsSince = time => `${((Date.now() - time) / 1000).toFixed(1)} s`;

/** Each walk gets a phone as new; the first line that fails ends it. */
const runWalk = async file => {
  const started = Date.now();
  const { device, run } = await openDevice(console.log);
  console.log(`${file}: the app has started after ${secondsSince(started)}`);
  let isFine = true;
  for (const line of readFileSync(file, 'utf8')
    .split('\n')
    .filter(text => text.trim())) {
    const begun = Date.now();
    try {
      const answer = await run(line);
      console.log(`${line}${line.startsWith('#') ? '' : `  (${secondsSince(begun)})`}${answer ? `\n${answer}` : ''}`);
    } catch (error) {
      isFine = false;
      console.log(
        `${line}\nFAILED: ${error.message}\nOn the screen:\n${device.isRunning() ? await run('look') : 'no app'}`,
      );
      break;
    }
  }
  console.log(
    `${file}: ${isFine ? 'done' : 'FAILED'} in ${secondsSince(started)}, ${device.faults.length} faults told on the way`,
  );
  await device.leave();
  device.cloud.stop();
  return isFine;
};

const runShell = async () => {
  const { device, run } = await openDevice(console.log);
  const shell = createInterface({
    input: process.stdin,
    output: process.stdout.isTTY ? process.stdout : undefined,
    prompt: `${system}> `,
  });
  shell.prompt();
  for await (const line of shell) {
    if (line.trim() === 'leave') break;
    await run(line).then(
      answer => answer && console.log(answer),
      error => console.log(`FAILED: ${error.message}`),
    );
    shell.prompt();
  }
  await leave(device);
};

/** Serves commands of other terminals, one connection each. */
const serve = async () => {
  let print = console.log;
  const { device, run } = await openDevice(text => print(text));
  const work = async (line, socket) => {
    print = text => socket.write(`${text}\n`);
    const answer = await run(line).catch(error => `FAILED: ${error.message}`);
    print = console.log;
    socket.end(answer ? `${answer}\n` : '');
  };
  const server = createServer({ allowHalfOpen: true }, socket => {
    let line = '';
    socket.on('data', text => (line += text));
    socket.on('end', async () => {
      if (line.trim() !== 'leave') return work(line, socket);
      socket.end();
      rmSync(socketPath, { force: true });
      return leave(device);
    });
  });
  rmSync(socketPath, { force: true });
  server.listen(socketPath);
};
/** undefined when no phone is open. */
const sayTo = line =>
  new Promise(resolve => {
    let answer = '';
    const socket = connect({ path: socketPath, allowHalfOpen: true });
    socket.on('error', () => resolve(undefined));
    socket.on('data', text => (answer += text));
    socket.on('end', () => resolve(answer));
    socket.end(line);
  });
const openStaying = async () => {
  if ((await sayTo('')) !== undefined) {
    console.log(`Already open: phone ${system} do look`);
    process.exit(0);
  }
  mkdirSync(join(root, '.cache/phone'), { recursive: true });
  rmSync(socketPath, { force: true });
  const log = openSync(join(root, `.cache/phone/${system}.log`), 'w');
  const child = spawn(
    process.execPath,
    [...process.argv.slice(1).filter(word => word !== 'open'), '--socket', socketPath],
    { detached: true, stdio: ['ignore', log, log] },
  );
  closeSync(log);
  let isOver = false;
  child.on('exit', () => (isOver = true));
  while (!existsSync(socketPath) && !isOver) await new Promise(resolve => setTimeout(resolve, 200));
  console.log(
    isOver ? readFileSync(join(root, `.cache/phone/${system}.log`), 'utf8') : `Open: phone ${system} do look`,
  );
  process.exit(isOver ? 1 : 0);
};

if (options.socket) await serve();
else if (rest[0] === 'open') await openStaying();
else if (rest[0] === 'do') {
  const quote = word => (word.includes('"') ? `'${word}'` : `"${word}"`);
  const quoted = process.argv.slice(4).map(word => (/\s/.test(word) ? quote(word) : word));
  const answer = await sayTo(quoted.join(' '));
  if (answer === undefined) console.error(`No phone is open: phone ${system} open`);
  else process.stdout.write(answer);
  process.exit(answer === undefined || /^FAILED/m.test(answer) ? 1 : 0);
} else if (rest.length > 0) {
  let isFine = true;
  for (const file of rest) isFine = (await runWalk(file)) && isFine;
  process.exit(isFine ? 0 : 1);
} else await runShell();
