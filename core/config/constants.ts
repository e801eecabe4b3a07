// Fixed values of the whole app: limits, times, addresses, link markers and unit symbols. Times are in milliseconds.
import { LogLevels } from './enums';
import { settings } from './settings';

/** Console level of the logger; which lines reach the log files is up to the log switches. */
export const LOG_LEVEL: LogLevels = LogLevels.NONE;
export const IS_TEST_ENABLED = settings.IS_TEST_ENABLED;
export const clicksCountToEnableLogs = 4;
export const maxFCMTokenPostRetries = 3;
export const onChangeTextDebounceTime = 500;
export const maxAdditionalPhotoCount = 3;
export const offlinePhotoUploadDeviceBatchSize = 3;
export const inAppUpdateSilenceCounterLimit = 3;
export const expandCollapseAnimationDuration = 220;
export const minHumanPerceivedTimeForTouch = 13;
export const MIN_DATE_FOR_DATE_PICKER = new Date(2020, 0, 1);
export const defaultDeviceOrientationId = '1.1';
export const OFFLINE_SYNC_PHOTOS_DIRECTORY = 'SyncPhotos';

const [latitude = 0, longitude = 0] = settings.FALLBACK_POSITION.split(',').map(Number);
export const defaultDeviceLocationOnLocationTimeout = { latitude, longitude };

export const playStoreAppLink = settings.PLAY_STORE_URL;
export const androidStoreURL = playStoreAppLink;
export const appStoreAppLink = settings.APP_STORE_URL;
export const iOSStoreURL = `${appStoreAppLink}?uo=4`;
export const tncURL = `${settings.BASE_PATH}legal/terms-and-conditions`;
export const twoDImage = settings.IMAGE_STORE_URL;
export const supportTeamEmailID = settings.SUPPORT_EMAIL;
export const appStoreTestEmail = settings.REVIEW_ACCOUNT_EMAIL;
export const companyName = 'Veltrane AI';

export const SCHEME = 'zidurudevadedidiruv://';
export const REDIRECT_SIGN_IN_URL = `${SCHEME}amplify_oauth_signin`;
export const REDIRECT_ACCEPT_INVITE_URL = `${SCHEME}amplify_oauth_accept_invite`;
export const REDIRECT_SIGN_OUT_URL = `${SCHEME}amplify_oauth_signout`;
export const OAUTH_RESPONSE_TYPE = 'code';
export const OAUTH_SCOPE = ['aws.cognito.signin.user.admin', 'email', 'openid', 'profile'];
/** Incoming links that mean nothing to the app; only an exact match is dropped. */
export const IGNORE_UL_LIST = [REDIRECT_SIGN_OUT_URL];
export const DL_IN_APP_BROWSER_SIGN_IN_REDIRECT = `${REDIRECT_SIGN_IN_URL}?code=`;
export const DL_IN_APP_BROWSER_SIGN_IN_ERROR_REDIRECT = `${REDIRECT_SIGN_IN_URL}?error`;
export const DL_IN_APP_BROWSER_ACCEPT_INVITE_REDIRECT = `${REDIRECT_ACCEPT_INVITE_URL}?code=`;
export const DL_IN_APP_BROWSER_ACCEPT_INVITE_ERROR_REDIRECT = `${REDIRECT_ACCEPT_INVITE_URL}?error`;

// A portal link is told apart by the first of these markers that it contains.
export const UL_ACCEPT_INVITE = '/auth/invite-accepted?';
export const UL_VERIFY_EMAIL = '/auth/verify-email?';
export const UL_FORGOT_PASSWORD = '/auth/forgot-password?';
export const UL_ALARMS = '/app/alarms?';
export const UL_WORKFLOW = '/workflow';
export const UL_WORKFLOW_VA = '/workflow/vibration-analysis';
export const UL_WORKFLOW_TA = '/workflow/trend-analysis';
export const UL_DASHBOARD = 'app/custom-dashboard';
export const UL_DEVICE_DETAILS_REG_EX = /\/devices\/(\d+)\/(settings|dashboard|data|activity)/;

export const deltaSymbol = 'Δ';

export const zIndexLevels = { lowest: 0, low: 10, middle: 50, high: 100, highest: 999, aboveAll: 9999 } as const;
