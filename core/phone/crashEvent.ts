import { withoutSecrets } from '@/core/logging/secrets';

interface CrashEvent {
  errors: { errorMessage: string }[];
}

/** Messages quote addresses and answers, also those of failures that nobody caught. */
export const cleanCrashEvent = ({ errors }: CrashEvent): void => {
  for (const error of errors) error.errorMessage = withoutSecrets(error.errorMessage);
};
