// Size of what a phone or a browser has to load. The sizes of the last time are kept, so that a jump is seen.
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { buildWeb } from '@/scripts/lib/buildWeb';
import { buildPhoneBundles } from '@/scripts/lib/phoneBundles';

const record = join('.cache', 'bundles.json');

/**
 * Builds the web app first and then packs each file by itself, as it would be sent, and adds up
 * the lengths. Everything in the folder has to be a file: a subfolder would make the reading fail.
 */
const webSize = () => {
  buildWeb('dist/web');
  const folder = 'dist/web/_expo/static/js/web';
  return readdirSync(folder).reduce((total, name) => total + gzipSync(readFileSync(join(folder, name))).length, 0);
};

const inKilobytes = (bytes: number) => Math.round(bytes / 1024);

const main = async () => {
  const { failed, output, sizes } = await buildPhoneBundles();
  // Thrown before the record is touched, so a failed build leaves the sizes of the last good run
  // in place.
  if (failed > 0) throw new Error(output);
  const before = existsSync(record) ? (JSON.parse(readFileSync(record, 'utf8')) as Record<string, number>) : {};
  const now = {
    'web, packed': inKilobytes(webSize()),
    android: inKilobytes(sizes.android ?? 0),
    ios: inKilobytes(sizes.ios ?? 0),
  };
  for (const [name, size] of Object.entries(now)) {
    // Without an earlier size, on a first run or for a new name, no change is printed. From 2000
    // to 2100 KB gives +5.0 %; a minus sign comes from the number itself, so only the plus is
    // added.
    const last = before[name];
    console.log(
      `bundle ${name}: ${size} KB${last ? ` (${size >= last ? '+' : ''}${(((size - last) / last) * 100).toFixed(1)} %)` : ''}`,
    );
  }
  mkdirSync('.cache', { recursive: true });
  // Replaces the record on every run, so a slow growth over many runs shows only as small steps.
  writeFileSync(record, `${JSON.stringify(now, undefined, 2)}\n`);
};

main().catch(error => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});
