import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { expo } from './app.config';

// Whoever reads the store's page isn't told of these: every app may have them, or only old phones know them.
const harmless = [
  'ACCESS_WIFI_STATE',
  'BLUETOOTH',
  'BLUETOOTH_ADMIN',
  'DOWNLOAD_WITHOUT_NOTIFICATION',
  'INTERNET',
  'READ_EXTERNAL_STORAGE',
  'WAKE_LOCK',
  'WRITE_EXTERNAL_STORAGE',
];

const installed = () =>
  readdirSync('node_modules').flatMap(name =>
    name.startsWith('@') ? readdirSync(`node_modules/${name}`).map(part => `${name}/${part}`) : [name],
  );

/** Builds add what the libraries' own manifests ask for. */
const askedByLibraries = () =>
  installed()
    .map(name => `node_modules/${name}/android/src/main/AndroidManifest.xml`)
    .filter(existsSync)
    .flatMap(path => [...readFileSync(path, 'utf8').matchAll(/<uses-permission[^>]*android\.permission\.(\w+)/g)])
    .map(([, name]) => name!);

it('takes the number of the upload from the build', () => {
  process.env.BUILD_NUMBER = '512';
  jest.isolateModules(() => {
    const { expo: numbered } = jest.requireActual<typeof import('./app.config')>('./app.config');
    expect([numbered.android.versionCode, numbered.ios.buildNumber]).toEqual([512, '512']);
  });
  delete process.env.BUILD_NUMBER;
});

it('asks for no right that only a library would use: stores refuse apps for that', () => {
  const { permissions, blockedPermissions } = expo.android;
  const blocked = blockedPermissions.map(name => name.replace('android.permission.', ''));
  const asked = askedByLibraries();
  expect(asked).toContain('CAMERA');
  expect(asked.filter(name => ![...harmless, ...permissions, ...blocked].includes(name))).toEqual([]);
});
