// The components of the asset tree that others mount.
export { WaitForWholeDeviceListLoad } from './WaitForWholeDeviceListLoad';
