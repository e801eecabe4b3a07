// Names of rights, as the organisation service grants them to a role. Compared exactly.

export const ACTIVITY_LOGS = {
  VIEW: 'view alog',
  ARCHIVE: 'archive alog',
} as const;

/**
 * These names are joined by underscores throughout, unlike 'view alog' above.
 */
export const BILLING = {
  VIEW_DETAILS: 'view_billing_details',
  VIEW_PAYMENT: 'view_payment_details',
  DELETE_METHOD: 'delete_payment_method',
  MAKE_PAYMENT: 'make_payment',
  ADD_METHOD: 'add_payment_method',
  SELECT_METHOD: 'select_pref_payment_method',
} as const;

/**
 * The word order varies: 'update device' stands beside 'device update_rule', and 'view groups'
 * beside 'create group'. A name therefore can't be put together from a verb and a resource.
 * `permitOf` looks for the whole string, so 'view device' doesn't include 'view_details device'.
 */
export const DEVICE = {
  ADD: 'add device',
  CREATE_POWERTRAIN: 'create powertrain',
  VIEW_LIST: 'view device',
  VIEW_DETAILS: 'view_details device',
  UPDATE: 'update device',
  VIEW_DATA: 'view_data device',
  ACTIONS: 'device actions',
  LIVE_DATA: 'device live_data',
  ATTACH_PROFILE: 'device attach_profile',
  DELETE: 'delete device',
  APPLY_FIRMWARE: 'device firmware_apply',
  REBOOT: 'reboot device',
  STANDBY: 'standby device',
  DEACTIVATE: 'deactivate device',
  ADD_RULE: 'device add_rule',
  VIEW_DEBUG_LOGS: 'view device_debug_log',
  UPDATE_RULE: 'device update_rule',
  REPROVISION: 'reprovision device',
  CPM: 'update device cpm',
  UPDATE_SIM_SETTING: 'update sim settings',
  SCHEDULE_UPDATE: 'device schedule update',
  SENSOR_SETTINGS: 'update sensor settings',
  ODR_UPDATE: 'device odr update',
  ODR_SAMPLES_UPDATE: 'device odr_samples update',
  CREATE_GROUP: 'create group',
  UPDATE_GROUP: 'update group',
  DELETE_GROUP: 'delete group',
  VIEW_GROUP: 'view groups',
  CREATE_NB: 'create auto narrowband',
  UPDATE_NB: 'update auto narrowband',
  READ_NB: 'view auto narrowband',
  DELETE_NB: 'delete auto narrowband',
  UPDATE_POWERTRAIN: 'update powertrain',
  DELETE_POWERTRAIN: 'delete powertrain',
} as const;

/**
 * Attaching a profile to a device is a right of its own, `DEVICE.ATTACH_PROFILE`.
 */
export const DEVICE_PROFILE = {
  CREATE: 'create device_profile',
  VIEW_DETAILS: 'view_details device_profile',
  VIEW_LIST: 'view device_profile',
  UPDATE: 'update device_profile',
  DELETE: 'delete device_profile',
} as const;

/**
 * Each action needs its own grant: 'update dashboard' doesn't bring 'view dashboard' with it.
 */
export const DASHBOARD = {
  VIEW: 'view dashboard',
  CREATE: 'create dashboard',
  DELETE: 'delete dashboard',
  UPDATE: 'update dashboard',
} as const;

/**
 * 'create device_rule' and `DEVICE.ADD_RULE` ('device add_rule') are different strings, so holding
 * one says nothing about the other.
 */
export const RULES = {
  VIEW_LIST: 'view device_rule',
  CREATE: 'create device_rule',
  VIEW_DETAILS: 'view_details device_rule',
  DELETE: 'delete device_rule',
  UPDATE: 'update device_rule',
} as const;

/**
 * Applying an image to a device is asked for by `DEVICE.APPLY_FIRMWARE`, not by a name in this
 * group.
 */
export const FIRMWARE = {
  VIEW: 'view firmware',
  UPLOAD: 'upload_image firmware',
  DELETE: 'delete_image firmware',
} as const;

/**
 * The values are spelt with a z and the constant with an s; changing a value to match would make
 * `permitOf` answer DENY.
 */
export const ORGANISATION = {
  VIEW_LIST: 'view organization',
  UPDATE: 'update organization',
  VIEW_DETAILS: 'view_details organization',
  DELETE: 'delete organization',
  CREATE: 'create organization',
} as const;

/**
 * Separate from 'create organization', which doesn't cover it.
 */
export const SUBORG = {
  CREATE: 'create sub_org',
} as const;

/**
 * `VIEW_LIST` is plain 'view' here too, as in the groups that also have a 'view_details'.
 */
export const SUBSCRIPTION = {
  CREATE: 'create subscription',
  UPDATE: 'update subscription',
  DELETE: 'delete subscription',
  VIEW_LIST: 'view subscription',
} as const;

/**
 * The granted names say 'sr', so a search for the words of the constant doesn't find them.
 */
export const SUPPORT_REQUEST = {
  UPDATE: 'update sr',
  VIEW: 'view sr',
  CREATE: 'create sr',
} as const;

/**
 * 'change_payee' names no resource, unlike the other rights of this group.
 */
export const USER = {
  CHANGE_PAYEE: 'change_payee',
  UNBLOCK: 'unblock user',
  REMOVE: 'remove user',
  VIEW_LIST: 'view user',
  INVITE: 'invite user',
  BLOCK: 'block user',
} as const;

/**
 * The resource is in the plural in both names.
 */
export const ALARMS = {
  VIEW: 'view alarms',
  UPDATE: 'update alarms',
} as const;
