// `npm start`: the app and its cloud on this machine, until Ctrl-C.
import { localSettings } from '@/core/config/localSettings';
import { buildWeb } from './lib/buildWeb';
import { startLocalCloud } from './lib/localCloud';
import { isPortFree } from './lib/ports';
import { endAllPrograms, endAllWithThisProcess } from './lib/processes';
import { sampleAccounts } from './lib/sampleAccounts';
import { serveApp } from './lib/serveApp';

const portFrom = (name: string, usual: number) => {
  const text = process.env[name];
  const port = text ? Number(text) : usual;
  if (!Number.isInteger(port) || port < 1 || port > 65_535)
    throw new Error(`${name} must be a port number, not "${text}".`);
  return port;
};

const needFree = async (name: string, port: number) => {
  if (!(await isPortFree(port)))
    throw new Error(`Port ${port} is in use: end what uses it, or set ${name} to another.`);
};

const start = async () => {
  const port = portFrom('PORT', 8080);
  const cloudPort = portFrom('CLOUD_PORT', 8090);
  if (port === cloudPort) throw new Error('PORT and CLOUD_PORT must differ.');
  await needFree('PORT', port);
  await needFree('CLOUD_PORT', cloudPort);

  const folder = process.env.APP_BUILD ?? 'dist/web';
  if (!process.env.APP_BUILD) {
    console.log('Building the app (about a minute after changes)...');
    buildWeb(folder);
  }
  const cloud = await startLocalCloud(cloudPort);
  cloud.onEnd(() => {
    console.error(`The local cloud ended unexpectedly.\n${cloud.output()}`);
    process.exit(1);
  });
  const app = await serveApp(folder, port, localSettings(cloudPort));

  console.log(`\nOpen ${app.url} in a browser.\n`);
  console.log(sampleAccounts());
  console.log(`\nThe local cloud's controls: ${cloud.url}/control/\nCtrl-C ends both.`);
};

endAllWithThisProcess();
start().catch(async error => {
  console.error(error instanceof Error ? error.message : error);
  await endAllPrograms();
  process.exit(1);
});
