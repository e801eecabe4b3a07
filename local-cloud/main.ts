// Starts the local cloud: CLOUD_PORT, SIZE=large for the big sample world, CLOUD_LATENCY_MS for tests.
import { startCloud } from './core/server';
import { routes, sockets } from './features';
import { identify } from './identify';
import { startSampleWorld } from './sampleWorld';

const port = Number(process.env.CLOUD_PORT ?? 8090);
const latency = process.env.CLOUD_LATENCY_MS === undefined ? undefined : Number(process.env.CLOUD_LATENCY_MS);

startCloud({ port, routes, sockets, identify, latencyMs: latency === undefined ? undefined : [latency, latency] }).then(
  cloud => {
    // Not before it listens: the sample mails hold links to this port.
    startSampleWorld(process.env.SIZE === 'large' ? 'large' : 'small');
    // Tests and `npm start` read from this line that it listens, and where.
    console.log(`The local cloud answers at http://127.0.0.1:${cloud.port}/control/`);
  },
  (error: NodeJS.ErrnoException) => {
    console.error(error.code === 'EADDRINUSE' ? `Port ${port} is in use: set CLOUD_PORT to another.` : error);
    process.exitCode = 1;
  },
);
