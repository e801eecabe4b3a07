/** Whether a service refused the request, or it never got an answer. */
export const hasAnswer = (error: unknown): boolean =>
  (error as { response?: unknown } | undefined)?.response !== undefined;
