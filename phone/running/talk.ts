// How a terminal speaks with a phone that stays.
import { connect } from 'node:net';
import type { System } from '../types';

export const folder = '.cache/phone';
export const socketOf = (system: System) => `${folder}/${system}.socket`;

/** undefined when no phone is open. */
export const sayTo = (system: System, line: string): Promise<string | undefined> =>
  new Promise(resolve => {
    let answer = '';
    const socket = connect({ path: socketOf(system), allowHalfOpen: true });
    socket.on('error', () => resolve(undefined));
    socket.on('data', text => (answer += text.toString()));
    socket.on('end', () => resolve(answer));
    socket.end(line);
  });
