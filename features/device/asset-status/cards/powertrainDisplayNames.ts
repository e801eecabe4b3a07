import type { AssetType } from '@/core/records/device';

/** What a machine's part is called on its badge. */
export const powertrainDisplayNames: Record<AssetType, string> = {
  powertrain: 'PWT',
  prime_mover: 'Driver',
  drive_train: 'Interm.',
  final_drive: 'Driven',
};

export const partNameOf = (type?: AssetType | null): string | undefined =>
  type ? powertrainDisplayNames[type] : undefined;
