// Why a read ended, in the words that the user is told.
import { put } from 'typed-redux-saga';
import { GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID, removeProgressFor } from '@/core/feedback/progress';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { cloudPost } from '../progress/steps';
import { PrepareLive2VaActions } from './actions';

interface Details {
  title: string;
  message: string;
  /** A newer toast of the same id takes the place of an older one. */
  toastId?: string;
  /** For the crash report; what happens to every sensor now and then has none. */
  cause?: unknown;
  /** It failed on its way to the cloud. */
  isUpload?: boolean;
}

export class ReadFailure extends Error {
  constructor(readonly details: Details) {
    super(details.message, { cause: details.cause });
  }
}

/** The link was lost. No toast is needed, since the list of sensors reports that itself. */
export class LinkLost extends Error {}

const processingFailed = (cause: unknown): Details => ({
  title: 'Data processing failed',
  message: 'Failed to process the data fetched from the sensor for VA',
  cause,
});

export function* tellFailure({ title, message, toastId: id, cause, isUpload }: Details) {
  if (cause) VTBugsnag.notify(`${title}: ${message}`, cause);
  if (isUpload) yield* put(PrepareLive2VaActions.bulkDataFetchStepFailed(cloudPost));
  yield* put(toast({ title, message, kind: 'error', id }));
}

/** Every read that doesn't succeed ends here, and only once. */
export function* endFailedRead(error: unknown) {
  yield* put(removeProgressFor(GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID));
  if (!(error instanceof LinkLost))
    yield* tellFailure(error instanceof ReadFailure ? error.details : processingFailed(error));
  yield* put(PrepareLive2VaActions.liveSensorDataFetchError());
}
