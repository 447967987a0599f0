/*
 * Draws the warnings that hold up a rushed "Can't find item" press. WarningPanel gives them a
 * common frame, and FirstWarningPanel adds the places to check, both for the first dialog and for
 * the checklist screen with its countdown. RushedPressWarnings opens one dialog or the other
 * according to the rule it gets from useShowWarning, and passes the button presses back to it.
 */
import { CheckIcon, MessageWarning, PrimaryButton, WarningIcon } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ExceptionBottomDialog } from '../components/ExceptionBottomDialog';
import { ScaledText, TitleText } from '../components/ScaledText';
import { WarningBrown } from '../constants';
import { useTexts } from '../texts';
import type { RushedPressRule } from './useShowWarning';

/**
 * React elements don't change, so this one can be shared by the warnings here and by the
 * wrong-item message in scanOutcomes.
 */
export const warningIcon = <WarningIcon size={16} color={WarningBrown} testID="warning-icon" />;

interface PanelProps {
  readonly icon?: boolean;
  readonly warningMessage: string;
  readonly title: string;
  readonly buttonTitle: string;
  /** Without it the panel has no button. */
  readonly confirmButton?: () => void;
  /**
   * Placed between the title and the button, which is where the countdown of the checklist screen
   * ends up.
   */
  readonly children?: ReactNode;
}

/**
 * The button depends on confirmButton alone. A caller can hold it back by passing undefined and
 * let it appear later, as the checklist screen does during its countdown; buttonTitle then has no
 * effect.
 */
const WarningPanel = ({ icon, warningMessage, title, buttonTitle, confirmButton, children }: PanelProps) => (
  <View style={styles.panel}>
    <MessageWarning icon={icon ? warningIcon : undefined} testID="warning-message">
      {warningMessage}
    </MessageWarning>
    <TitleText testID="warning-title">{title}</TitleText>
    {children}
    {confirmButton && (
      <PrimaryButton block testID="confirm-button" onPress={confirmButton}>
        {buttonTitle}
      </PrimaryButton>
    )}
  </View>
);

/**
 * Shown in this order. The names are completed to text keys such as
 * 'firstWarningScreen.checkPlugs', so a new place needs a text of that name; as const keeps them
 * as literal types.
 */
const PLACES = ['checkTopstock', 'checkPlugs', 'checkNearbyLoc'] as const;

/**
 * The rest props carry title and confirmButton to the frame, while children are taken out and
 * placed after the list of places. The checklist screen gives no content, as it uses that same
 * text for its title.
 */
export function FirstWarningPanel({
  content,
  children,
  ...panel
}: Pick<PanelProps, 'title' | 'confirmButton' | 'children'> & { readonly content?: string }) {
  const t = useTexts();
  return (
    <WarningPanel
      {...panel}
      warningMessage={t('firstWarningScreen.warningMessage')}
      buttonTitle={t('firstWarningScreen.confirmButton')}
    >
      {content ? (
        <ScaledText centered testID="first-warning-error">
          {content}
        </ScaledText>
      ) : null}
      <View style={styles.places}>
        {PLACES.map(place => (
          <View key={place} style={styles.place}>
            <CheckIcon size={24} color="green" />
            <ScaledText size={16} bold>
              {t(`firstWarningScreen.${place}`)}
            </ScaledText>
          </View>
        ))}
      </View>
      {children}
    </WarningPanel>
  );
}

/**
 * Both dialogs stay in the tree and are switched by visible; as the rule holds a single warning
 * value, they can't be open together. The first one's button reports the item at once, the second
 * one's leads to the checklist screen without saving. Neither gets an onClose, so the way on is
 * through the button, whose handler clears the warning.
 */
export function RushedPressWarnings({ rule }: { readonly rule: RushedPressRule }) {
  const t = useTexts();
  return (
    <>
      <ExceptionBottomDialog visible={rule.warning === 'first'} disableBackdrop>
        <FirstWarningPanel
          title={t('firstWarningScreen.title')}
          content={t('firstWarningScreen.content')}
          confirmButton={rule.confirmOnCantFindItem}
        />
      </ExceptionBottomDialog>
      <ExceptionBottomDialog visible={rule.warning === 'second'} disableBackdrop>
        <WarningPanel
          icon
          warningMessage={`${t('secondWarningScreen.warningMessage1')} ${rule.timeDiff} ${t('secondWarningScreen.warningMessage2')}`}
          title={t('secondWarningScreen.title')}
          buttonTitle={t('secondWarningScreen.confirmButton')}
          confirmButton={rule.onSeeDetails}
        />
      </ExceptionBottomDialog>
    </>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 16 },
  places: { alignSelf: 'center', gap: 8 },
  place: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
