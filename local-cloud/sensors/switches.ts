// Faults on demand, each for a number of times.

/** Those of the link. */
const linkSwitches = [
  'connect refused',
  'connect never answered',
  'write fails',
  'subscription fails',
  'no write characteristic',
  'no notify characteristic',
  'upper case characteristics',
  'no manufacturer data',
] as const;

/** Those of a reply; they may name the request that they wait for. */
const replySwitches = [
  'silent',
  'other reply type',
  'late',
  'broken JSON',
  'reply from module 5',
  'last packet missing',
  'error code',
  'without field',
  'other value',
  'drop link',
  'stay away after restart',
] as const;

export const switchKinds = [...linkSwitches, ...replySwitches];
export type SwitchKind = (typeof switchKinds)[number];

export type Switch = {
  kind: SwitchKind;
  /** Only for this request, like "m2d_dev_info". */
  request?: string;
  /**
   * Milliseconds for "late", a number for "error code", a field such as "data.value" for "without field",
   * and fields with what they should hold for "other value".
   */
  value?: unknown;
  times: number;
};

export class Switches {
  private all: Switch[] = [];

  set(next: Omit<Switch, 'times'> & { times?: number }) {
    this.all.push({ times: Infinity, ...next });
  }

  clear() {
    this.all = [];
  }

  list = (): readonly Switch[] => this.all;

  has = (kind: SwitchKind, request?: string): boolean =>
    this.all.some(one => one.kind === kind && (one.request ?? request) === request);

  /** The switch, if it is on for this request; one of its times is used up. */
  take(kind: SwitchKind, request?: string): Switch | undefined {
    const hit = this.all.find(one => one.kind === kind && (one.request ?? request) === request);
    if (!hit) return undefined;
    hit.times -= 1;
    if (hit.times <= 0) this.all = this.all.filter(one => one !== hit);
    return hit;
  }
}
