/*
 * Lists the recent talks beside the button, above or below it depending on where it stands. The
 * store gives the notices with the newest last, and the direction decides whether that order is
 * kept or turned round. Pressing an entry hands its conversation to the parent, which closes the
 * list and opens the talk.
 */
import { useSelector } from '@velmora/global-store';
import { Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { ClockedInIndicator } from '../components/Avatar';
import { getMomentString } from '../shared/age';
import { getFullName, getNameWithInitial } from '../shared/people';
import type { PttConversation, PttTalkNotification } from '../shared/types';
import { NotificationSelectors } from '../state/notifications';
import { useTexts } from '../texts';
import { ApplicationStyles, Fonts } from '../theme';
import { BUTTON_HEIGHT, type Side } from './geometry';

const GAP = 15;

interface Props {
  readonly side: Side;
  /** Of the button, in the window. */
  readonly top: number;
  readonly onChoose: (conversation: PttConversation) => void;
}

function Entry({ notice, onPress }: { readonly notice: PttTalkNotification; readonly onPress: () => void }) {
  const t = useTexts();
  const { associate, groupInfo } = notice.conversation;
  // `||` and not `??`, so that an empty name is replaced as well.
  const speaker = getNameWithInitial(getFullName(associate)) || t('notification.unknown');
  return (
    <Touchable onPress={onPress} style={[ApplicationStyles.card, styles.entry]}>
      {!groupInfo && <ClockedInIndicator associate={associate} />}
      <View style={ApplicationStyles.fill}>
        <Text numberOfLines={1} style={Fonts.mediumBold}>
          {groupInfo?.groupName ?? speaker}
        </Text>
        <Text numberOfLines={1} style={Fonts.small}>
          {groupInfo ? speaker : associate?.essentialData?.jobDesc}
        </Text>
      </View>
      <Text style={Fonts.small}>{t('notification.ago', { time: getMomentString(notice.timestamp) })}</Text>
    </Touchable>
  );
}

/** The last talks, the newest next to the button. It opens towards the window's middle. */
export function NotificationList({ side, top, onChoose }: Props) {
  const notices = useSelector(NotificationSelectors.getRecentNotifications);
  const { height } = useWindowDimensions();
  // The parent passes height / 2 - 84 + y as `top`, and 56 + 28 is that same 84, so the list opens
  // down when the button's `y` is below 0. In a window 800 high, a `top` of 66 gives 150 < 400,
  // and the list starts at 66 + 56 + 15 = 137. A `top` of 616 gives 700, and the list ends at 601,
  // 15 above the button.
  const opensDown = top + BUTTON_HEIGHT + 28 < height / 2;
  const place = opensDown ? { top: top + BUTTON_HEIGHT + GAP } : { bottom: height - top + GAP };
  // `reverse` works in place, so it gets a copy and the store's array stays as it is.
  return (
    <View style={[styles.list, place, side === 'left' ? styles.onLeft : styles.onRight]}>
      {(opensDown ? [...notices].reverse() : notices).map(notice => (
        <Entry key={notice.id} notice={notice} onPress={() => onChoose(notice.conversation)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { position: 'absolute', width: 236, gap: GAP },
  onLeft: { left: 16 },
  onRight: { right: 16 },
  entry: { minHeight: 55, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
});
