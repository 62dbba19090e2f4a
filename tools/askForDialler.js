// For app.json: an Android phone says only then whether it can dial when the app has announced the question.
const { withAndroidManifest } = require('expo/config-plugins');

module.exports = (config) =>
  withAndroidManifest(config, (config) => {
    const [{ intent }] = config.modResults.manifest.queries;
    intent.push({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': 'tel' } }],
    });
    return config;
  });
