export interface StoreVersion {
  /** Version text that the phone's app store offers. */
  readStoreVersion(pages: { playStore: string; appStore: string }): Promise<string>;
}
