/*
 * Draws the tiles for an article and a video, and decides where a tap leads. Both share one
 * launcher hook for pages that open outside the app, while those that stay inside go through
 * navigate to the Browser or VideoPlayer screen. The defaults differ: an article leaves the app
 * unless openInApp is set, and a video stays in it unless openInApp is false. A record without a
 * url is not launched outside in either case.
 */
import { navigate } from '@velmora/shared-navigation';
import { Spinner } from '@velmora/xnr-shared-components/indicators';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { useState } from 'react';
import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon } from '../../components/Icon';
import { IconButton } from '../../components/IconButton';
import { Text } from '../../components/Text';
import { joined } from '../../format/words';
import { MANAGED_BROWSER, MANAGED_BROWSER_NAME } from '../../launcher/launchApp';
import { useAppLauncher } from '../../launcher/useAppLauncher';
import { Colors, Fonts, layout, Metrics } from '../../theme';

interface Linked {
  readonly title?: string;
  readonly url: string;
  readonly openInApp?: boolean;
  /** Outside the app: in the managed browser, or else in the device's own. */
  readonly useAirwatchBrowser?: boolean;
}

interface Styled {
  readonly style?: StyleProp<ViewStyle>;
  readonly titleStyle?: StyleProp<TextStyle>;
}

export interface Article extends Linked {
  readonly source?: string;
  readonly description?: string;
}

export interface VideoRecord extends Linked {
  readonly thumbnail?: string;
  readonly duration?: string;
  /** "FILE", or anything else for a web page. */
  readonly type?: string;
}

/**
 * Leaving useAirwatchBrowser out means the managed browser, which gets its prefix put before the
 * url as it came. The device's browser gets plainUrl, which the caller makes, since articles have
 * a scheme added and videos don't. As a hook it must run on every render, even for tiles that open
 * inside the app; only a tap calls the function it returns.
 */
function useBrowserLauncher({ url, useAirwatchBrowser: isManaged = true }: Linked, plainUrl: string) {
  return useAppLauncher(isManaged ? MANAGED_BROWSER + url : plainUrl, {
    appName: isManaged ? MANAGED_BROWSER_NAME : 'Web Browser',
    byodRequired: isManaged,
  });
}

export function ArticleItem({ style, titleStyle, ...article }: Article & Styled) {
  const { title, url } = article;
  // The scheme is added for the device's browser only; the managed one and the app's own screen
  // get the url as it came.
  const launch = useBrowserLauncher(article, `https://${url}`);
  // Without an address, the app's own browser says that there is no page.
  const open = () => (article.openInApp || !url ? navigate('Browser', { title, url }) : launch());
  return (
    <View style={[styles.tile, style]}>
      <View style={layout.spread}>
        <Text size="small" color={Colors.gray6b} style={layout.fill}>
          {article.source}
        </Text>
        <IconButton
          icon="ExternalLinkIcon"
          size={20}
          color={Colors.blue007}
          accessibilityLabel={joined(' ', 'Open', title)}
          style={styles.corner}
          onPress={open}
        />
      </View>
      <Touchable onPress={open} pressedStyle={layout.pressed}>
        <Text numberOfLines={2} style={[headline, titleStyle]}>
          {title}
        </Text>
      </Touchable>
      <Text numberOfLines={3} color={Colors.black}>
        {article.description}
      </Text>
    </View>
  );
}

interface VideoItemProps extends VideoRecord, Styled {
  readonly imageStyle?: StyleProp<ImageStyle>;
}

export function VideoItem({ style, titleStyle, imageStyle, ...video }: VideoItemProps) {
  const { title, url, thumbnail, duration, type, openInApp = true } = video;
  const launch = useBrowserLauncher(video, url);
  // Starts as true only with a thumbnail, since without one nothing would end the spinner.
  // onLoadEnd fires on success and on failure, so a broken image still gives way to the play mark.
  const [isLoading, setLoading] = useState(!!thumbnail);
  // A missing type counts as a file and case doesn't matter, so "file" goes to VideoPlayer and
  // "html" to Browser. Without a url this is false, which sends the tap to the app's browser and
  // its message that there is no page.
  const isFile = !!url && (type || 'FILE').toUpperCase() === 'FILE';
  const open = () =>
    openInApp || !url ? navigate(isFile ? 'VideoPlayer' : 'Browser', { title, url }) : launch();

  return (
    <View style={[styles.tile, styles.video, style]}>
      <Touchable
        accessibilityLabel={joined(' ', 'Play', title, duration)}
        onPress={open}
        style={styles.thumbnail}
        pressedStyle={styles.dimmed}
      >
        {thumbnail ? (
          <Image
            source={{ uri: thumbnail }}
            style={[StyleSheet.absoluteFill, imageStyle]}
            onLoadEnd={() => setLoading(false)}
          />
        ) : null}
        <View style={[layout.centered, styles.veil]}>
          {isLoading ? (
            <Spinner small color={Colors.white} />
          ) : (
            <View style={styles.play}>
              <Icon icon="play-arrow" color={Colors.blue007} />
            </View>
          )}
          {!isLoading && duration ? (
            <Text size="small" color={Colors.white} style={styles.duration}>
              {duration}
            </Text>
          ) : null}
        </View>
      </Touchable>
      <Text numberOfLines={2} color={Colors.gray2e2} style={titleStyle}>
        {title}
      </Text>
    </View>
  );
}

/**
 * Exported so that a video's title can be given the look of an article's.
 */
export const headline = { fontSize: Fonts.size.large, lineHeight: 24, color: Colors.blue007 };

const { xsmall, base, medium } = Metrics.margins;

/**
 * The negative margin on `corner` takes that much off the room the icon button claims in its row,
 * on every side.
 */
const styles = StyleSheet.create({
  tile: { gap: xsmall },
  corner: { margin: -medium },
  video: { width: 200 },
  thumbnail: {
    aspectRatio: 16 / 9,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Colors.border.light,
    borderRadius: Metrics.radius.card,
  },
  dimmed: { opacity: 0.8 },
  veil: { flex: 1, backgroundColor: Colors.blackTint20 },
  play: { padding: base, borderRadius: Metrics.radius.circle, backgroundColor: Colors.grayF8 },
  duration: {
    position: 'absolute',
    right: base,
    bottom: base,
    paddingHorizontal: xsmall,
    backgroundColor: Colors.blackTint66,
  },
});
