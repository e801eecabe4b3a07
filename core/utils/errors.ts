// The app words all its failures alike.
type ErrorKind = 'unknown error' | 'something went wrong';

const defaultTail = 'Please try again.';

/** The activity is a phrase like "fetching device datapoints". */
export const genericError = (kind: ErrorKind, activity: string, tail = defaultTail): string =>
  `${kind === 'something went wrong' ? 'Something went wrong while' : 'Unknown error occurred while'} ${activity}. ${tail}`;

export const formattedErrorMessage = (
  message: string | null | undefined,
  kind: ErrorKind,
  activity: string,
  tail = defaultTail,
): string => (message ? `Error while ${activity}: ${message}. ${tail}` : genericError(kind, activity, tail));
