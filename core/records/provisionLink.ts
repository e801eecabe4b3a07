/** What a set-up does with the sensor: a new device, its first unit, another unit, or another network. */
export enum ProvisionLinkType {
  NEW_DEVICE,
  ATTACH_DEVICE,
  REPLACE_DEVICE,
  WIFI_REPROVISION,
}
