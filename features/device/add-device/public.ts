// What other features and the app may use of adding sensors.
export enum ProvisionLinkType {
  NEW_DEVICE,
  ATTACH_DEVICE,
  REPLACE_DEVICE,
  WIFI_REPROVISION,
}
