const screen = 'FEATURES/DEVICE/POWERTRAINS';

export const PowertrainsScreenTestIDs = {
  BTN_SIDEBAR_MENU: `${screen}/BTN_SIDEBAR_MENU`,
  BTN_SELECT_POWERTRAIN: `${screen}/BTN_SELECT_POWERTRAIN`,
  /** Followed by "/" and the tab's name. */
  TAB: `${screen}/TAB`,
  BTN_CLOSE_TREE: `${screen}/TREE/BTN_CLOSE`,
  BTN_SEARCH: `${screen}/TREE/BTN_SEARCH`,
  SEARCH_BAR: `${screen}/TREE/SEARCH_BAR`,
  /** Followed by "/" and the name of the group or powertrain. */
  TREE_ROW: `${screen}/TREE/ROW`,
  TREE_FAB: `${screen}/TREE/FAB`,
  MOVE_ROW: `${screen}/MOVE/ROW`,
  BTN_MOVE: `${screen}/MOVE/BTN_MOVE`,
  IMAGE_TOGGLE: `${screen}/IMAGES/TOGGLE`,
  BTN_DOWNLOAD_IMAGE: `${screen}/IMAGES/BTN_DOWNLOAD`,
  BTN_REFRESH_ALARMS: `${screen}/ALARMS/BTN_REFRESH`,
  BTN_ALARMS_SCREEN: `${screen}/ALARMS/BTN_OPEN_ALARMS_SCREEN`,
  ANOMALY_SEARCH: `${screen}/ANOMALY/SEARCH_BAR`,
  TRENDS_DATAPOINT: `${screen}/TRENDS/DATAPOINT`,
  TRENDS_DURATION: `${screen}/TRENDS/DURATION`,
  BTN_ROTATE: `${screen}/TRENDS/BTN_ROTATE`,
} as const;
