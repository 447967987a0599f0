/*
 * Draws the button in an overlay and works out in render where it belongs: beyond the right edge
 * while there is no notice, slid in for an announced talk, otherwise parked at the side where it
 * was last dropped. One effect animates `position` to that place, except during a drag, when the
 * finger sets `position` directly. A press opens the announced talk or toggles the list, and a
 * choice from the list goes through the same `openTalk`.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { FontIcon } from '@velmora/ui-components';
import { CoveredContext } from '@velmora/xnr-shared-components';
import { useContext, useEffect, useState } from 'react';
import {
  Animated,
  Platform,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { conversationEqualsNotification } from '../shared/conversations';
import type { PttConversation, PttTalkNotification } from '../shared/types';
import { ConversationActions, ConversationSelectors } from '../state/conversations';
import { NotificationSelectors } from '../state/notifications';
import { OnboardingSelectors } from '../state/onboarding';
import { Colors } from '../theme';
import { FabSpotlight } from './FabSpotlight';
import { BUTTON_HEIGHT, geometryOf, PARKED_WIDTH, type Side } from './geometry';
import { NotificationFab } from './NotificationFab';
import { NotificationList } from './NotificationList';
import { useAnnouncement } from './useAnnouncement';
import { useDrag } from './useDrag';
import { useIsSheetOpen } from './useIsSheetOpen';

/** Announces incoming talks over whichever screen is open. It can be dragged to either side, or thrown away. */
export function FloatingWalkie() {
  const dispatch = useDispatch();
  const geometry = geometryOf(useWindowDimensions());
  const { incoming, isPlaying, hasOneEnded } = useAnnouncement();
  const latest = useSelector(NotificationSelectors.getNotifications).at(-1);
  const openConversation = useSelector(ConversationSelectors.getCurrentConversation);
  const mayDrag = useSelector(OnboardingSelectors.getFabSpotlightHasBeenDisplayed);
  const isLocked = useContext(CoveredContext);
  const isSheetOpen = useIsSheetOpen();
  // With a sheet open, the box's `top` takes `y` off because the transform adds it again: with an
  // inset of 44 and `y` at 300, 52 - 300 + 300 leaves the button 52 below the window's top.
  const { top } = useSafeAreaInsets();

  const [rest, setRest] = useState<{ side: Side; y: number }>({ side: 'right', y: geometry.maxY });
  const [textWidth, setTextWidth] = useState(0);
  const [isListOpen, setListOpen] = useState(false);
  const [isOnTrash, setOnTrash] = useState(false);
  /** It stays away until a newer talk comes. */
  const [dismissedAt, setDismissedAt] = useState<PttTalkNotification>();
  const [position] = useState(() => new Animated.ValueXY({ x: geometry.outOfViewX, y: geometry.maxY }));

  const { side } = rest;
  // `rest.y` is kept as dropped and clamped here, so it follows a change of window size. Dropped
  // at 350 in a window 800 high, the button is drawn at 300; at a height of 1000 it is drawn at
  // 350.
  const y = geometry.getY(rest.y);
  const parkedX = geometry.parkedX(side);

  // `enabled` matters when a drag would begin. A talk that comes in during one does not end it,
  // but is held back by `announced` below.
  const drag = useDrag({
    enabled: mayDrag && !incoming,
    onMove(finger, moved) {
      setOnTrash(geometry.isOnDropZone(finger));
      position.setValue({ x: parkedX + moved.x, y: y + moved.y });
    },
    onDrop(finger, moved) {
      setOnTrash(false);
      // Throwing it away leaves `rest` alone, so the button later returns to its old place. While
      // the list is open there is no trash can, and a drop there merely moves the button.
      if (geometry.isOnDropZone(finger) && !isListOpen) setDismissedAt(latest);
      else setRest({ side: geometry.sideAt(finger.x), y: y + moved.y });
    },
  });

  // With the list open, a press must close it and not open the talk, so the talk counts as
  // unannounced and the pill stays narrow.
  const announced = isListOpen || drag.isDragging ? undefined : incoming;
  const isAnnouncingOther = !!announced && !conversationEqualsNotification(openConversation, announced);
  // `dismissedAt` is compared by identity: the button stays away as long as the very same object
  // is the last notice. An open sheet hides it too, unless the announced talk belongs to another
  // conversation than the open one.
  const isShown = !!latest && latest !== dismissedAt && !isLocked && (!isSheetOpen || isAnnouncingOther);
  const shownX = announced ? geometry.slidInX(side, textWidth) : parkedX;
  const x = latest ? shownX : geometry.outOfViewX;

  // A drop at the same side and height changes neither `x` nor `y`. `isDragging` is what makes the
  // effect run then and bring the button back from the finger.
  useEffect(() => {
    if (drag.isDragging) return;
    Animated.timing(position, { toValue: { x, y }, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [position, x, y, drag.isDragging]);

  // A group's talk also carries its speaker as `associate`, so the group has to be looked at
  // first.
  function openTalk({ associate, groupInfo: group }: PttConversation) {
    setListOpen(false);
    dispatch(ConversationActions.openConversation(group ? { group } : { associate }));
  }

  function press() {
    // Has to come first: the click that ends a drag on the web would otherwise open a talk or the
    // list.
    if (drag.isEndOfDrag()) return;
    if (announced) openTalk(announced.conversation);
    else setListOpen(!isListOpen);
  }

  // The hooks above run on while nothing is drawn, so `position` still follows the button's place.
  if (!isShown) return null;
  return (
    <View style={styles.overlay}>
      {isListOpen && (
        <>
          <Pressable
            aria-hidden
            focusable={false}
            onPress={() => setListOpen(false)}
            style={styles.backdrop}
          />
          <NotificationList side={side} top={geometry.box.top + y} onChoose={openTalk} />
        </>
      )}
      {drag.isTrashDue && !isOnTrash && !isListOpen && (
        <View testID="trashCan" style={styles.trashCan}>
          <FontIcon name="trash" size={24} color={Colors.white} />
        </View>
      )}
      <Animated.View
        {...drag.handlers}
        style={[
          styles.box,
          geometry.box,
          // Sheets leave the top free. Elsewhere it would cover their title or their buttons.
          isSheetOpen && { top: top + 8 - y },
          side === 'left' && styles.boxOnLeft,
          { transform: position.getTranslateTransform() },
        ]}
      >
        <FabSpotlight isAtRest={hasOneEnded && !incoming && !isListOpen}>
          <NotificationFab
            side={side}
            conversation={announced?.conversation}
            icon={isOnTrash ? 'trash' : isListOpen ? 'close' : 'walkie'}
            isPlaying={isPlaying && !isListOpen}
            onTextWidth={setTextWidth}
            onPress={press}
          />
        </FabSpotlight>
      </Animated.View>
    </View>
  );
}

// A browser would scroll a merely hidden overflow to bring the focused button into view.
const CLIPPED = { overflow: Platform.OS === 'web' ? 'clip' : 'hidden' } as ViewStyle;

/**
 * The box keeps its parked width of 95 while the pill in it grows to 230. Its alignment decides
 * which edge of the pill holds still: the left one at the right side, the right one at the left
 * side. The pill thus grows outwards.
 */
const styles = StyleSheet.create({
  overlay: { position: 'absolute', inset: 0, pointerEvents: 'box-none', ...CLIPPED },
  backdrop: { position: 'absolute', inset: 0, backgroundColor: Colors.windowTint },
  box: { position: 'absolute', width: PARKED_WIDTH, height: BUTTON_HEIGHT, alignItems: 'flex-start' },
  boxOnLeft: { alignItems: 'flex-end' },
  trashCan: {
    position: 'absolute',
    bottom: 100,
    alignSelf: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.fabColor,
  },
});
