// `object` stands where a screen's parameters are not yet written down.
export type AlarmsRoutes = {
  AlarmsScreen: object | undefined;
};
