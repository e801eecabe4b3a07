// Tells whether the cloud will never take a capture, or only couldn't just now.
const worthAnotherTry = [401, 408, 429];

export const isLastingRefusal = (error: unknown): boolean => {
  const status = (error as { response?: { status?: number } } | undefined)?.response?.status ?? 0;
  return status >= 400 && status < 500 && !worthAnotherTry.includes(status);
};
