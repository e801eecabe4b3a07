// The app's code as phones' app packages hold it, built once for each state of the sources.
import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { makeBridgePage } from './bridgePage';
import { needPhoneSettings } from './phoneSettings';
import type { Outcome } from './report';
import { runTool } from './runTool';
import { fingerprintOfSources } from './sources';

export interface PhoneBundle {
  code: string;
  map: string;
  /** The files of all pictures that it brings. */
  pictures: string[];
}

const folderOf = (system: string) => join('.cache/phone', system);
/** A phone that runs still reads its own when the next one is made. */
const keptBundles = 3;

const forgetOld = (folder: string) =>
  readdirSync(folder)
    .map(name => join(folder, name))
    .sort((one, other) => statSync(other).mtimeMs - statSync(one).mtimeMs)
    .slice(keptBundles)
    .forEach(path => rmSync(path, { recursive: true, force: true }));

const build = async (system: string, target: string) => {
  makeBridgePage();
  const fresh = `${target}.new-${process.pid}`;
  const options = ['--no-bytecode', '--no-minify', '--source-maps'];
  const { ok, output } = await runTool(
    ['node_modules/expo/bin/cli', 'export', '-p', system, ...options, '--output-dir', fresh],
    { env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' } },
  );
  // A build that was ended on its way says that all is well; this file comes last.
  if (!ok || !existsSync(join(fresh, 'metadata.json'))) {
    rmSync(fresh, { recursive: true, force: true });
    throw new Error(`The build for ${system} failed.\n${output}`);
  }
  writeFileSync(join(fresh, 'build.log'), output);
  // Somebody else may have been faster.
  if (existsSync(target)) rmSync(fresh, { recursive: true, force: true });
  else renameSync(fresh, target);
};

const readBundle = (system: string, folder: string): PhoneBundle => {
  const scripts = join(folder, '_expo/static/js', system);
  const code = join(scripts, readdirSync(scripts).find(name => name.endsWith('.js')) ?? '');
  // The build names them nowhere else.
  const listed = readFileSync(join(folder, 'build.log'), 'utf8').matchAll(/^(\S+\.(?:png|jpe?g|gif|webp)) \(/gm);
  return { code, map: `${code}.map`, pictures: [...listed].map(([, path]) => path ?? '') };
};

export const needPhoneBundle = async (system: string): Promise<PhoneBundle> => {
  needPhoneSettings();
  const folder = folderOf(system);
  const state = fingerprintOfSources(readFileSync('.env.json', 'utf8')).slice(0, 16);
  const target = join(folder, state);
  if (!existsSync(target)) {
    mkdirSync(folder, { recursive: true });
    await build(system, target);
    forgetOld(folder);
  }
  return readBundle(system, target);
};

const hermesCompilers: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** As app packages carry it: byte code without the lines of its sources. */
const compile = ({ code }: PhoneBundle) => {
  const compiler = join('node_modules/hermes-compiler/hermesc', hermesCompilers[process.platform] ?? '');
  const target = code.replace(/\.js$/, '.hbc');
  const { status, stderr } = spawnSync(
    compiler,
    ['-emit-binary', '-O', '-w', '-output-source-map', '-out', target, code],
    { encoding: 'utf8', maxBuffer: 1 << 26 },
  );
  if (status !== 0) throw new Error(`Phones' engine refuses ${code}:\n${stderr}`);
  return statSync(target).size;
};

const platforms = ['android', 'ios'];

/** The bundles that the phones' app packages carry, in the byte code of their engine. */
export const buildPhoneBundles = async (): Promise<Outcome & { sizes: Record<string, number> }> => {
  const sizes: Record<string, number> = {};
  const complaints: string[] = [];
  for (const system of platforms)
    try {
      sizes[system] = compile(await needPhoneBundle(system));
    } catch (error) {
      complaints.push(error instanceof Error ? error.message : String(error));
    }
  const failed = complaints.length;
  const name = 'Android and iOS bundles';
  return { name, passed: platforms.length - failed, failed, output: complaints.join('\n'), sizes };
};
