import { settings } from '@/core/config/settings';
import { useAppSelector } from '@/core/store';
import { selectOwnEmail } from './account';
import { useIsFeatureEnabled } from './useIsFeatureEnabled';
import { useIsSuperAdmin } from './useIsSuperAdmin';

// With the "@", so that a domain that only ends in the same letters isn't taken for the staff's.
export const isStaffEmail = (email: string | undefined): boolean =>
  email?.endsWith(`@${settings.STAFF_DOMAIN}`) ?? false;

export const useIsGenAIFeatureEnabled = (): boolean => {
  const isOn = useIsFeatureEnabled('genai_chatbot');
  const isSuperAdmin = useIsSuperAdmin();
  const email = useAppSelector(selectOwnEmail);
  return isOn && isSuperAdmin && isStaffEmail(email);
};
