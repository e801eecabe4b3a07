import { files } from './files';

// On iPhones this folder has a blank in its name.
const folder = `${files.folders.library}photos/`;
const path = `${folder}overall 100%.jpg`;

beforeEach(() => files.writeText(path, 'picture'));
afterEach(() => files.remove(folder));

it('knows a file by its path and by its address', async () => {
  const address = await files.viewUri(path);
  expect(address).toMatch(/^file:.*overall%20100%25\.jpg$/);
  expect(await files.readText(address)).toBe('picture');
  await files.appendText(address, ' and more');
  expect([await files.readText(path), await files.list(folder)]).toEqual(['picture and more', ['overall 100%.jpg']]);
});

it('keeps a file that is copied onto itself, and replaces another', async () => {
  await files.copy(await files.viewUri(path), path);
  expect(await files.readText(path)).toBe('picture');
  await files.writeText(`${folder}other.jpg`, 'other');
  await files.copy(`${folder}other.jpg`, path);
  expect(await files.readText(path)).toBe('other');
});
