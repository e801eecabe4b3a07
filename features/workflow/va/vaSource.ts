// Where an analysis takes its data from, and what follows from that.
export enum VASource {
  CLOUD_ONLY,
  /** A live reading that was sent to the cloud first. */
  LIVE_PROVISIONED_KORVI_ONLINE_MODE,
  LIVE_PROVISIONED_KORVI_OFFLINE_MODE,
  LIVE_UNPROVISIONED_KORVI,
  LIVE_KORVI_SLUG_NOT_FOUND,
  LIVE_KORVI_USER_LOGGED_OUT,
  LIVE_KORVI_TEST_MODE,
  ORBIT_PLOT,
  WATERFALL_CHART,
}

/** Nothing comes from the cloud here: the phone computes every chart from the live reading. */
export const offlineVASources: readonly VASource[] = [
  VASource.LIVE_PROVISIONED_KORVI_OFFLINE_MODE,
  VASource.LIVE_UNPROVISIONED_KORVI,
  VASource.LIVE_KORVI_SLUG_NOT_FOUND,
  VASource.LIVE_KORVI_USER_LOGGED_OUT,
  VASource.LIVE_KORVI_TEST_MODE,
];

type MaybeSource = VASource | null | undefined;

export const getVASourceDisplayName = (vaSource: MaybeSource): string => {
  if (vaSource == null) return 'workflow analysis';
  if (vaSource === VASource.ORBIT_PLOT) return 'orbit plot';
  return vaSource === VASource.WATERFALL_CHART ? 'waterfall chart' : 'vibration analysis';
};

/** Trend analysis looks at one device only. */
export const isVASourceForTA = (vaSource: MaybeSource): boolean =>
  vaSource === VASource.WATERFALL_CHART || vaSource === VASource.ORBIT_PLOT;

export const getIsOfflineVA = (vaSource: MaybeSource): boolean =>
  vaSource != null && offlineVASources.includes(vaSource);
