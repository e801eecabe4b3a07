// A browser saves files for its user by downloading them.
import { download } from '@/core/api/download';
import type { MediaStore } from './mediaStore.types';
import { recordPhoneCall } from './records';

const addressLifeMs = 60_000;

const saveAs = (blob: Blob, name: string): void => {
  recordPhoneCall('mediaStore', 'save', name, blob.size);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(blob);
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), addressLifeMs);
};

const fetchAndSave = async (url: string, fileName: string): Promise<string> => {
  const { status, type, bytes } = await download(url);
  if (status !== 200) throw new Error(`The server answered ${status}`);
  saveAs(new Blob([bytes], { type }), fileName);
  return fileName;
};

export const FileSaveMediaStore: MediaStore | null = {
  downloadAndSavePDF: (url, fileName, onError, onSuccess) => void fetchAndSave(url, fileName).then(onSuccess, onError),
  saveCSVFile: (text, name, onError, onSuccess) => {
    try {
      saveAs(new Blob([text], { type: 'text/csv' }), `${name}.csv`);
      onSuccess();
    } catch (failure) {
      onError(failure);
    }
  },
};
