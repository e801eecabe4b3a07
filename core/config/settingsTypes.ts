// Every setting that differs from deployment to deployment. All texts but the test switch.

/** The build environment table, in load order. */
const environmentKeys = [
  'AUTH_REGION',
  'AUTH_USER_POOL_ID',
  'BASE_PATH',
  'AUTH_USER_POOL_WEB_CLIENT',
  'AUTH_USER_POOL_DOMAIN',
  'OAUTH_DOMAIN',
  'IDENTITY_POOL_ID',
  'MQTT_ID',
  'HOST_URL',
  'DEVICE_URL',
  'ACTIVITY_LOGS_URL',
  'NOTIF_URL',
  'VA_URL',
  'GEN_AI_URL',
  'HOST_API',
  'NOTIF_API',
  'DEVICE_API',
  'ACTIVITY_LOGS_API',
  'VA_API',
  'GEN_AI_API',
  'ANALYTICS_API_TOKEN',
  'ANALYTICS_API_URL',
  'ALL_ODR_ENABLED_PROFILE_API_URL',
  'ORG_WS_ENDPOINT',
  'DEVICE_WS_ENDPOINT',
  'MAPS_API_KEY',
] as const;

type EnvironmentKey = (typeof environmentKeys)[number];

interface DeploymentSettings {
  /** The portal's domain without the environment's label, for example "portal.test". */
  PORTAL_DOMAIN: string;
  /** The environment name for which the app looks for updates in the stores. */
  PRODUCTION_ENV_NAME: string;
  /** Bare domain of the staff's addresses; compare with "@" before it. */
  STAFF_DOMAIN: string;
  /** Base address of the public store of 2-D asset images, ending in "/". */
  IMAGE_STORE_URL: string;
  LOG_BUCKET: string;
  /** Object store with scheme, without a trailing "/"; the bucket name follows. */
  LOG_BUCKET_ENDPOINT: string;
  IOT_POLICY_NAME: string;
  /** Endpoints with scheme. */
  USER_POOL_ENDPOINT: string;
  IDENTITY_POOL_ENDPOINT: string;
  /** IoT management calls, without a trailing "/". */
  IOT_ENDPOINT: string;
  /** Broker address; "{id}" and "{region}" stand for MQTT_ID and AUTH_REGION. */
  MQTT_ENDPOINT: string;
  SUPPORT_EMAIL: string;
  /** Invitations come from this address. */
  INVITATION_SENDER_EMAIL: string;
  REVIEW_ACCOUNT_EMAIL: string;
  /** Answers 200 or 204 while the platform can be reached. */
  REACHABILITY_URL: string;
  PLAY_STORE_URL: string;
  APP_STORE_URL: string;
  /** Answers {version} for the browser build, which has no store; empty on phones. */
  STORE_VERSION_URL: string;
  /** Where crash reports go; empty keeps the crash client's own address. */
  CRASH_REPORT_URL: string;
  CRASH_REPORT_KEY: string;
  /** Mailbox that receives log files. */
  LOG_MAIL_ADDRESS: string;
  /** Carries pushes and links to the browser build; empty on phones. */
  PHONE_SOCKET_URL: string;
  /** The radio that the browser build reaches sensors with; empty on phones. */
  RADIO_SOCKET_URL: string;
  /** "latitude,longitude" recorded for a device when the phone finds no position in time. */
  FALLBACK_POSITION: string;
  /** Test build: file logs are on from the start and a shake mails them. */
  IS_TEST_ENABLED: boolean;
}

export type Settings = Record<EnvironmentKey, string> & DeploymentSettings;
