import { useIsSuperAdmin } from '@/components/hooks/useIsSuperAdmin';
import { useAppSelector } from '@/core/store';
import { selectMode } from './selectors';

/** Of a saved powertrain, only super admins change more than the names. */
export const useIsRestricted = (): boolean => {
  const isSuperAdmin = useIsSuperAdmin();
  const isEdit = useAppSelector(selectMode) === 'edit';
  return isEdit && !isSuperAdmin;
};
