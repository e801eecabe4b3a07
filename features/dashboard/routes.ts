export type DashboardRoutes = {
  DashboardScreen: object | undefined;
};

export type DashboardListRoutes = {
  DashboardListScreen: object | undefined;
};
