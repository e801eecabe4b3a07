// What this phone service was asked for and a browser can't do. People and browser flows read the list.
export interface PhoneRecord {
  service: string;
  call: string;
  args: unknown[];
  /** epoch milliseconds */
  time: number;
}

const scope = globalThis as { phoneRecords?: PhoneRecord[] };

/** Long runs fire thousands of haptics: only the latest calls are of interest. */
const kept = 2000;

export const phoneRecords: PhoneRecord[] = (scope.phoneRecords ??= []);

export function recordPhoneCall(service: string, call: string, ...args: unknown[]): void {
  phoneRecords.push({ service, call, args, time: Date.now() });
  if (phoneRecords.length > kept) phoneRecords.splice(0, phoneRecords.length - kept);
}
