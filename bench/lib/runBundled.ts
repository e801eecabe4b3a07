// Bundles a measurement that needs the app's own store, and runs it in plain Node.
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, type Plugin } from 'esbuild';

/** Left over from types: it imports what its neighbours no longer export, and uses none of it. */
const withoutTypeLeftovers: Plugin = {
  name: 'without type leftovers',
  setup: ({ onLoad }) => onLoad({ filter: /ts-declarations[\\/]global\.js$/ }, () => ({ contents: '' })),
};

export const runBundled = async (entry: string): Promise<void> => {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const outfile = join(folder, 'measure.cjs');
  try {
    await build({
      entryPoints: [entry],
      outfile,
      bundle: true,
      platform: 'node',
      alias: { 'react-native': 'react-native-web' },
      resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.json'],
      mainFields: ['module', 'main'],
      loader: { '.js': 'jsx', '.png': 'dataurl', '.ttf': 'dataurl' },
      define: { __DEV__: 'false', 'process.env.NODE_ENV': '"production"', 'process.env.EXPO_OS': '"web"' },
      logLevel: 'error',
      plugins: [withoutTypeLeftovers],
    });
    const { status } = spawnSync(process.execPath, [outfile], { stdio: ['ignore', 'inherit', 'inherit'] });
    process.exitCode = status ?? 1;
  } finally {
    rmSync(folder, { recursive: true });
  }
};
