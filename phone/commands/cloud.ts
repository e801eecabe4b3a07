// What happens around a phone: in the cloud, and to the simulated sensors nearby.
import { setTimeout as pause } from 'node:timers/promises';
import { longPatienceMs } from '../hands/find';
import type { Commands, Hands } from './types';

const methods = ['get', 'post', 'patch', 'delete'] as const;
const parsed = (words: string[]): unknown => (words.length > 0 ? JSON.parse(words.join(' ')) : undefined);

export const cloudCommands = ({ cloud }: Hands): Commands => ({
  sensor: {
    args: 'ID ACTION [JSON]',
    does: 'button, sleep, drop, switches or change: the simulated sensors nearby',
    run: async (id = '', action = '', ...facts) => {
      const path = `sensors/${encodeURIComponent(id)}`;
      await (action === 'change' ? cloud.patch(path, parsed(facts)) : cloud.post(`${path}/${action}`, parsed(facts)));
    },
  },
  cloud: {
    args: 'PATH /PATTERN/',
    does: 'waits until one of its controls (files, requests, mails) answers so',
    run: async (path = '', ...words) => {
      const pattern = words.join(' ');
      const wanted = new RegExp(pattern.replace(/^\/|\/$/g, ''));
      const end = Date.now() + longPatienceMs;
      while (!wanted.test(JSON.stringify(await cloud.get(path)))) {
        if (Date.now() > end) throw new Error(`The cloud never got ${pattern}`);
        await pause(300);
      }
    },
  },
  control: {
    args: 'METHOD PATH [JSON]',
    does: "any of the local cloud's controls",
    run: async (name = '', path = '', ...body) => {
      const method = methods.find(own => own === name.toLowerCase());
      if (!method) throw new Error(`A method is one of ${methods.join(', ')}`);
      return JSON.stringify(await cloud[method](path, parsed(body)));
    },
  },
});
