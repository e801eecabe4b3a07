// Writes down what native code takes, for tests that run its stand-ins without a phone.
import { mkdirSync, writeFileSync } from 'node:fs';
import type { System } from './types';
import { readContracts } from './world/contracts';

mkdirSync('.cache/phone', { recursive: true });
for (const system of ['android', 'ios'] satisfies System[])
  writeFileSync(`.cache/phone/${system}.contracts.json`, JSON.stringify(readContracts(system)));
