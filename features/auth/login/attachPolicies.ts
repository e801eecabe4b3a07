import { AuthService } from '@/core/identity/AuthService';
import { describeError } from '@/core/logging/describeError';

/** Nobody waits for it: without the policy only live data stays away, and the next sign-in tries again. */
export const attachPolicies = (): void => {
  new AuthService()
    .attachIoTPolicies()
    .catch((error: unknown) => console.warn('IoT policy not attached:', describeError(error)));
};
