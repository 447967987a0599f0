const { withAndroidManifest } = require('expo/config-plugins');

const settings = JSON.parse(process.env.EXPO_PUBLIC_SETTINGS || '{}');

/** Android tells an app only about those other apps that its manifest asks about. */
const askingAbout = (config, packageIds) =>
  withAndroidManifest(config, withManifest => {
    const { manifest } = withManifest.modResults;
    manifest.queries = [
      ...(manifest.queries ?? []),
      { package: packageIds.map(id => ({ $: { 'android:name': id } })) },
    ];
    return withManifest;
  });

// app.json holds what is the same in every build; this adds what follows from the build's settings.
module.exports = ({ config }) =>
  askingAbout({ ...config, scheme: settings.urlScheme ?? config.scheme }, [
    settings.signOnAppId ?? 'com.korvani.signon',
  ]);
