/*
 * Shows the outcome of a swap as an inbox tile and opens the request screen as a record of the
 * past, with the outcome as its status. The swap arrives as JSON inside the message; when it
 * cannot be read, the tile still appears with its title, but without shifts and without a screen
 * to open.
 */
import { navigate } from '@velmora/shared-navigation';
import { CheckIcon, CloseIcon } from '@velmora/xnr-shared-components/icons';
import type { ShiftSwapRecord } from '../library/wireFormats';
import { SwapResponseType } from '../routes';
import { showFirstNameOnly } from '../swaps/names';
import { swapObjectToNewSwapObject } from '../swaps/swapShifts';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { expireOwnDays } from './expireOwnDays';
import { type MessageFields, ShiftLines, Tile } from './Tile';

interface Props extends MessageFields {
  readonly type: SwapResponseType;
  readonly markAsRead: (alertId: string) => unknown;
  /** `swap` is the swap's record as JSON; `swappee` is "true" when the answer was someone else's. */
  readonly customPayload?: Readonly<Record<string, unknown>> | null;
}

/**
 * A message without a swap ends here too: String turns undefined into the text "undefined", which
 * JSON.parse rejects.
 */
function readSwap(json: unknown) {
  try {
    return swapObjectToNewSwapObject<Partial<ShiftSwapRecord>>(JSON.parse(String(json)));
  } catch {
    return undefined;
  }
}

/** The tile of a swap that has been answered. */
export function SwapResponseCard({
  type,
  alertId,
  alertText = '',
  readInd,
  createTs,
  customPayload,
  markAsRead,
}: Props) {
  const t = useTexts();
  const swap = readSwap(customPayload?.swap);
  // The payload holds text, so a boolean true would not count.
  const swapee = customPayload?.swappee === 'true';
  const ownAnswers = {
    [SwapResponseType.Accept]: t('swapResponseCard.swap_approved_by_you'),
    [SwapResponseType.Deny]: t('swapResponseCard.swap_rejected_by_you'),
    [SwapResponseType.Cancel]: '',
  };
  const isAccepted = type === SwapResponseType.Accept;
  const Icon = isAccepted ? CheckIcon : CloseIcon;

  function open() {
    // Only an accepted swap changes the schedule, so the other answers keep the cached days.
    if (isAccepted && !readInd) expireOwnDays();
    markAsRead(String(alertId));
    // Marking as read comes before this check, so a message with an unreadable swap does not stay
    // unread.
    if (!swap) return;
    navigate('scheduleScreen', {
      screen: 'scheduleNav.shiftSwapRequest',
      params: {
        dropShift: swap.lostShift,
        pickupShift: swap.gainedShift,
        shiftOwnersName: showFirstNameOnly(swap.swappeeName ?? swap.swapperName),
        lastUpdatedTimestamp: swap.lastUpdatedTimestamp,
        swapId: swap.swapRequestId ?? swap.swapId,
        swapee,
        historical: true,
        swapStatus: type,
      },
    });
  }

  return (
    <Tile
      title={swapee ? alertText : ownAnswers[type]}
      icon={<Icon size={24} color={Colors.CharcoalGray} />}
      readInd={readInd}
      createTs={createTs}
      onPress={open}
    >
      {swap && (
        <ShiftLines
          gainedShift={swap.gainedShift}
          lostShift={swap.lostShift}
          labels={[t('swapResponseCard.pick_up'), t('swapResponseCard.drop')]}
          separator=" - "
          bold={!readInd}
        />
      )}
    </Tile>
  );
}
