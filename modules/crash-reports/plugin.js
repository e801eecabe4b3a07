// Starts the crash-report client with the native program, before any script: `['./modules/crash-reports/plugin', { apiKey, address }]`.
const { AndroidConfig, withAndroidManifest, withAppDelegate, withInfoPlist, withMainApplication } = require('expo/config-plugins');

const insertOnce = (text, mark, line) => {
  if (text.includes(line)) return text;
  if (!text.includes(mark)) throw new Error(`The project template has no "${mark}" any more`);
  return text.replace(mark, `${mark}\n${line}`);
};

const settingsFor = ({ apiKey, address }) => ({
  'com.bugsnag.android.API_KEY': apiKey,
  // The trail of calls and addresses would carry secrets.
  'com.bugsnag.android.MAX_BREADCRUMBS': '0',
  'com.bugsnag.android.AUTO_TRACK_SESSIONS': 'false',
  ...(address && { 'com.bugsnag.android.ENDPOINT_NOTIFY': address, 'com.bugsnag.android.ENDPOINT_SESSIONS': address }),
});

const withAndroid = (config, options) => {
  const withSettings = withAndroidManifest(config, project => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    for (const [name, value] of Object.entries(settingsFor(options))) AndroidConfig.Manifest.addMetaDataItemToMainApplication(application, name, value);
    return project;
  });
  return withMainApplication(withSettings, project => {
    project.modResults.contents = insertOnce(project.modResults.contents, '    super.onCreate()', '    com.bugsnag.android.Bugsnag.start(this)');
    return project;
  });
};

const withIos = (config, { apiKey, address }) => {
  const withSettings = withInfoPlist(config, project => {
    const endpoints = address && { endpoints: { notify: address, sessions: address } };
    project.modResults.bugsnag = { apiKey, maxBreadcrumbs: 0, autoTrackSessions: false, ...endpoints };
    return project;
  });
  return withAppDelegate(withSettings, project => {
    // By its name: the client's module is called differently with and without frameworks.
    const start = '    _ = (NSClassFromString("Bugsnag") as? NSObject.Type)?.perform(NSSelectorFromString("start"))';
    project.modResults.contents = insertOnce(project.modResults.contents, '  ) -> Bool {', start);
    return project;
  });
};

module.exports = (config, options) => withIos(withAndroid(config, options), options);
