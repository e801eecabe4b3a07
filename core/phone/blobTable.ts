// Named bytes that survive a reload: IndexedDB in the browser, plain memory in Node.
// What is appended becomes a row of its own behind the first, or each log line would rewrite the whole log.
interface BlobTable {
  get(key: string): Promise<Blob | undefined>;
  put(key: string, value: Blob): Promise<void>;
  append(key: string, value: Blob): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
}

/** Sorts before every letter, so that the parts of "a" never reach those of "ab". */
const partMark = '\0';
const lastPart = `${partMark}\uffff`;

let appended = 0;

/** Later parts get higher keys, also after a restart: the parts are joined in the order of their keys. */
const partKey = (key: string): string => `${key}${partMark}${Date.now()}-${String(++appended).padStart(9, '0')}`;

const join = (parts: Blob[]): Blob | undefined =>
  parts.length < 2 ? parts[0] : new Blob(parts, { type: parts[0]!.type });

const wholeKeys = (keys: string[]): string[] => [...new Set(keys.map(key => key.split(partMark)[0]!))];

const memoryTable = (): BlobTable => {
  const rows = new Map<string, Blob[]>();
  return {
    get: async key => join(rows.get(key) ?? []),
    put: async (key, value) => {
      rows.set(key, [value]);
    },
    append: async (key, value) => {
      rows.set(key, [...(rows.get(key) ?? []), value]);
    },
    remove: async key => {
      rows.delete(key);
    },
    keys: async () => [...rows.keys()],
  };
};

const answer = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error ?? new Error('the browser refused its storage'));
  });

/** A request may be answered before its bytes are on disk. */
const written = ({ transaction }: IDBObjectStore): Promise<void> =>
  new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error ?? new Error('the browser refused its storage'));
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
  const partsOf = (key: string): IDBKeyRange => IDBKeyRange.bound(key, key + lastPart);
  return {
    get: async key => join(await answer<Blob[]>((await rows('readonly')).getAll(partsOf(key)))),
    put: async (key, value) => {
      const store = await rows('readwrite');
      store.delete(partsOf(key));
      store.put(value, key);
      await written(store);
    },
    append: async (key, value) => {
      await answer((await rows('readwrite')).put(value, partKey(key)));
    },
    remove: async key => {
      await answer((await rows('readwrite')).delete(partsOf(key)));
    },
    keys: async () => wholeKeys((await answer((await rows('readonly')).getAllKeys())).map(String)),
  };
};

export const openBlobTable = (name: string): BlobTable =>
  typeof indexedDB === 'undefined' ? memoryTable() : databaseTable(name);
