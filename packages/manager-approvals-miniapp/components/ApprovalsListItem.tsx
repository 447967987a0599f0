/*
 * Shows one approval as a card with its title, a striped table of its facts and a chip for each of
 * its actions. The card has no state: the selected chip is worked out from the approval, and a tap
 * only calls onChoose with that approval and the chip's text.
 */
import { Chips, LinkButton, SolidCard, Subheader2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { EXCLUDED_METADATA_INFORMATION } from '../constants';
import { type ApprovalRecord, actionsOf, choiceOf, informationOf, titleOf } from '../state/records';
import { textFor, useTexts } from '../texts';
import { handleDataTransform } from '../texts/values';
import { choiceOfAction } from './getApprovalId';
import { StripedRow } from './StripedRow';

interface Props {
  readonly approval: ApprovalRecord;
  readonly onChoose: (approval: ApprovalRecord, choice: string) => void;
  /** Without it the card has no link to the item. */
  readonly onLookUp?: (approval: ApprovalRecord) => void;
}

export function ApprovalsListItem({ approval, onChoose, onLookUp }: Props) {
  const t = useTexts();
  const information = informationOf(approval);
  // The text on a chip is also its id, so choiceOf has to give exactly that text for the chip to
  // show as selected.
  const chips = actionsOf(approval)
    .map(action => choiceOfAction(t, action))
    .map(choice => ({ id: choice, title: choice }));
  // Excluded facts are filtered out before the rows are numbered, so the stripes alternate without
  // gaps. A label without a text falls back to its raw key, and a value without one to
  // handleDataTransform.
  return (
    <SolidCard style={styles.card} testID="ma-approval-card">
      <View style={styles.heading}>
        <Subheader2 role="heading">{titleOf(approval)}</Subheader2>
        {onLookUp && (
          <LinkButton small onPress={() => onLookUp(approval)}>
            {t('approvals.lookupItem')}
          </LinkButton>
        )}
      </View>
      <View>
        {information
          .filter(({ key }) => !EXCLUDED_METADATA_INFORMATION.includes(key))
          .map((entry, index) => (
            <StripedRow
              key={entry.key}
              index={index}
              label={textFor(t, entry.key) ?? entry.key}
              value={textFor(t, entry.value) ?? handleDataTransform(entry)}
            />
          ))}
      </View>
      <Chips
        size="large"
        style={styles.chips}
        chips={chips}
        selected={choiceOf(approval)}
        onPress={choice => onChoose(approval, choice)}
      />
    </SolidCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, marginHorizontal: 16, marginTop: 16 },
  heading: { alignItems: 'flex-start' },
  chips: { alignSelf: 'flex-end' },
});
