const { readFileSync, writeFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

const CLIENT =
  'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';
const ASKED = 'public void onPermissionRequest(final PermissionRequest request) {';
const REFUSED = `${ASKED}
        request.deny();
    }

    private void grantWhatTheAppHas(final PermissionRequest request) {`;

/**
 * On Android the library lends the camera and the microphone to every page as soon as the app may use them, and has
 * no option against it. Remove this when it has one.
 */
module.exports = config =>
  withDangerousMod(config, [
    'android',
    withAndroid => {
      const file = require.resolve(CLIENT);
      const source = readFileSync(file, 'utf8');
      if (!source.includes(ASKED)) throw new Error(`Pages must not get the camera: look at ${file}`);
      if (!source.includes(REFUSED)) writeFileSync(file, source.replace(ASKED, REFUSED));
      return withAndroid;
    },
  ]);
