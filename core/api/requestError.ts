/** What a service answered when it refused; absent when no answer arrived. */
export interface ErrorResponse {
  status: number;
  data: { message?: string; err_code?: string } & Record<string, unknown>;
}

export class RequestError extends Error {
  constructor(
    message: string,
    readonly response?: ErrorResponse,
  ) {
    super(message);
  }
}
