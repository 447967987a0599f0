/*
 * Fills the place of the rows with a picture and two lines of text when the inbox has loaded and
 * holds no message.
 */
import { Body, Subheader2 } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import illustration from '../images/all-caught-up.png';
import { logger } from '../services/reporting';

export function AllCaughtUpView() {
  // The empty dependency list logs this once for each mount, not at every render.
  useEffect(() => logger.debug('All Caught up screen Loaded', {}), []);
  return (
    <View style={styles.view}>
      <Image aria-hidden source={illustration} style={styles.illustration} />
      <Subheader2>You are all caught up!</Subheader2>
      <Body>Schedule updates will appear here</Body>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: 4, paddingTop: 96 },
  illustration: { width: 180, height: 150, marginBottom: 16 },
});
