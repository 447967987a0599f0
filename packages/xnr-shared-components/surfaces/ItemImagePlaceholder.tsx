/*
 * Draws a tile with a carton icon in its centre and announces it as an image with the text for a
 * missing picture. A caller can replace that label, since its properties come later.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { ImageIcon } from '../icons/ImageIcon';
import { useTexts } from '../texts';
import { ColorScale } from '../theme/ColorScale';

export interface ItemImagePlaceholderProps extends ViewProps {
  /**
   * The icon takes 0.6 of the shorter side, so that it fits a narrow tile too: 48 by 80 gives
   * 28.8.
   */
  readonly width?: number;
  readonly height?: number;
}

const CARTON = {
  line: 'm12 2.5 8.5 4.5v10L12 21.5 3.5 17V7zM3.5 7l8.5 4.5L20.5 7M12 11.5v10M7.8 4.8l8.4 4.4v3.3',
};

/** Stands where an item has no picture. */
export function ItemImagePlaceholder({
  width = 48,
  height = 48,
  style,
  ...others
}: ItemImagePlaceholderProps) {
  const t = useTexts();
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={t('noPicture')}
      {...others}
      style={[styles.tile, { width, height }, style]}
    >
      <ImageIcon source={CARTON} size={0.6 * Math.min(width, height)} color={ColorScale.gray[70]} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: ColorScale.gray[10],
  },
});
