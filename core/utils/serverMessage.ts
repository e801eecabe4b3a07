import { formattedErrorMessage } from './errors';

interface RefusedRequest {
  response?: { data?: { message?: string; err_code?: string } | null };
}

const answerOf = (error: unknown) => (error as RefusedRequest | null | undefined)?.response?.data;

/** What the service itself said about a refused request; empty when it said nothing. */
export const serverMessage = (error: unknown): string => answerOf(error)?.message ?? '';

/** The service's own code for a refusal that callers tell from others. */
export const serverErrorCode = (error: unknown): string | undefined => answerOf(error)?.err_code;

/** What the user reads of a failed request: the service's reason where it gave one, in the app's words. */
export const failureText = (error: unknown, activity: string): string =>
  formattedErrorMessage(serverMessage(error), 'unknown error', activity);
