/*
 * Shows a web page and covers it with a spinner until the page reports that it has loaded. The
 * page is mounted from the start beneath the cover, since it has to be loading for its onLoad to
 * fire and take the cover away.
 */
import { WebPage, type WebPageProps } from '@velmora/platform/webPage';
import { SpinnerCover } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logger } from '../services/reporting';

/**
 * Callers pass on the page's other props but not onLoad, which this component needs for itself to
 * remove the spinner.
 */
interface Props extends Omit<WebPageProps, 'onLoad'> {
  readonly loaderTestID: string;
  readonly loadedMessage: string;
}

export function DocumentView({ loaderTestID, loadedMessage, ...page }: Props) {
  const [loaded, setLoaded] = useState(false);

  // Logs the caller's message as well as lifting the cover, so the debug log tells which document
  // finished loading.
  function onLoad() {
    logger.debug(loadedMessage, {});
    setLoaded(true);
  }

  // onLoad follows the spread so that it wins over a property of the same name. The cover comes
  // after the page in order to be drawn on top of it.
  return (
    <View style={styles.screen}>
      <WebPage {...page} onLoad={onLoad} />
      {!loaded && <SpinnerCover testID={loaderTestID} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
