import { timeDifference } from '@/core/utils/durations';

/** How long ago a sensor last reported; "" for one that never did. */
export const lastContactText = (seconds?: number | null): string =>
  seconds ? timeDifference(Date.now(), seconds * 1000, 'Online') : '';
