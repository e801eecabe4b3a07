export interface KeepAwake {
  /** Each holder names itself; the screen may sleep once all have let go. */
  keepAwake(holder: string): void;
  allowSleep(holder: string): void;
}
