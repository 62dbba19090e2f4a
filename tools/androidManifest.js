// For app.json: what Android must know of the app beside what packages say.
const { withAndroidManifest } = require('expo/config-plugins');

module.exports = (config) =>
  withAndroidManifest(config, (config) => {
    const { queries, application } = config.modResults.manifest;
    // A phone says only then whether it can dial when the app has announced the question.
    queries[0].intent.push({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': 'tel' } }],
    });
    // Servers chosen on the phone often have no certificate.
    if (process.env.EXPO_PUBLIC_ENV === 'inner_ip') application[0].$['android:usesCleartextTraffic'] = 'true';
    return config;
  });
