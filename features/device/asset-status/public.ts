// What a sensor's or machine's state means, for screens and workflows that don't draw it.
export * from './indicators/severity';
export { openProvisioning } from './openProvisioning';
export { getDeviceStatusTextAndColor, getProvisionLinkType } from './provisioning';
