// Camera, gallery and the picker of documents, each of which gives the same file.
import { phone } from '../engine';
import { expoModules, SharedObject } from '../expoModules';
import { modules } from '../modules';
import { allowed } from '../system/rights';
import { ask, request } from '../wire';

const folder = phone.folders.pictures;
const take = () => request('picture.take', { folder });
/** The camera needs its right on both systems, the gallery on iPhones only. */
const takeWith = (right: string, code: string) => () =>
  allowed(right)().granted ? take() : Promise.reject(Object.assign(new Error(`No right: ${right}`), { code }));
modules.RNCImageCropPicker = {
  openPicker: phone.isAndroid ? take : takeWith('photos', 'E_NO_LIBRARY_PERMISSION'),
  openCamera: takeWith('camera', 'E_NO_CAMERA_PERMISSION'),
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
