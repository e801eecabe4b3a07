import { createServer, type AddressInfo } from 'node:net';

const listenOnce = (port: number) =>
  new Promise<number>((resolve, reject) => {
    const server = createServer();
    server.once('error', reject);
    server.listen(port, '127.0.0.1', () => {
      const taken = (server.address() as AddressInfo).port;
      server.close(() => resolve(taken));
    });
  });

export const freePort = () => listenOnce(0);

export const isPortFree = (port: number) =>
  listenOnce(port).then(
    () => true,
    () => false,
  );
