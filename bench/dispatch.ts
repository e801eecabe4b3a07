// What one dispatched action costs while all watchers run.
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from 'esbuild';

const folder = mkdtempSync(join(tmpdir(), 'bench-'));
const outfile = join(folder, 'measure.cjs');

const measure = async () => {
  await build({
    entryPoints: [join(__dirname, 'store/measure.ts')],
    outfile,
    bundle: true,
    platform: 'node',
    alias: { 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.json'],
    mainFields: ['module', 'main'],
    loader: { '.js': 'jsx', '.png': 'dataurl', '.ttf': 'dataurl' },
    define: { __DEV__: 'false', 'process.env.NODE_ENV': '"production"', 'process.env.EXPO_OS': '"web"' },
    logLevel: 'error',
  });
  const { status } = spawnSync(process.execPath, [outfile], { stdio: ['ignore', 'inherit', 'inherit'] });
  process.exitCode = status ?? 1;
};

void measure().finally(() => rmSync(folder, { recursive: true }));
