// Serves a built web app on this machine and hands the page its settings before its first module loads.
import { createReadStream } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { Settings } from '@/core/config/settingsTypes';

export interface AppServer {
  url: string;
  /** What the next load of the page is given. */
  settings: Settings;
  close(): Promise<void>;
}

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};
const worthPacking = new Set(['.html', '.js', '.css', '.json', '.map', '.svg', '.ttf', '.wasm']);
const pack = promisify(gzip);

// "<" is escaped so that no value can end the script element.
const settingsScript = (settings: Settings) =>
  `<script>window.__SETTINGS__=${JSON.stringify(settings).replaceAll('<', '\\u003c')}</script>`;

const isFile = async (path: string) => (await stat(path).catch(() => undefined))?.isFile() ?? false;

const packedFiles = new Map<string, Promise<Buffer>>();
const packedFile = async (path: string) => {
  const { mtimeMs } = await stat(path);
  const key = `${path} ${mtimeMs}`;
  const known = packedFiles.get(key) ?? readFile(path).then(bytes => pack(bytes));
  packedFiles.set(key, known);
  return known;
};

const sendPage = async (folder: string, settings: Settings, response: ServerResponse) => {
  const page = await readFile(join(folder, 'index.html'), 'utf8');
  response.writeHead(200, { 'Content-Type': types['.html'], 'Cache-Control': 'no-store' });
  response.end(page.replace('<head>', head => head + settingsScript(settings)));
};

const sendFile = async (path: string, request: IncomingMessage, response: ServerResponse) => {
  const ending = extname(path);
  const headers = {
    'Content-Type': types[ending] ?? 'application/octet-stream',
    'Cache-Control': 'max-age=31536000, immutable',
  };
  if (!worthPacking.has(ending) || !String(request.headers['accept-encoding']).includes('gzip')) {
    response.writeHead(200, headers);
    return pipeline(createReadStream(path), response);
  }
  const bytes = await packedFile(path);
  response.writeHead(200, { ...headers, 'Content-Encoding': 'gzip', 'Content-Length': bytes.length });
  response.end(bytes);
};

const fileOf = (folder: string, address: string) => {
  const path = normalize(decodeURIComponent(new URL(address, 'http://app').pathname));
  return path.split(/[/\\]/).includes('..') ? undefined : join(folder, path);
};

/** Port 0 takes any free one. */
export const serveApp = async (folder: string, port: number, settings: Settings): Promise<AppServer> => {
  const app: AppServer = { url: '', settings, close: async () => {} };
  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    const path = fileOf(folder, request.url ?? '/');
    if (path && extname(path) && extname(path) !== '.html') {
      if (await isFile(path)) return sendFile(path, request, response);
      return void response.writeHead(404).end();
    }
    return sendPage(folder, app.settings, response);
  };
  const server = createServer((request, response) => {
    answer(request, response).catch(() => (response.headersSent ? response.destroy() : response.writeHead(400).end()));
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  app.url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  app.close = () =>
    new Promise(resolve => {
      server.close(() => resolve());
      server.closeAllConnections();
    });
  return app;
};
