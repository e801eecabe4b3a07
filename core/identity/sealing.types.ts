/** How a token lies in the phone's storage. */
export interface Sealing {
  seal(value: string): Promise<string>;
  /** Fails for a value that another phone has sealed. */
  open(stored: string): Promise<string>;
  isSealed(stored: string): boolean;
}
