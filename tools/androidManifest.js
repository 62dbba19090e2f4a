// Used by app.json: adds entries to Android's manifest that no package adds.
const { withAndroidManifest } = require('expo/config-plugins');

module.exports = (config) =>
  withAndroidManifest(config, (config) => {
    const { queries, application } = config.modResults.manifest;
    // Android only tells an app whether the phone can dial if the manifest announces the question.
    queries[0].intent.push({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': 'tel' } }],
    });
    // From Android 16, tablets and unfolded phones would turn the app, which is laid out upright.
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    application[0].property = [{ $: { 'android:name': name, 'android:value': 'true' } }];
    // Servers that people enter in the app often have no certificate.
    if (process.env.EXPO_PUBLIC_ENV === 'inner_ip') application[0].$['android:usesCleartextTraffic'] = 'true';
    return config;
  });
