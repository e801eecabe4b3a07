// The browser's own text storage, or plain memory where there is none (Node).
const memory = new Map<string, string>();

const inMemory = {
  getItem: (key: string): string | null => memory.get(key) ?? null,
  setItem: (key: string, value: string): void => void memory.set(key, value),
  removeItem: (key: string): void => void memory.delete(key),
  keys: (): string[] => [...memory.keys()],
};

const inBrowser = {
  getItem: (key: string): string | null => window.localStorage.getItem(key),
  setItem: (key: string, value: string): void => window.localStorage.setItem(key, value),
  removeItem: (key: string): void => window.localStorage.removeItem(key),
  keys: (): string[] => Object.keys(window.localStorage),
};

// Node has a `localStorage` of its own that warns and keeps nothing: ask for a window.
export const textStorage =
  typeof window !== 'undefined' && typeof document !== 'undefined' && window.localStorage ? inBrowser : inMemory;
