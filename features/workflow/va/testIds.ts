// Odd spellings are kept: automated tests of deployments look for them.
const workflow = 'FEATURES/WORKFLOW';
const analysis = `${workflow}/VIBRATION_ANALYSIS`;
/**
 * Written out rather than built from the prefix above, because the underscore sits in another
 * place.
 */
const settings = `${workflow}/VIBRATIONAN_ALYSIS/VA_SETTINGS`;

/**
 * SELECT_TREND lies below the path of TA_CARD, so a search by prefix for the card finds both.
 */
export const WorkflowScreenTestIDs = {
  VA_CARD: `${workflow}/WORKFLOW_SELECTION/VA_CARD`,
  TA_CARD: `${workflow}/WORKFLOW_SELECTION/TA_CARD`,
  SELECT_TREND: `${workflow}/WORKFLOW_SELECTION/TA_CARD/SELECT_TREND`,
  BTN_SIDEBAR_MENU: `${workflow}/WORKFLOW_SELECTION/BTN_SIDEBAR_MENU`,
} as const;

export const VATestIDs = {
  VA_CHARTS: `${analysis}/VA_CHARTS`,
  BOTTOM_SETTINGS: `${analysis}/VA_CHARTS/BOTTOM_SETTINGS`,
} as const;

/**
 * SELECT_SENSOR_ITEM stands beside the SELECT_SENSOR path, not under it as the buttons do.
 */
export const VASelectSensorTestIDs = {
  BTN_BACK: `${analysis}/SELECT_SENSOR/BTN_BACK`,
  BTN_NEXT: `${analysis}/SELECT_SENSOR/BTN_NEXT`,
  BTN_CLEAR: `${analysis}/SELECT_SENSOR/BTN_CLEAR`,
  BTN_SEARCH: `${analysis}/SELECT_SENSOR/BTN_SEARCH`,
  SEARCH_BAR: `${analysis}/SELECT_SENSOR/SEARCH_BAR`,
  SELECT_SENSOR_ITEM: `${analysis}/SELECT_SENSOR_ITEM`,
} as const;

/**
 * BOTTOM_SHEET is the one id here with the analysis prefix. The trace sheet builds the ids of its
 * devices, sensors and back button on it, so a change here changes those too.
 */
export const VASettingsTestIDs = {
  TRENDLINE_SOURCE: `${settings}/TRENDLINE_SOURCE`,
  ADD_TRACE: `${settings}/ADD_TRACE`,
  FREQUENCY_UNIT: `${settings}/FREQUENCY_UNIT`,
  Y_AXIS_UNIT: `${settings}/Y_AXIS_UNIT`,
  VALUE_TYPE: `${settings}/VALUE_TYPE`,
  ODR: `${settings}/ODR`,
  MARK_NARROWBAND: `${settings}/MARK_NARROWBAND`,
  BOTTOM_SHEET: `${analysis}/SETTINGS_SIDEBAR/BOTTOM_SHEET`,
  SELECT_DATE_TIME: `${settings}/SELECT_DATE_TIME`,
  BTN_SAVE: `${settings}/BTN_SAVE`,
  DATE_TIME_DIALOG: `${settings}/DATE_TIME_DIALOG`,
} as const;

/**
 * The waterfall and the orbit plot share the TA level below the analysis; only the last part tells
 * them apart.
 */
const waterfall = `${analysis}/TA/WATERFALL`;

/**
 * In SELCET_SENSOR only the key is spelled oddly; the id itself ends in SELECT_SENSOR. The entries
 * with SETTINGS in their path belong to the settings of the waterfall.
 */
export const TATestIDs = {
  SELCET_SENSOR: `${waterfall}/SELECT_SENSOR`,
  BTN_SHARE: `${waterfall}/BTN_SHARE`,
  BTN_SCROLL_LOCK: `${waterfall}/BTN_SCROLL_LOCK`,
  BTN_CHART_ROTATE: `${waterfall}/BTN_CHART_ROTATE`,
  CHART_CUSTOMIZATIONS: `${waterfall}/CHART_CUSTOMIZATIONS`,
  EVENT_SELECTOR: `${waterfall}/SETTINGS/EVENT_SELECTOR`,
  EVENT_COUNT: `${waterfall}/SETTINGS/EVENT_COUNT`,
  SKIP_COUNT: `${waterfall}/SETTINGS/SKIP_COUNT`,
  SPEED0_SELECTOR: `${waterfall}/SETTINGS/SPEED0_SELECTOR`,
} as const;

const orbit = `${analysis}/TA/ORBITPLOT`;

/**
 * Several keys are the same as in TATestIDs, but the ids differ by their prefix, so both screens
 * can be told apart in one run.
 */
export const OrbitPlotTestIDs = {
  BTN_BACK: `${orbit}/BTN_BACK`,
  BTN_SETTINGS: `${orbit}/BTN_SETTINGS`,
  SELECT_SENSOR: `${orbit}/SELECT_SENSOR`,
  BTN_SHARE: `${orbit}/BTN_SHARE`,
  BTN_TOGGLE: `${orbit}/BTN_TOGGLE`,
  BTN_SCROLL_LOCK: `${orbit}/BTN_SCROLL_LOCK`,
} as const;
