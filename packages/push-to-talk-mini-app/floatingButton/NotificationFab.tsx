/*
 * Draws the pill, with an icon at its inner end and, while a talk is announced, the names beside
 * it. It keeps no state: the parent picks the side, the icon and the talk. Back to the parent go
 * the press and the measured width of the names, from which it works out how far the pill slides
 * in.
 */
import { FontIcon } from '@velmora/ui-components';
import { CloseIcon, ImageIcon, Touchable } from '@velmora/xnr-shared-components';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { WaveColors, WaveView } from '../components/WaveView';
import { Drawings } from '../images';
import { getFullName, getNameWithInitial } from '../shared/people';
import type { PttConversation } from '../shared/types';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors, Fonts } from '../theme';
import { BUTTON_HEIGHT, PARKED_WIDTH, type Side, SLID_IN_WIDTH } from './geometry';

interface Props {
  readonly side: Side;
  /** The talk that it has slid in for. */
  readonly conversation?: PttConversation;
  readonly icon: 'walkie' | 'close' | 'trash';
  readonly isPlaying: boolean;
  /**
   * Called from `onLayout`, so after the names have been laid out. Until the first call the parent
   * reckons with 0, which the geometry raises to 50.
   */
  readonly onTextWidth: (width: number) => void;
  readonly onPress: () => void;
}

export function NotificationFab({ side, conversation, icon, isPlaying, onTextWidth, onPress }: Props) {
  const t = useTexts();
  const speaker = getNameWithInitial(getFullName(conversation?.associate));
  const groupName = conversation?.groupInfo?.groupName;
  // While a talk plays, the walkie fades to 30 % beneath the waves, which are drawn after it.
  const color = isPlaying ? 'rgba(255,255,255,0.3)' : Colors.white;
  // A talk outranks the icon here. For a group the label names both the group and the speaker,
  // otherwise the speaker alone.
  const label = conversation
    ? t('notification.answer', { name: groupName ? `${groupName} ${speaker}` : speaker })
    : t(icon === 'close' ? 'common.close' : 'notification.recentTalks');

  return (
    <Touchable
      testID="walkieFab"
      aria-label={label}
      onPress={onPress}
      style={[styles.pill, side === 'left' && styles.onLeft, conversation && styles.slidIn]}
    >
      <View style={styles.icon}>
        {icon === 'walkie' && <ImageIcon source={Drawings.walkie} size={32} color={color} />}
        {icon === 'close' && <CloseIcon size={32} color={Colors.white} />}
        {icon === 'trash' && <FontIcon name="trash" size={30} color={Colors.white} />}
        {isPlaying && <WaveView color={WaveColors.white} strokeWidth={8} style={styles.wave} />}
      </View>
      {conversation && (
        <View style={styles.texts} onLayout={({ nativeEvent }) => onTextWidth(nativeEvent.layout.width)}>
          <Text numberOfLines={1} style={[Fonts.mediumBold, ApplicationStyles.whiteText]}>
            {groupName ?? speaker}
          </Text>
          {groupName && (
            <Text numberOfLines={1} style={[Fonts.small, ApplicationStyles.whiteText]}>
              {speaker}
            </Text>
          )}
        </View>
      )}
    </Touchable>
  );
}

/**
 * The insets of the wave are reckoned from this width: 56 + 72 + 72 is 200, and a fifth of that is
 * 40. Change them together.
 */
const ICON_WIDTH = 56;
/** This much of the pill stays beyond the window's edge. */
const FAR_END = 60;

/**
 * In a browser, `touchAction` keeps the page from scrolling under the finger, which would cut a
 * drag short, and `userSelect` keeps the drag from marking the names. The names get at most 230 -
 * 56 - 60 = 114. With their pointer events off, as with the icon's, a touch on them lands on the
 * pill itself.
 */
const styles = StyleSheet.create({
  pill: {
    width: PARKED_WIDTH,
    height: BUTTON_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: BUTTON_HEIGHT / 2,
    borderWidth: 1,
    borderColor: Colors.white,
    backgroundColor: Colors.fabColor,
    ...Platform.select({ web: { touchAction: 'none', userSelect: 'none' } }),
  },
  onLeft: { flexDirection: 'row-reverse' },
  slidIn: { width: SLID_IN_WIDTH },
  icon: {
    width: ICON_WIDTH,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  // The dialog's waves at a fifth of their size, through a window of 40 by 50.
  wave: { left: -72, right: -72, top: -100, bottom: -100, borderRadius: 100, transform: [{ scale: 0.2 }] },
  texts: { maxWidth: SLID_IN_WIDTH - ICON_WIDTH - FAR_END, pointerEvents: 'none' },
});
