/*
 * Centres a spinner over the whole area of its parent. It is positioned absolutely, so it takes no
 * room in the layout and the content beside it does not move when it comes or goes.
 */
import { Spinner } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';

export function Loading({ testID }: { readonly testID: string }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.centred]} testID={testID}>
      <Spinner />
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
});
