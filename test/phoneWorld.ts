// What surrounds a phone, in the same process: the stand-ins for native code are those of `phone/native`, so that tests
// of screens are held to the libraries' own source as well.
import { readFileSync } from 'node:fs';
import { Platform } from 'react-native';
import { newPhone, readScreen, usualScreens } from '@/phone/facts';
import type { System } from '@/phone/types';
import type { Contracts } from '@/phone/world/contracts/types';
import { createNetwork } from '@/phone/world/network';
import { createNotices } from '@/phone/world/notices';
import { createDatabases } from '@/phone/world/storage/databases';
import { createFiles } from '@/phone/world/storage/files';
import { secrecy } from '@/phone/world/storage/secrecy';
import { createValues } from '@/phone/world/storage/values';
import type { Handlers } from '@/phone/world/wire';

const system = Platform.OS as System;
const phone = newPhone(system, readScreen(usualScreens[system]), { name: 'App', version: '1.0.0' });
const contracts = JSON.parse(readFileSync(`.cache/phone/${system}.contracts.json`, 'utf8')) as Contracts;
const files = createFiles(phone.isAndroid, phone.folders);
const network = createNetwork({
  isAndroid: phone.isAndroid,
  cloudPort: 0,
  files,
  tell: () => undefined,
  log: () => undefined,
});

/** What native code refused, and what the app reported as a crash or a failure; oldest first. */
export const faults: string[] = [];

const handlers: Handlers = {
  ...createValues(),
  ...secrecy,
  ...files.handlers,
  ...network.handlers,
  ...createNotices().handlers,
  fault: (text: string) => void faults.push(text),
  report: (text: string) => void faults.push(text),
  crash: (text: string) => void faults.push(text),
  'push.token': () => 'phone-token',
  radio: ({ call }: { call: string }) => (call === 'readState' ? 'PoweredOn' : null),
};

/** Its engine takes a moment to load. */
export const databasesReady = createDatabases(phone.isAndroid).then(
  databases => void Object.assign(handlers, databases),
);

const waiting: string[] = [];
const tellNative = (message: object) => void waiting.push(JSON.stringify(message));
/** Hands over what waits, unless somebody has taken it meanwhile. */
const deliver = () => {
  const { hear } = require('@/phone/native/wire') as typeof import('@/phone/native/wire');
  const { runTask } = require('@/phone/native/tasks') as typeof import('@/phone/native/tasks');
  while (hear(0) || runTask());
};
const answer = async (what: string, data: never, id?: number) => {
  const reply = (message: object) => id !== undefined && tellNative({ answerTo: id, ...message });
  try {
    const value = handlers[what]?.(data);
    // Whoever holds the app until the answer is there can't wait for a promise.
    reply({ value: (value instanceof Promise ? await value : value) ?? null });
  } catch (error) {
    reply({ error: { message: error instanceof Error ? error.message : String(error) } });
  }
  await Promise.resolve().then(deliver);
};

Object.assign(globalThis, {
  FACTS: { phone, contracts },
  __now: () => Date.now(),
  __receive: () => waiting.shift(),
  __send: (line: string) => {
    const { what, data, id } = JSON.parse(line) as { what: string; data: never; id?: number };
    void answer(what, data, id);
  },
});
