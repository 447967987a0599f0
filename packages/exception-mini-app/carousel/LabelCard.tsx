/*
 * Draws one card of the carousel: for an open item where to look and a copy of its label, for a
 * worked one its result, and below them a description and the buttons. The card holds no state;
 * its buttons follow from the item, the rework setting and whether the department is done. Presses
 * go up through two callbacks, one to scan or move on, the other to go back to the list.
 */
import { ColorScale, PrimaryButton, SecondaryButton } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { ModLocationText, NilPickLine } from '../components/ModLocationText';
import { ScaledText, TitleText } from '../components/ScaledText';
import { White } from '../constants';
import { type ExceptionItem, isOpen } from '../state/types';
import { useTexts } from '../texts';
import { formatTitle } from '../texts/format';
import { ShelfLabelView } from './ShelfLabelView';
import { WorkedResult } from './WorkedResult';

function WhereToLook({ item }: { readonly item: ExceptionItem }) {
  const t = useTexts();
  return (
    <>
      <View style={styles.top}>
        <TitleText>{t('findShelfLabel')}</TitleText>
        <ScaledText centered>{t('issueAt')}</ScaledText>
        <ModLocationText aisleLocation={item.aisleLocation} mod={item.modLocation} />
      </View>
      <View style={styles.inset}>
        <ShelfLabelView item={item} />
        <NilPickLine item={item} />
      </View>
    </>
  );
}

interface Props {
  readonly item: ExceptionItem;
  /** Its neighbours peek in from the sides, and take no presses. */
  readonly isCurrent: boolean;
  readonly enableRework: boolean;
  readonly departmentComplete: boolean;
  /**
   * Without a kind the parent decides by its current item: it scans an open one and moves on from
   * a worked one.
   */
  readonly onCtaBtnClick: (kind?: 'rework') => void;
  readonly handleDepartmentComplete: () => void;
}

export function LabelCard({
  item,
  isCurrent,
  enableRework,
  departmentComplete,
  onCtaBtnClick,
  handleDepartmentComplete,
}: Props) {
  const t = useTexts();
  const offersRework = enableRework && item.itemStatus === 'out';
  // With rework on, an out item in a finished department keeps the "next issue" button, which then
  // steps to the following card, and from the last to the first.
  const leadsBack = departmentComplete && !offersRework;
  // The callbacks carry no item, so a press on a neighbour would act on the current card; that is
  // why neighbours take none and are hidden from screen readers. An empty description gives way to
  // the name, which ?? would not do.
  return (
    <View style={[styles.card, !isCurrent && styles.aside]} aria-hidden={!isCurrent}>
      {isOpen(item) ? <WhereToLook item={item} /> : <WorkedResult item={item} />}
      <ScaledText size={16} centered numberOfLines={3} style={[styles.inset, styles.description]}>
        {formatTitle(item.itemDesc || item.name)}
      </ScaledText>
      <View style={styles.buttons}>
        {offersRework && (
          <SecondaryButton style={styles.button} onPress={() => onCtaBtnClick('rework')}>
            {t('rework')}
          </SecondaryButton>
        )}
        <PrimaryButton
          style={styles.button}
          onPress={() => (leadsBack ? handleDepartmentComplete() : onCtaBtnClick())}
        >
          {leadsBack ? t('returnToDept') : t(isOpen(item) ? 'scanShelfLabel' : 'nextIssue')}
        </PrimaryButton>
      </View>
    </View>
  );
}

/**
 * Card and description both grow, so spare height goes to the description and the buttons stay at
 * the lower edge.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    gap: 12,
    marginHorizontal: 6,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: ColorScale.gray[20],
    backgroundColor: White,
  },
  aside: { pointerEvents: 'none' },
  top: { gap: 4, padding: 16, backgroundColor: ColorScale.gray[5] },
  inset: { gap: 12, paddingHorizontal: 12 },
  description: { flexGrow: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 12, paddingTop: 4 },
  button: { flexGrow: 1, flexShrink: 1 },
});
