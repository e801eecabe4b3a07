// The bundles that the phones' app packages carry, in the byte code of their engine.
import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { needPhoneSettings } from './phoneSettings';
import type { Outcome } from './report';
import { runTool } from './runTool';

const folder = 'dist/phones';
const platforms = ['android', 'ios'] as const;

const byteCodeSize = (platform: string) => {
  const place = join(folder, '_expo/static/js', platform);
  const file = existsSync(place) ? readdirSync(place).find(name => name.endsWith('.hbc')) : undefined;
  return file ? statSync(join(place, file)).size : 0;
};

export const buildPhoneBundles = async (
  options: readonly string[] = [],
): Promise<Outcome & { sizes: Record<string, number> }> => {
  needPhoneSettings();
  const wanted = platforms.flatMap(platform => ['-p', platform]);
  const { ok, output } = await runTool(
    ['node_modules/expo/bin/cli', 'export', ...wanted, ...options, '--output-dir', folder],
    {
      env: { ...process.env, EXPO_NO_TELEMETRY: '1' },
    },
  );
  const sizes = Object.fromEntries(platforms.map(platform => [platform, ok ? byteCodeSize(platform) : 0]));
  const passed = Object.values(sizes).filter(size => size > 0).length;
  return { name: 'Android and iOS bundles', passed, failed: platforms.length - passed, output, sizes };
};
