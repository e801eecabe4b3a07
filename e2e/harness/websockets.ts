import type { Cloud } from './cloud';
import { eventually } from './page';

/** Edits reach an open list only through its websocket, which opens a while after the lists are in. */
export const websockets = (cloud: Cloud, kind: 'device' | 'organisation', count = 1) =>
  eventually(`${count} open ${kind} websockets`, async () => (await cloud.openWebsockets(kind)) >= count);
