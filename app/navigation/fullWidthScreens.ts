// Screens that need the whole width: the drawer stays away and can't be swiped in.
const fullWidthScreens = new Set([
  'AlarmsFilterScreen',
  'AlarmNotesScreen',
  'DeviceImagesScreen',
  'PDFViewerScreen',
  'ExportHistoricalAlarmsScreen',
  'DeviceSensorList',
  'InviteUser',
  'DeviceDetails',
  'DevicePhotoGallery',
  'SensorSettings',
  'CreatePowertrainContainer',
  'CreateGroupContainer',
  'SelectDeviceScreen',
  'SelectDatapointScreen',
]);

export const analysisStack = 'VAStackScreen';

export const isFullWidthScreen = (name: string | undefined): boolean => fullWidthScreens.has(name ?? '');

/** `routeScreens` run from the outermost to the innermost; every screen directly inside the analysis counts. */
export const needsFullWidth = (routeScreens: readonly string[]): boolean =>
  routeScreens.at(-2) === analysisStack || isFullWidthScreen(routeScreens.at(-1));
