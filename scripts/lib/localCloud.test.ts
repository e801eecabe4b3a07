import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { startLocalCloud } from './localCloud';

it('takes nobody else for the cloud who answers at its port', async () => {
  const other = createServer((_, answer) => void answer.end('<html>')).listen(0, '127.0.0.1');
  await once(other, 'listening');
  const { port } = other.address() as AddressInfo;
  await expect(startLocalCloud(port)).rejects.toThrow('ended while starting');
  other.close();
}, 90_000);
