/*
 * Stands in for text, images and views while their data loads, and shows the real content
 * afterwards. There are two families, and they differ when isLoading is left out: the Loadable
 * ones then show their content, the Lazy ones their loader.
 */
import type { ReactNode } from 'react';
import {
  Image,
  type ImageProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { AnimatedLoaderFill } from './AnimatedLoaderFill';

interface Loadable {
  readonly isLoading?: boolean;
  readonly children?: ReactNode;
}

interface LoadableTextProps extends Loadable {
  readonly style?: StyleProp<TextStyle>;
  readonly numberOfLines?: number;
  readonly testID?: string;
}

export function LoadableText({ isLoading, style, testID = 'loadable-text', ...text }: LoadableTextProps) {
  if (!isLoading) return <Text testID={testID} style={style} {...text} />;
  // The bar takes its size from the text's own style, so that little moves when the text arrives.
  // A fontSize of 20 alone gives a bar 20 high and 200 wide. fontSize must come first, as the two
  // defaults after it use it.
  const {
    fontSize = 16,
    height = fontSize,
    width = 10 * fontSize,
    marginBottom,
  } = StyleSheet.flatten(style) ?? {};
  return (
    <View testID="loadable-text-animated-fill" style={[styles.bar, { width, height, marginBottom }]}>
      <AnimatedLoaderFill />
    </View>
  );
}

/**
 * The style is set after the spread, so one passed by the caller has no effect: the image fills
 * its parent, which has to have a size.
 */
export const LoadableImage = ({
  isLoading,
  resizeMode = 'contain',
  ...image
}: ImageProps & Pick<Loadable, 'isLoading'>) =>
  isLoading ? <AnimatedLoaderFill /> : <Image {...image} resizeMode={resizeMode} style={styles.fill} />;

/**
 * The same outer view stays in both states, so the caller's style holds the space during loading.
 * Only its test id changes.
 */
export const LoadableView = ({
  isLoading,
  style,
  children,
}: Loadable & { readonly style?: StyleProp<ViewStyle> }) => (
  <View
    testID={isLoading ? 'LoadableView-loader-view' : 'LoadableView-children-view'}
    style={[styles.centred, style]}
  >
    {isLoading ? <AnimatedLoaderFill /> : children}
  </View>
);

interface LazyProps extends Loadable {
  /** The test id. A screen reader says the content itself. */
  readonly accessibilityLabel?: string;
  readonly loaderStyles?: StyleProp<ViewStyle>;
}

/**
 * Content shows only once isLoading is false; undefined still counts as loading. The loader's test
 * id is the given one with "-loading" added, and the text is cut to one line.
 */
export function LazyText({
  accessibilityLabel = '',
  isLoading = true,
  loaderStyles,
  textStyles,
  children,
}: LazyProps & { readonly textStyles?: StyleProp<TextStyle> }) {
  if (isLoading) return <AnimatedLoaderFill testID={`${accessibilityLabel}-loading`} style={loaderStyles} />;
  return (
    <Text testID={accessibilityLabel} numberOfLines={1} style={textStyles}>
      {children}
    </Text>
  );
}

/**
 * Works as LazyText does, but takes any content. Loader and content have separate styles, so a
 * size meant for both must be given twice.
 */
export function LazyView({
  accessibilityLabel = 'lazyview',
  isLoading = true,
  loaderStyles,
  viewStyles,
  children,
}: LazyProps & { readonly viewStyles?: StyleProp<ViewStyle> }) {
  if (isLoading) return <AnimatedLoaderFill testID={`${accessibilityLabel}-loading`} style={loaderStyles} />;
  return (
    <View testID={accessibilityLabel} style={viewStyles}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { maxWidth: '100%', flexShrink: 1, marginVertical: 2, borderRadius: 20, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  centred: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
