/** Actions that return the store to its start: what a workflow still fetches belongs to nobody then. */
export const resetTypes: readonly string[] = ['RESET_APP', 'FEATURES/AUTH/LOGOUT_PROGRESS'];
