import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { localSettings } from '@/core/config/localSettings';
import { type AppServer, serveApp } from './serveApp';

let app: AppServer;

beforeAll(async () => {
  const home = mkdtempSync(join(tmpdir(), 'app-'));
  const folder = join(home, 'web');
  mkdirSync(folder);
  writeFileSync(join(home, 'secret.json'), '{}');
  writeFileSync(join(folder, 'index.html'), '<html><head><script src="/a.js"></script></head></html>');
  writeFileSync(join(folder, 'a.js'), 'run()');
  app = await serveApp(folder, 0, { ...localSettings(1234), SUPPORT_EMAIL: "$'</script><script>alert(1)" });
});
afterAll(() => app.close());

// fetch() itself would tidy up the path.
const statusOfRawPath = (path: string) =>
  new Promise<number | undefined>((resolve, reject) => {
    request(app.url, { path }, answer => resolve(answer.resume().statusCode))
      .on('error', reject)
      .end();
  });

it('gives every page its settings before its first script, whatever they hold', async () => {
  const page = await (await fetch(`${app.url}/any/screen?link=x`)).text();
  const [settings = '', scripts] = page.split('</script>');
  expect(settings).toContain('http://127.0.0.1:1234/');
  expect(scripts).toBe('<script src="/a.js">');
});

it('packs what a browser takes packed', async () => {
  const answer = await fetch(`${app.url}/a.js`);
  expect(answer.headers.get('content-encoding')).toBe('gzip');
  expect(await answer.text()).toBe('run()');
});

it.each(['/missing.js', '/../secret.json', '/%2e%2e/secret.json', '/..%2fsecret.json', '/%'])(
  'has nothing at %s',
  async path => expect(await statusOfRawPath(path)).toBeGreaterThanOrEqual(400),
);
