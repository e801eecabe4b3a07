// In-memory values of any kind, kept for one run of the app.
export class Storage {
  private readonly values = new Map<string, unknown>();

  get length(): number {
    return this.values.size;
  }

  getItem<T = unknown>(key: string): T | undefined {
    return this.values.get(key) as T | undefined;
  }

  setItem(key: string, value: unknown): void {
    this.values.set(key, value);
  }

  removeItem(key: string): void {
    this.values.delete(key);
  }

  clear(): void {
    this.values.clear();
  }

  /** The key at a place in insertion order. */
  key(place: number): string | undefined {
    return [...this.values.keys()][place];
  }
}

export default new Storage();
