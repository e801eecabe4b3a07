/**
 * Names each screen with its parameters; undefined means that it takes none.
 */
export type DashboardRoutes = {
  DashboardScreen: undefined;
};

export type DashboardListRoutes = {
  DashboardListScreen: undefined;
};
