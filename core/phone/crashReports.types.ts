export type CrashSeverity = 'info' | 'warning';

/** The client of the crash-report service. Nothing here throws: a report must never add to the trouble. */
export interface CrashReports {
  start(): void;
  setContext(text: string): void;
  addMetadata(section: string, values: Record<string, unknown>): void;
  getMetadata(section: string): Record<string, unknown> | undefined;
  clearMetadata(section: string): void;
  send(message: string, severity: CrashSeverity): void;
}
