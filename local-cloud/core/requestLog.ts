// What was asked of the cloud, for tests and for people who look for a wrong route.
// Passwords, codes and tokens ride in some bodies and addresses: they are blotted out here.
import { isRecord } from './fields';

type LoggedRequest = {
  time: number;
  service: string;
  method: string;
  path: string;
  status: number;
  hasBearer: boolean;
  body: unknown;
};

const LONGEST = 20_000;
const secretName = /pass|otp$|secret|token|code$|claim|session|verifier|signature/i;
const notSecret = new Set(['country_code', 'err_code', 'passcode_status']);
const secretQuery = /([?&](?:[^=&]*(?:token|pass|code|signature|credential|authorization|sig))=)[^&]*/gi;

let entries: LoggedRequest[] = [];

const isToken = (value: string) => /^"?(Bearer )?eyJ/.test(value);

function withoutSecrets(value: unknown): unknown {
  if (typeof value === 'string' && isToken(value)) return '***';
  if (Array.isArray(value)) return value.map(withoutSecrets);
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => [
      name,
      secretName.test(name) && !notSecret.has(name) ? '***' : withoutSecrets(inner),
    ]),
  );
}

export function logRequest(entry: LoggedRequest) {
  if (entries.length >= LONGEST) entries = entries.slice(LONGEST / 2);
  entries.push({ ...entry, path: entry.path.replace(secretQuery, '$1***'), body: withoutSecrets(entry.body) });
}

export const loggedRequests = () => entries;
export const forgetRequests = () => {
  entries = [];
};
