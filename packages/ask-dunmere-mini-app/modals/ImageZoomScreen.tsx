/*
 * Shows one picture in a dialog with its title below, and a spinner until loading ends.
 */
import { Spinner } from '@velmora/xnr-shared-components/indicators';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Dialog } from '../components/Dialog';
import { Text } from '../components/Text';
import type { ModalProps } from '../routes';
import { layout } from '../theme';

export function ImageZoomScreen({ navigation, route: { params } }: ModalProps<'ImageZoom'>) {
  // onLoadEnd fires after a failed load as well as a good one, so the spinner does not turn
  // forever.
  const [isLoading, setLoading] = useState(true);
  return (
    // A blank title gives the close button its row.
    <Dialog title=" " bodyStyle={[layout.centered, layout.stack]} onClose={() => navigation.goBack()}>
      <View style={layout.centered}>
        <Image
          source={params.imageSource}
          resizeMode="contain"
          style={styles.image}
          onLoadEnd={() => setLoading(false)}
        />
        {isLoading && <Spinner style={styles.spinner} />}
      </View>
      <Text bold size="regular" align="center">
        {params.title}
      </Text>
    </Dialog>
  );
}

/**
 * The fixed size holds the picture's place before it arrives, and the absolute spinner lies over
 * it without moving the title.
 */
const styles = StyleSheet.create({ image: { width: 240, height: 240 }, spinner: { position: 'absolute' } });
