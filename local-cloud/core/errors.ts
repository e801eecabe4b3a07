// A refusal that the caller is meant to read: it becomes the status and the error body of the answer.
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly code = `CLOUD__${status}`,
  ) {
    super(message);
  }
}

export const notFound = (what: string) => new Refusal(404, `${what} does not exist`);
export const invalid = (message: string, code?: string) => new Refusal(400, message, code);
export const forbidden = (message = 'You are not authorized to perform this operation') => new Refusal(401, message);
