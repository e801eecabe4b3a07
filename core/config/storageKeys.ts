// Names under which values are kept: "persistent" keys survive a restart and hold texts,
// "session" keys live in the in-memory store for one run.

/** Every entry of the identity client's session stands under this prefix. */
export const authSessionKeyPrefix = '@VTAWSStorage:';

// Persistent.
export const keyFcmToken = 'FCM_TOKEN';
/** The account in whose name the cloud knows the phone's push token; empty for a token that it doesn't know. */
export const keyPushTokenOwner = 'PUSH_TOKEN_OWNER';
/** Whose preferences and notices lie on this phone. */
export const keyLastAccount = 'LAST_ACCOUNT';
/** The account that the cloud lets read live values, as far as this phone has seen to it. */
export const keyPolicyHolder = 'LIVE_POLICY_HOLDER';
export const keyMQTTConnectionKey = 'MQTT_CONNECTION_KEY';
export const keyAllOdrEnabledVevurUduzuProfile = 'DEFAULT_ALL_ODR_ENABLED_PROFILE';
export const keyIsWebViewUpdateWarnIgnored = 'IS_WEBVIEW_UPDATE_WARN_IGNORED';
export const keyOfflineOrgList = 'OFFLINE_ORG_LIST';
/** The account whose captures lie where those of all accounts once did. */
export const keyCapturesOwner = 'CAPTURES_OWNER';
/** An account's id follows; "true" while captures of it wait for their upload. */
export const keyCapturesWaitPrefix = 'CAPTURES_WAIT:';
/** The account that was last told whether captures of others wait. */
export const keyOtherCapturesToldTo = 'OTHER_CAPTURES_TOLD_TO';
export const keyInAppUpdateAlertCounter = 'IN_APP_UPDATE_ALERT_COUNTER';
export const keyInAppUpdateLatestStoreVersion = 'IN_APP_UPDATE_LATEST_STORE_VERSION';
export const keyIsOrgPresent = 'IS_ORG_PRESENT';
export const keyIsLocationDisclosureAgreed = 'IS_LOCATION_DISCLOSURE_AGREED';
export const keyLastSetVAFrequencyUnit = 'LAST_SET_VA_FREQ_UNIT';
export const keyLastSetVAValueType = 'LAST_SET_VA_VALUE_TYPE';
export const keyLastSetWaterfallYAxisUnit = 'LAST_SET_WATERFALL_Y_AXIS_UNIT';
export const keyVAChartTraceFullscreenWarnDismissCount = 'VA_CHART_TRACE_FULLSCREEN_DISMISS_COUNT';
export const keyLastUserRoleNameState = 'LAST_USER_ROLE_NAME_STATE';

// Used in both stores: a boolean in the session store, "true" or "false" in the persistent one.
export const keyLogToFileEnabled = 'LOG_TO_FILE_ENABLED';
// A record in the session store, the same as JSON in the persistent one.
export const keyLastGivenCode = 'LAST_GIVEN_PROVISIONING_CODE';

// Session.
export const keyAutoLogToFileEnabled = 'AUTO_LOG_TO_FILE_ENABLED';
export const keyIsOldWebViewVersion = 'IS_OLD_WEBVIEW';
export const keyIsWebViewChromeManaged = 'IS_WEBVIEW_CHROME';
export const keyWebViewPackageName = 'WEBVIEW_MANAGER_PACKAGE_NAME';
export const keyLastConnectedDeviceId = 'LAST_BLE_CONNECT_ATTEMPT_DEVICE_ID';
export const keyDisableModalProgress = 'DISABLE_MODAL_PROGRESS';
export const keyOnAppOpenInitialPNData = 'ON_APP_OPEN_INITIAL_PN_DATA';

/** What belongs to the user rather than to the phone. */
export const keysToClearOnLogout = [
  keyFcmToken,
  keyMQTTConnectionKey,
  keyIsWebViewUpdateWarnIgnored,
  keyOfflineOrgList,
  keyLastSetVAFrequencyUnit,
  keyLastSetVAValueType,
  keyVAChartTraceFullscreenWarnDismissCount,
  keyLastUserRoleNameState,
];
