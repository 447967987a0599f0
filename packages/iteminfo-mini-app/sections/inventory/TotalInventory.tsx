/*
 * Renders the out-of-stock button and the one modal that guides the user through a report.
 * useOutOfStock holds the flow and names the notice to show; this component only turns that name
 * into texts and handlers. A press starts the flow, the notice changes as answers arrive, and the
 * modal's buttons call back into the hook to retry or dismiss.
 */
import { FontIcon } from '@velmora/ui-components';
import { SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { TEXTS } from '../../constants/texts';
import { Colors, ItemInfoModal, type ItemInfoModalProps } from '../../kit';
import { TelemetryConstants, telemetryService } from '../../services/telemetryService';
import { type OutLocationScanning, type OutNotice, useOutOfStock } from './useOutOfStock';

interface TotalInventoryProps extends OutLocationScanning {
  readonly accessibilityLabelPrefix: string;
  readonly onSeeAllLocations: () => void;
}

/**
 * A constant element is enough, as nothing in it depends on props or state.
 */
const WARNING = <FontIcon name="warning" size={30} color={Colors.blackText} />;

/** The button "Item out of stock" and its notices. They share one window, as iOS shows only one at a time. */
export function TotalInventory({
  accessibilityLabelPrefix,
  onSeeAllLocations,
  ...scanning
}: TotalInventoryProps) {
  const { notice, isWaiting, press, retry, dismiss } = useOutOfStock(scanning);
  const { onCameraScannerClick } = scanning;

  // Starts with the caller's prefix, then names the modal and the button, so that equal button
  // texts such as TEXTS.GOT_IT still get distinct labels.
  const label = (name: string, button: string) =>
    `${accessibilityLabelPrefix} ${name} modal ${button} button`;
  // Spread into a notice, so that the visible text and the accessibility label come from the same
  // string.
  const primary = (name: string, text: string, onPress?: () => void) => ({
    primaryButtonText: text,
    handlePrimaryButtonClick: onPress,
    primaryButtonAccessibilityLabel: label(name, text),
  });
  // Declining is the same as closing the modal, so both use dismiss.
  const neverMind = (name: string) => ({
    touchableText: TEXTS.NEVER_MIND,
    handleTouchableClick: dismiss,
    touchableAccessibilityLabel: label(name, TEXTS.NEVER_MIND),
  });

  function openScanner() {
    dismiss();
    onCameraScannerClick?.();
  }

  function acknowledge() {
    telemetryService.event(TelemetryConstants.IOOS_MULTI_LOCATION_GOT_IT);
    dismiss();
  }

  // Closes the modal before navigating, so that it does not stay over the locations page.
  function seeAllLocations() {
    telemetryService.event(TelemetryConstants.IOOS_MULTI_LOCATION_OPEN_LOCATIONS_PAGE);
    dismiss();
    onSeeAllLocations();
  }

  // The Record type makes the compiler ask for an entry whenever OutNotice gains a name. The
  // entries are rebuilt on each render because their handlers close over the current props and
  // hook results.
  const notices: Record<OutNotice, ItemInfoModalProps> = {
    locationPrompt: {
      modalTextTitle: TEXTS.SCAN_AISLE_LOC_LABEL,
      modalText: TEXTS.NEED_LOCATION_TEXT,
      ...primary(TEXTS.MULTI_LOC_SCAN, TEXTS.OPEN_SCANNER, onCameraScannerClick && openScanner),
      ...neverMind(TEXTS.MULTI_LOC_SCAN),
    },
    available: {
      modalIcon: WARNING,
      modalTextTitle: TEXTS.ITEM_SHOULD_AVAILABLE,
      modalText: TEXTS.ANOTHER_LOCATION,
      ...primary(TEXTS.ITEM_AVAILABLE, TEXTS.GOT_IT, acknowledge),
      secondaryButtonText: TEXTS.SEE_ALL_LOCATIONS,
      handleSecondaryButtonClick: seeAllLocations,
      secondaryButtonAccessibilityLabel: label(TEXTS.ITEM_AVAILABLE, TEXTS.SEE_ALL_LOCATIONS),
    },
    sent: {
      modalIcon: <FontIcon name="circle-check-filled" size={30} color={Colors.greenCheck} />,
      modalTextTitle: TEXTS.THX_CATCH_OUT,
      modalText: TEXTS.IOOS_SIGNAL,
      ...primary(TEXTS.THX_CATCH_OUT, TEXTS.DONE, dismiss),
    },
    notManaged: {
      modalIcon: WARNING,
      modalTextTitle: TEXTS.ITEM_NOT_ZRA,
      modalText: TEXTS.OH_ADJ_NOT_MADE,
      ...primary('Non Zra', TEXTS.GOT_IT, dismiss),
    },
    failed: {
      modalIcon: <FontIcon name="warning-circle" size={30} color={Colors.redTextColor} />,
      modalTextTitle: TEXTS.IOOS_FAILED,
      modalText: TEXTS.IOOS_FAILED_TEXT,
      ...primary(TEXTS.IOOS_FAILED, TEXTS.TRY_AGAIN, retry),
      ...neverMind(TEXTS.IOOS_FAILED),
    },
  };

  // The modal is mounted only while there is a notice, so the lookup never sees undefined. The
  // button stays mounted beside it and shows the wait.
  return (
    <>
      {notice && <ItemInfoModal modalVisible closeModalFunc={dismiss} {...notices[notice]} />}
      <SecondaryButton small testID="TotalInventoryItemOutOfStockButton" loading={isWaiting} onPress={press}>
        {TEXTS.IOOS}
      </SecondaryButton>
    </>
  );
}
