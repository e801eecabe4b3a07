/** What the toasts among these actions say. */
export const toasts = (actions: object[]): string[] =>
  actions.flatMap(action => ('notification' in action ? [(action.notification as { message: string }).message] : []));
