export interface Share {
  /** Completes when the share sheet closes. */
  shareText(title: string, message: string): Promise<void>;
}
