// The components of the asset tree that others mount.
export { UnreadAssets } from './UnreadAssets';
export { WaitForWholeDeviceListLoad } from './WaitForWholeDeviceListLoad';
