/*
 * True only for exactly "Super Admin"; without a role, false.
 */
import { useAppSelector } from '@/core/store';
import { selectRoleName } from './account';

export const useIsSuperAdmin = (): boolean => useAppSelector(selectRoleName) === 'Super Admin';
