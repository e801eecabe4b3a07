// The three axes of one rate are recorded together, when the first of them is asked for.
export class Recordings {
  private readonly served = new Map<number, Set<number>>();

  /** Whether this reading must be recorded first; the next two of its rate are there already. */
  isNew(rate: number, dpid: number): boolean {
    const served = this.served.get(rate);
    if (served && served.size < 3 && !served.has(dpid)) {
      served.add(dpid);
      return false;
    }
    this.served.set(rate, new Set([dpid]));
    return true;
  }
}
