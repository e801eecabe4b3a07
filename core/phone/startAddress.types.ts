export interface StartAddress {
  /** The path under which a browser opened the app, like "/bluetooth-test"; a phone has none. */
  readStartPath(): string;
}
