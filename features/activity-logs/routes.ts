/**
 * Names the stack's one route, which takes no parameters.
 */
export type ActivityLogsRoutes = {
  ActivityLogs: undefined;
};
