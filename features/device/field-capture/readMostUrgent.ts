import { bindAccount } from '@/framework/offline/account';
import { OfflineDevicePriority } from '@/framework/offline/vocabulary';

/** The rows of the most urgent sensors that have any: the others wait. */
export const readMostUrgent = async <Row>(
  read: (priority: OfflineDevicePriority) => Promise<Row[]>,
): Promise<Row[]> => {
  const asOwner = bindAccount();
  for (const priority of Object.values(OfflineDevicePriority)) {
    const rows = await asOwner(() => read(priority));
    if (rows.length > 0) return rows;
  }
  return [];
};
