export interface Splash {
  /** Called while the program loads: the splash stays until it is hidden. */
  keepSplash(): void;
  hideSplash(): void;
}
