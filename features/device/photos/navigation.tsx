// The screens of this feature, for the stacks that hold them.
import { onDemand } from '@/components/screen-state/onDemand';

export const DevicePhotoGallery = onDemand(
  async () => (await import('./gallery/DevicePhotoGallery')).DevicePhotoGallery,
);
