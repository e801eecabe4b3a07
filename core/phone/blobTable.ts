// Named bytes that survive a reload: IndexedDB in the browser, plain memory in Node.
export interface BlobTable {
  get(key: string): Promise<Blob | undefined>;
  put(key: string, value: Blob): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
}

const memoryTable = (): BlobTable => {
  const rows = new Map<string, Blob>();
  return {
    get: async key => rows.get(key),
    put: async (key, value) => void rows.set(key, value),
    remove: async key => void rows.delete(key),
    keys: async () => [...rows.keys()],
  };
};

const answer = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error ?? new Error('the browser refused its storage'));
  });

const storeName = 'rows';

const openDatabase = (name: string): Promise<IDBDatabase> => {
  const request = indexedDB.open(name, 1);
  request.onupgradeneeded = () => request.result.createObjectStore(storeName);
  return answer(request);
};

const databaseTable = (name: string): BlobTable => {
  let opened: Promise<IDBDatabase> | undefined;
  const rows = async (mode: IDBTransactionMode): Promise<IDBObjectStore> => {
    opened ??= openDatabase(name);
    return (await opened).transaction(storeName, mode).objectStore(storeName);
  };
  return {
    get: async key => answer<Blob | undefined>((await rows('readonly')).get(key)),
    put: async (key, value) => {
    await answer((await rows('readwrite')).put(value, key));
  },
    remove: async key => {
    await answer((await rows('readwrite')).delete(key));
  },
    keys: async () => (await answer((await rows('readonly')).getAllKeys())).map(String),
  };
};

export const openBlobTable = (name: string): BlobTable => (typeof indexedDB === 'undefined' ? memoryTable() : databaseTable(name));
