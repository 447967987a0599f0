/*
 * Offers the reasons of the chosen time-off type as a grid of radio chips. The type in the store
 * decides which reason ids apply, and the loaded lookup table supplies their rows. A tap writes
 * the id to the store, from which the selected chip is read back. After a failed load a retry
 * stands above the grid.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { Body, Body2, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '../../components/LoadFailure';
import { Picture } from '../../components/Picture';
import { Status } from '../../shared/enums';
import { getTestProps } from '../../shared/testProps';
import { LinkedSelectors } from '../../state/linked';
import { TorAppActions, TorAppSelectors } from '../../state/timeOffRequest';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';
import { describeReason, findKind, transformTimeOffReasons } from '../records/kinds';
import { loadTorJoinFields } from '../workflows/loadDocuments';
import { HeadlineRow } from './HeadlineRow';

/** The reasons of the chosen type, as far as the service knows them. */
export function TimeOffReason() {
  const t = useTexts();
  const dispatch = useDispatch();
  const kind = findKind(useSelector(TorAppSelectors.getSelectedType));
  const selected = useSelector(TorAppSelectors.getSelectedReason);
  const { data, status } = useSelector(LinkedSelectors.getTorReasonReq);
  // No type chosen, or one outside the known kinds. The return has to stay below the hooks, which
  // must run in the same order on every render.
  if (!kind) return null;

  const title = t('tor.torSubmissionScreen.reason');
  // The order is that of the kind, not of the table: for reasons a, b, c and rows c, a the chips
  // are a, c. An id without a row yields an empty list, which `flatMap` drops, so the grid is
  // simply empty until the table is there.
  const options = kind.reasons
    .flatMap(id => data?.['@graph']?.find(node => node['@id'] === id) ?? [])
    .map(transformTimeOffReasons);
  return (
    <>
      <HeadlineRow title={title} />
      {status === Status.failed && <LoadFailure onRetry={() => dispatch(loadTorJoinFields())} />}
      <View role="radiogroup" aria-label={title} style={styles.grid}>
        {options.map(({ id, description, image }) => {
          const isSelected = id === selected;
          const Label = isSelected ? Body2 : Body;
          return (
            <Touchable
              key={id}
              accessibilityRole="radio"
              aria-checked={isSelected}
              style={[styles.chip, isSelected && styles.selectedChip]}
              onPress={() => dispatch(TorAppActions.setSelectedReason(id))}
              {...getTestProps('TorReason', description)}
            >
              <Picture name={image} style={isSelected && styles.selectedImage} />
              <Label style={styles.label}>{describeReason(id)}</Label>
            </Touchable>
          );
        })}
      </View>
    </>
  );
}

const { base, xsmall } = metrics.margins;

/**
 * Two chips of 48.5% fill 97% of a row and leave 3% as the gap between them. The selected chip
 * gives up 1 of padding for its thicker border, so its content does not jump when it is chosen.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: base },
  chip: {
    width: '48.5%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: xsmall,
    padding: base,
    borderWidth: 1,
    borderRadius: metrics.radius.chip,
    borderColor: colors.warningBoxBorder,
  },
  selectedChip: { padding: base - 1, borderWidth: 2, borderColor: colors.Gray160 },
  selectedImage: { tintColor: colors.black },
  label: { textAlign: 'center' },
});
