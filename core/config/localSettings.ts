// Working values for the local cloud, so that a fresh checkout runs without any set-up.
import type { Settings } from './settingsTypes';

/**
 * Used where the caller names no port, as when the settings fall back on these values.
 */
const LOCAL_CLOUD_PORT = 8090;

/**
 * Serves twice: as the settings when no table is given or an empty one, and as the list of names
 * that are looked up in the process environment. A key must therefore stay here even if its value
 * is empty, or its environment variable would no longer be read.
 */
export const localSettings = (cloudPort: number = LOCAL_CLOUD_PORT): Settings => {
  // Without a scheme, because the websocket addresses put "ws" before it and OAUTH_DOMAIN takes it
  // bare.
  const host = `127.0.0.1:${cloudPort}`;
  // Has no slash at the end; each entry adds its own path. With port 9000, VA_URL ends in
  // ":9000/va/". The slash at the end of some entries matters: the legal page, for instance, is
  // appended directly to BASE_PATH.
  const cloud = `http://${host}`;
  return {
    AUTH_REGION: 'local-1',
    AUTH_USER_POOL_ID: 'local-1_sample',
    // Browsers resolve every name below "localhost" to this machine.
    BASE_PATH: `http://dev.localhost:${cloudPort}/`,
    AUTH_USER_POOL_WEB_CLIENT: 'localclientlocalclientloca',
    AUTH_USER_POOL_DOMAIN: cloud,
    OAUTH_DOMAIN: host,
    IDENTITY_POOL_ID: 'local-1:00000000-0000-4000-8000-000000000001',
    MQTT_ID: 'local-broker',
    HOST_URL: `${cloud}/org/`,
    DEVICE_URL: `${cloud}/device/`,
    ACTIVITY_LOGS_URL: `${cloud}/activity/`,
    NOTIF_URL: `${cloud}/notification/`,
    VA_URL: `${cloud}/va/`,
    GEN_AI_URL: `${cloud}/genai/`,
    HOST_API: 'organisation',
    NOTIF_API: 'notification',
    DEVICE_API: 'device',
    ACTIVITY_LOGS_API: 'activity-log',
    VA_API: 'vibration-analysis',
    GEN_AI_API: 'gen-ai',
    // The analytics client sends the session's own token, so no credential is built in.
    ANALYTICS_API_TOKEN: '',
    ANALYTICS_API_URL: `${cloud}/analytics`,
    ALL_ODR_ENABLED_PROFILE_API_URL: `${cloud}/published/default-profile.json`,
    ORG_WS_ENDPOINT: `ws://${host}/ws/organisation`,
    DEVICE_WS_ENDPOINT: `ws://${host}/ws/device`,
    MAPS_API_KEY: '',
    PORTAL_DOMAIN: `localhost:${cloudPort}`,
    PRODUCTION_ENV_NAME: 'cloud',
    STAFF_DOMAIN: 'staff.test',
    IMAGE_STORE_URL: `${cloud}/images/`,
    LOG_BUCKET: 'app-logs',
    LOG_BUCKET_ENDPOINT: `${cloud}/bucket`,
    IOT_POLICY_NAME: 'RO-zuzeduvi_zeviv-aravod',
    USER_POOL_ENDPOINT: `${cloud}/userpool`,
    IDENTITY_POOL_ENDPOINT: `${cloud}/identitypool`,
    IOT_ENDPOINT: `${cloud}/iot`,
    MQTT_ENDPOINT: `ws://${host}/mqtt`,
    SUPPORT_EMAIL: 'support@staff.test',
    INVITATION_SENDER_EMAIL: 'invitations@staff.test',
    REVIEW_ACCOUNT_EMAIL: 'review@acme.test',
    REACHABILITY_URL: `${cloud}/reachability`,
    PLAY_STORE_URL: `${cloud}/store/android`,
    APP_STORE_URL: `${cloud}/store/ios`,
    STORE_VERSION_URL: `${cloud}/store/version`,
    CRASH_REPORT_URL: `${cloud}/store/crash-reports`,
    CRASH_REPORT_KEY: '00000000000000000000000000000000',
    LOG_MAIL_ADDRESS: 'mobile-team@staff.test',
    PHONE_SOCKET_URL: `ws://${host}/control/phone`,
    RADIO_SOCKET_URL: `ws://${host}/control/radio`,
    FALLBACK_POSITION: '52.0,5.0',
    IS_TEST_ENABLED: false,
  };
};
