/*
 * Turns a message that carries a swap record into an inbox tile, and a press on it into the route
 * parameters of the request screen. The record is mapped once, and its gained and lost shifts feed
 * both the tile and the screen. Under the shifts stands a flag with a hint, which opens by itself
 * after a short delay and reports back when it is closed.
 */
import { useIsFocused } from '@react-navigation/native';
import { useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { Spotlight } from '@velmora/ui-components/spotlight';
import { DateUtils } from '@velmora/wfm-ui/dates';
import { ImageIcon } from '@velmora/xnr-shared-components/icons';
import { Body2 } from '@velmora/xnr-shared-components/typography';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ShiftSwapRecord } from '../library/wireFormats';
import type { ShiftSwapRequestParams } from '../routes';
import { getStoreZone } from '../state/selectors';
import { showFirstNameOnly } from '../swaps/names';
import { swapObjectToNewSwapObject } from '../swaps/swapShifts';
import { useTexts } from '../texts';
import { Colors, images } from '../theme';
import { type MessageFields, ShiftLines, Tile } from './Tile';

const SPOTLIGHT_DELAY_MS = 300;
const MESSAGES_IN_VIEW = 5;

interface SpotlightProps {
  readonly spotlightShown?: boolean;
  readonly onPressSpotLight?: (key: 'hideSwapActionableSpotlight') => unknown;
}

interface Place {
  /** How many messages of this kind come before it, and how many of any kind. */
  readonly componentOrder?: number;
  readonly index?: number;
}

function ActionNeeded({
  spotlightShown,
  onPressSpotLight,
  componentOrder,
  index = 0,
}: SpotlightProps & Place) {
  const t = useTexts();
  const isFocused = useIsFocused();
  const [isReady, setIsReady] = useState(false);
  // The hint waits until the screen has had focus for 300 ms. If focus goes or the hint counts as
  // shown before that, the cleanup stops the timer, so nothing pops up over another screen. The
  // early return hands React undefined, which means no cleanup.
  useEffect(() => {
    if (spotlightShown || !isFocused) return setIsReady(false);
    const timer = setTimeout(() => setIsReady(true), SPOTLIGHT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [spotlightShown, isFocused]);

  function close() {
    // Hides the hint at once, without waiting for the parent. Unless the parent then sets
    // spotlightShown, the effect brings the hint back the next time the screen gains focus.
    setIsReady(false);
    onPressSpotLight?.('hideSwapActionableSpotlight');
  }

  // Only the first message of its kind shows the hint, and only among the first five of the inbox:
  // index 4 may, index 5 may not. A missing componentOrder never equals 0 and so shows none.
  // Indexes 0 to 2 open it downwards, 3 and 4 upwards.
  return (
    <View style={styles.start}>
      <Spotlight
        visible={isReady && componentOrder === 0 && index < MESSAGES_IN_VIEW}
        placement={index <= 2 ? 'bottom-right' : 'top-right'}
        message={t('shiftSwapWidget.this_flag_lets_you_know')}
        onClose={close}
      >
        <View style={styles.flag}>
          <ImageIcon source={images.flag} size={16} color={Colors.Blue100} />
          <Body2 style={styles.flagText}>{t('shiftSwapWidget.action_needed')}</Body2>
        </View>
      </Spotlight>
    </View>
  );
}

interface Props extends SpotlightProps {
  readonly notification: MessageFields &
    Place & {
      readonly deleteInd?: boolean;
      readonly customPayload?: Readonly<Record<string, unknown>> | null;
    };
  readonly onPress?: (alertId: string) => unknown;
  readonly markAsDeleted?: ShiftSwapRequestParams['markAsDeleted'];
}

/** The tile of a swap that waits for this associate's answer. */
export function ShiftSwapWidget({ notification, onPress, markAsDeleted, ...spotlight }: Props) {
  const t = useTexts();
  const storeZone = useSelector(getStoreZone);
  const { customPayload, createTs, readInd, deleteInd, componentOrder, index } = notification;
  const swap = swapObjectToNewSwapObject(customPayload as Partial<ShiftSwapRecord> | undefined);
  // The hooks stand above this return because React needs the same hooks on every render. The
  // status is read from the raw payload, not from the mapped swap.
  if (!swap || customPayload?.swappeeStatusCode !== 'r' || deleteInd) return null;

  const alertId = String(notification.alertId);
  const shiftOwnersName = showFirstNameOnly(String(swap.swapperName ?? ''));
  const open = () => {
    onPress?.(alertId);
    // The message's time is given in the store's zone, and a missing one is passed on unformatted.
    // swapRequestId serves only where swapId is null or undefined.
    navigate('scheduleScreen', {
      screen: 'scheduleNav.shiftSwapRequest',
      params: {
        initiate: false,
        swapee: true,
        swapId: String(swap.swapId ?? swap.swapRequestId),
        dropShift: swap.lostShift,
        pickupShift: swap.gainedShift,
        shiftOwnersName,
        lastUpdatedTimestamp: createTs && DateUtils.inZone(createTs, storeZone).format(),
        alertId,
        markAsDeleted,
      },
    });
  };

  return (
    <Tile
      title={`${t('shiftSwapWidget.swap_shift_with')} ${shiftOwnersName}?`}
      icon={<ImageIcon source={images.swapShift} size={24} color={Colors.CharcoalGray} />}
      readInd={readInd}
      createTs={createTs}
      onPress={open}
    >
      <ShiftLines
        gainedShift={swap.gainedShift}
        lostShift={swap.lostShift}
        labels={[t('shiftSwapWidget.pick_up'), t('shiftSwapWidget.drop')]}
      />
      <ActionNeeded {...spotlight} componentOrder={componentOrder} index={index} />
    </Tile>
  );
}

const styles = StyleSheet.create({
  start: { alignItems: 'flex-start' },
  flag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: 4,
    backgroundColor: Colors.White,
  },
  flagText: { color: Colors.Blue100 },
});
