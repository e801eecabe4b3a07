export const ScanDeviceProvContainer = () => null;
