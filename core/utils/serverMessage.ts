interface RefusedRequest {
  response?: { data?: { message?: string } | null };
}

/** What the service itself said about a refused request; empty when it said nothing. */
export const serverMessage = (error: unknown): string =>
  (error as RefusedRequest | null | undefined)?.response?.data?.message ?? '';
