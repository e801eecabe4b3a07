import { action } from '@/core/sagas/operation';
import type { VADeviceEvent, VAGroupedNarrowband } from '../types';

const prefix = 'WORKFLOW/VA/NARROW_BAND_LIST/';

export interface NarrowbandListRequest {
  slug: string;
  deviceEventsWithUniqueDeviceID: readonly VADeviceEvent[];
  yAxisUnit: string;
  /** Waits a moment, so that of several quick requests only the last is sent. */
  isDebounced?: boolean;
  /** Failures are told by a toast and leave the charts alone. */
  showNonBlockingError?: boolean;
}

export const VANarrowbandListActions = {
  fetchVANarrowbandList: action(`${prefix}VA_NARROWBAND_LIST_PROGRESS`, (payload: NarrowbandListRequest) => ({
    payload,
  })),
  fetchVANarrowbandListSuccess: action(
    `${prefix}VA_NARROWBAND_LIST_SUCCESS`,
    (groupedNarrowbands: readonly VAGroupedNarrowband[], yAxisUnit: string) => ({ groupedNarrowbands, yAxisUnit }),
  ),
  fetchVANarrowbandListFailure: action(`${prefix}VA_NARROWBAND_LIST_FAILURE`, (title: string, message?: string) => ({
    error: { title, message },
  })),
  resetVANarrowbandList: action(`${prefix}RESET_VA_NARROWBAND_LIST`),
};
