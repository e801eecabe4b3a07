// What happens to a phone: its keys, its network, and the app's life on it.
import { setTimeout as pause } from 'node:timers/promises';
import type { Commands, Hands } from './types';

const alarms = 'acme/app/alarms?alarm_type=ASSET';

export const phoneCommands = ({ device, cloud }: Hands): Commands => {
  const linkTo = (path: string) => `${device.network.portal}/${path}`;
  const tellAndSettle = (what: string, data?: unknown) => {
    device.tell(what, data);
    return device.settle();
  };
  const push = async (path = alarms, mode = 'tap') => {
    const [slug] = path.split('/');
    const wasEnded = !device.isRunning();
    const { phones } = (await cloud.post('push', {
      slug,
      mode,
      notification: { title: 'Alarm', body: 'Look' },
      data: { feature: 'Alarm', url: linkTo(path) },
    })) as { phones: number };
    if (phones === 0) throw new Error(`No phone is registered for the pushes of ${slug}`);
    // A tap on an ended app starts it.
    if (wasEnded && mode === 'tap') while (!device.isRunning()) await pause(50);
    if (device.isRunning()) await device.settle(1000);
  };
  return {
    start: { args: '', does: 'starts the app', run: () => device.start() },
    end: { args: '', does: 'ends the app; its storage stays', run: () => device.end() },
    restart: { args: '', does: 'both', run: () => device.end().then(() => device.start()) },
    sleep: { args: '', does: 'the app goes to the background', run: () => device.tell('appState', 'background') },
    wake: { args: '', does: 'and comes back', run: () => tellAndSettle('appState', 'active') },
    back: { args: '', does: "Android's back key", run: () => tellAndSettle('backKey') },
    turn: { args: '', does: 'the phone on its side, and back', run: () => device.turn() },
    wait: { args: 'MS', does: 'does nothing', run: ms => pause(Number(ms)) },
    open: {
      args: '[PATH]',
      does: `opens a link of the portal, ${alarms} unless told otherwise`,
      run: (path = alarms) => device.open(linkTo(path)),
    },
    push: { args: '[PATH] [MODE]', does: 'a push that leads there: tap, foreground or background', run: push },
    notice: {
      args: '',
      does: 'taps the last notice that the phone shows of the app',
      run: async () => ((await device.tapNotice()) ? '' : 'There is none'),
    },
    network: {
      args: 'on|off|untrusted|silent',
      does: 'untrusted: connected, but Android finds no internet behind it; silent: whatever is sent gets lost',
      run: how => {
        device.network.change({ isOnline: how !== 'off', isTrusted: how !== 'untrusted', isSilent: how === 'silent' });
        return device.isRunning() ? device.settle() : undefined;
      },
    },
    refuse: {
      args: 'RIGHT',
      does: 'camera, photos, location or the last word of an Android permission',
      run: (right = '') => device.refuse(right),
    },
    files: {
      args: '[END OF PATH]',
      does: 'the files on the phone, or the text of one',
      run: (end = '') => {
        const found = device.files.paths().filter(path => path.endsWith(end));
        return end && found.length === 1 ? device.files.read(found[0]!).toString() : found.join('\n');
      },
    },
  };
};
