/** null: not yet known */
export interface NetworkFacts {
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
}

export interface Reachability {
  /** Tells the facts at once and after every change, until the returned function is called. */
  listenToReachability(listener: (facts: NetworkFacts) => void): () => void;
}
