const { withAndroidManifest, withAndroidStyles } = require('expo/config-plugins');

const settings = JSON.parse(process.env.EXPO_PUBLIC_SETTINGS || '{}');

/** Of the apps that iOS lets us ask about: calls, the managed browser, the inventory app, maps. */
const ASKED_SCHEMES = ['tel', 'telprompt', 'awbs', 'invmgmt', 'maps'];

const named = name => ({ $: { 'android:name': name } });

const ANY_LINK = { action: [named('android.intent.action.VIEW')], data: [{ $: { 'android:scheme': '*' } }] };

/** Both systems tell an app only about those other apps that it declares to ask about. */
function askingAbout(config, packageIds, schemes) {
  const infoPlist = { ...config.ios.infoPlist, LSApplicationQueriesSchemes: schemes };
  return withAndroidManifest({ ...config, ios: { ...config.ios, infoPlist } }, withManifest => {
    const { manifest } = withManifest.modResults;
    manifest.queries = [...(manifest.queries ?? []), { package: packageIds.map(named), intent: [ANY_LINK] }];
    return withManifest;
  });
}

/** The app has one look. In the system's dark theme Android would write white letters into its white fields. */
const alwaysLight = config =>
  withAndroidStyles(config, withStyles => {
    for (const { $: style } of withStyles.modResults.resources.style)
      style.parent = style.parent?.replace('DayNight', 'Light');
    return withStyles;
  });

// app.json holds what is the same in every build; this adds what follows from the build's settings.
module.exports = ({ config }) =>
  alwaysLight(
    askingAbout(
      { ...config, scheme: settings.urlScheme ?? config.scheme },
      [settings.signOnAppId ?? 'com.korvani.signon', settings.rfidAppId ?? 'com.korvani.rfid'],
      [...ASKED_SCHEMES, ...(settings.menuLinkSchemes?.split(',') ?? [])],
    ),
  );
