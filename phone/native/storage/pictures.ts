// Camera, gallery and the picker of documents, each of which gives the same file without asking.
import { phone } from '../engine';
import { expoModules, SharedObject } from '../expo';
import { modules } from '../modules';
import { allowed } from '../system/rights';
import { ask, request } from '../wire';

const folder = phone.folders.pictures;
const take = () => request('picture.take', { folder });
modules.RNCImageCropPicker = {
  openPicker: take,
  openCamera: take,
  openCropper: ({ path }: { path: string }) => request('picture.take', { folder, from: path }),
  clean: () => Promise.resolve(),
  cleanSingle: (path: string) => request('files.remove', path),
};

const narrowbands = 'Name,Start,End\nA,1,2\n';
expoModules.ExpoDocumentPicker = {
  getDocumentAsync: () => {
    const uri = `${phone.folders.caches}bands.csv`;
    ask('files.write', { address: uri, data: { text: narrowbands } });
    return { canceled: false, assets: [{ uri, name: 'bands.csv', mimeType: 'text/csv', size: narrowbands.length }] };
  },
};

class Asset extends SharedObject {
  static create() {
    return Promise.resolve(new Asset());
  }
}
const rights = { getPermissionsAsync: allowed('photos'), requestPermissionsAsync: allowed('photos') };
expoModules.ExpoMediaLibrary = rights;
expoModules.ExpoMediaLibraryNext = {
  ...rights,
  Asset,
  Album: class extends SharedObject {},
  Query: class extends SharedObject {},
};
