// Every permission that a role can grant, by the resource that it is about.
type ActionRecord = { name: string; uuid: string; display_name: string; action_type: string; resource_type: string };

/**
 * The keys become resource_type and the names are split at a comma plus one space, so keep exactly
 * that separator. Routes quote these names in their right option, which means that a renamed
 * permission has to be renamed there too.
 */
const rights: Record<string, string> = {
  alog: 'view alog, archive alog',
  billing:
    'view_billing_details, view_payment_details, delete_payment_method, make_payment, add_payment_method, select_pref_payment_method',
  device:
    'add device, create powertrain, view device, view_details device, update device, view_data device, device actions, device live_data, device attach_profile, delete device, device firmware_apply, reboot device, standby device, deactivate device, device add_rule, view device_debug_log, device update_rule, reprovision device, update device cpm, update sim settings, device schedule update, update sensor settings, device odr update, device odr_samples update, create auto narrowband, update auto narrowband, view auto narrowband, delete auto narrowband, update powertrain, delete powertrain',
  group: 'create group, update group, delete group, view groups',
  device_profile:
    'create device_profile, view_details device_profile, view device_profile, update device_profile, delete device_profile',
  dashboard: 'view dashboard, create dashboard, delete dashboard, update dashboard',
  device_rule: 'view device_rule, create device_rule, view_details device_rule, delete device_rule, update device_rule',
  firmware: 'view firmware, upload_image firmware, delete_image firmware',
  organization:
    'view organization, update organization, view_details organization, delete organization, create organization, create sub_org',
  subscription: 'create subscription, update subscription, delete subscription, view subscription',
  support_request: 'update sr, view sr, create sr',
  user: 'change_payee, unblock user, remove user, view user, invite user, block user',
  alarms: 'view alarms, update alarms',
};

/**
 * Derives the kind of action from the verb. The first match wins, and whatever has no known verb
 * counts as an update, such as make_payment or reboot device.
 */
function actionType(name: string): string {
  // \b lets the verb start any word, not just the first, so "device add_rule" is a create as well.
  if (/\b(create|add|invite|upload_image)/.test(name)) return 'create';
  if (/\b(delete|remove)/.test(name)) return 'delete';
  return /\bview/.test(name) ? 'read' : 'update';
}

/**
 * For example, "view_details device" gets the uuid action-view_details-device, the display name
 * "View details device" and the type read. The uuid comes from the name alone, so it stays the
 * same between runs, and names must be unique across all resources.
 */
export const permissionRecords: ActionRecord[] = Object.entries(rights).flatMap(([resource, names]) =>
  names.split(', ').map(name => ({
    name,
    uuid: `action-${name.replaceAll(' ', '-')}`,
    display_name: name.replaceAll('_', ' ').replace(/^./, first => first.toUpperCase()),
    action_type: actionType(name),
    resource_type: resource,
  })),
);

/**
 * Keeps the order of the table above. The role lists below are filtered from it.
 */
export const everyPermission = permissionRecords.map(({ name }) => name);

/**
 * Taken away from Admin below. Neither fieldWork nor viewing contains any of these, so among the
 * sample roles only Super Admin grants them.
 */
const staffOnly = new Set([
  'upload_image firmware',
  'delete_image firmware',
  'create organization',
  'delete organization',
  'update device cpm',
  'update sim settings',
]);
/**
 * What an Installer may do beyond viewing. Entries are compared with the full names in the table,
 * so a misspelt one grants nothing and raises no error.
 */
const fieldWork = new Set([
  'add device',
  'update device',
  'reboot device',
  'reprovision device',
  'device attach_profile',
  'device firmware_apply',
  'update sensor settings',
  // The orientation that is chosen in the field ends in the sensor's profile.
  'update device_profile',
  'create group',
  'update group',
  'create powertrain',
  'update powertrain',
  'device actions',
  'device live_data',
  'device odr update',
  'device odr_samples update',
]);
/**
 * The prefix also lets view_details names through. The pattern then drops view_billing_details,
 * view_payment_details, view alog and view device_debug_log.
 */
const viewing = everyPermission.filter(name => name.startsWith('view') && !/billing|payment|alog|debug/.test(name));

/**
 * Super Admin and User hold the very arrays defined above, not copies. Copy a list before changing
 * it, or the change reaches everything else that uses that array.
 */
export const sampleRoles: Record<string, string[]> = {
  'Super Admin': everyPermission,
  Admin: everyPermission.filter(name => !staffOnly.has(name)),
  Installer: everyPermission.filter(name => fieldWork.has(name) || viewing.includes(name)),
  User: viewing,
  // A role may grant nothing at all.
  Guest: [],
};
