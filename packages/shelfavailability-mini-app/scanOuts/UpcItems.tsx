/*
 * Draws the entries of the scan list: an item as a tile that animates into a card, an item as a
 * plain row, and a label whose item is pending or not found. They share one card style and one
 * remove button, and set the last four digits apart. Only the animated tile has state, two
 * animated values that an effect drives when `expanded` or the window width changes.
 */
import {
  Body,
  Body2,
  Caption,
  CloseIcon,
  Spinner,
  Touchable,
  WarningIcon,
} from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { COLORS } from '../constants';
import { nameOf, type ScanItemInfo } from '../services/records';
import { useTexts } from '../texts';
import type { ScannedLabel } from './scanSession';

/**
 * The sheet slides for the same time, and lines the tiles up only once it is over, so both must
 * keep using this constant.
 */
export const SLIDE_DURATION = 300;

const WIDTH_BASE = 80;
/**
 * Leaves room for the button beside the card. In a window of 400 the card is 328 wide; with the
 * list's padding of 16 before it and the button reaching 36 beyond, the row ends at 380.
 */
const EXPANDED_SHARE = 0.82;
/** Of the remove button, from the card's right and top edges. */
const POS_BASE = { x: -10, y: -9 };
/**
 * The button is 24 wide, so at -36 it stands 12 clear of the card, the same gap as in `row`.
 */
const POS_EXPANDED = { x: -36, y: 24 };

interface Props {
  readonly item: ScanItemInfo;
  readonly onRemove: () => void;
}

/**
 * `name` goes into the accessibility label only. `hitSlop` widens the 24 by 24 button to a touch
 * area of 44 by 44.
 */
function RemoveButton({ name, onRemove }: Pick<Props, 'onRemove'> & { readonly name: string }) {
  const t = useTexts();
  return (
    <Touchable
      accessibilityLabel={t('labels.remove', { name })}
      hitSlop={10}
      style={styles.remove}
      onPress={onRemove}
    >
      <CloseIcon size={16} />
    </Touchable>
  );
}

/**
 * A missing description leaves its line blank. 'OAT MILK' is lowercased here and then capitalised
 * by the style to 'Oat Milk'; the GTIN '0012345678905' splits into '001234567' and '8905'.
 */
const Details = ({ item: { itemDescription, gtin } }: Pick<Props, 'item'>) => (
  <>
    <Body2 numberOfLines={1} style={styles.description}>
      {itemDescription?.toLowerCase()}
    </Body2>
    <Body numberOfLines={1}>
      {`UPC: ${gtin.slice(0, -4)}`}
      <Body2>{gtin.slice(-4)}</Body2>
    </Body>
  </>
);

/** A tile of the sheet over the camera, which grows into a card as the sheet is pulled up. */
export function UpcItemAnimated({
  item,
  selected,
  expanded,
  onRemove,
}: Props & { readonly selected: boolean; readonly expanded: boolean }) {
  const expandedWidth = useWindowDimensions().width * EXPANDED_SHARE;
  // Kept in state so that one value survives all renders. It starts at tile size even if the sheet
  // is already up, and the effect then grows it.
  const [width] = useState(() => new Animated.Value(WIDTH_BASE));
  const [offset] = useState(() => new Animated.ValueXY(POS_BASE));

  // The native driver cannot animate `width`, `right` or `top`, which are layout properties, so
  // both animations run in JavaScript.
  useEffect(() => {
    const change = Animated.parallel([
      Animated.timing(width, {
        toValue: expanded ? expandedWidth : WIDTH_BASE,
        duration: SLIDE_DURATION,
        useNativeDriver: false,
      }),
      Animated.spring(offset, { toValue: expanded ? POS_EXPANDED : POS_BASE, useNativeDriver: false }),
    ]);
    change.start();
    // When the sheet is reversed halfway, the old animation stops and the next one starts from the
    // size reached.
    return () => change.stop();
  }, [expanded, expandedWidth, width, offset]);

  // The content switches at once while the width takes 300 ms, so the texts are held to one line
  // to keep them from wrapping in the narrow stage.
  return (
    <View style={expanded ? styles.cardPlace : styles.tilePlace}>
      <Animated.View style={{ width }}>
        <View style={[styles.card, selected && styles.selected]}>
          {expanded ? (
            <Details item={item} />
          ) : (
            <>
              <Caption>UPC</Caption>
              <Body numberOfLines={1} ellipsizeMode="head">
                ...<Body2>{item.gtin.slice(-4)}</Body2>
              </Body>
            </>
          )}
        </View>
        <Animated.View style={{ position: 'absolute', right: offset.x, top: offset.y }}>
          <RemoveButton name={nameOf(item)} onRemove={onRemove} />
        </Animated.View>
      </Animated.View>
    </View>
  );
}

/** A row of the list on the store network. */
export const UpcItemExpanded = ({ item, onRemove }: Props) => (
  <View style={styles.row}>
    <View style={[styles.card, styles.grow]}>
      <Details item={item} />
    </View>
    <RemoveButton name={nameOf(item)} onRemove={onRemove} />
  </View>
);

interface LabelProps {
  readonly label: ScannedLabel;
  /** As in the collapsed sheet. */
  readonly isTile: boolean;
  readonly onDismiss: () => void;
}

/** In place of an item that is not known yet, or was not found. */
export function LabelCard({ label: { value, isUnknown }, isTile, onDismiss }: LabelProps) {
  const t = useTexts();
  // A pending label gets a spinner and no remove button; `onDismiss` can be reached only once the
  // label is unknown.
  const mark = isUnknown ? <WarningIcon size={20} /> : <Spinner small />;
  const lastFour = <Body2>{value.slice(-4)}</Body2>;
  return (
    <View style={isTile ? styles.tilePlace : styles.row}>
      <View style={[styles.card, isTile ? styles.tile : styles.grow]}>
        {isTile ? (
          <>
            {mark}
            <Body numberOfLines={1}>...{lastFour}</Body>
          </>
        ) : (
          <>
            <View style={styles.state}>
              {mark}
              <Body2>{t(isUnknown ? 'upcItemList.notFound' : 'upcItemList.lookingUp')}</Body2>
            </View>
            <Body numberOfLines={1}>
              {t('upcItemList.label', { start: value.slice(0, -4) })}
              {lastFour}
            </Body>
          </>
        )}
      </View>
      {isUnknown && (
        <View style={isTile && styles.corner}>
          <RemoveButton name={value} onRemove={onDismiss} />
        </View>
      )}
    </View>
  );
}

/**
 * WIDTH_BASE and the card height are both 80, so a collapsed tile is square. `tile` and `corner`
 * give a label the collapsed item's width and button position from the same constants, so the two
 * kinds of tile stay alike in one strip.
 */
const styles = StyleSheet.create({
  card: {
    height: 80,
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderWidth: 0.5,
    borderRadius: 8,
    borderColor: COLORS.black,
    backgroundColor: COLORS.white,
  },
  selected: { borderWidth: 2 },
  tilePlace: { marginTop: 12, marginBottom: 8, marginRight: 16 },
  cardPlace: { marginTop: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
  grow: { flex: 1 },
  tile: { width: WIDTH_BASE },
  corner: { position: 'absolute', right: POS_BASE.x, top: POS_BASE.y },
  state: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  description: { textTransform: 'capitalize' },
  remove: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 12,
    borderColor: COLORS.black,
    backgroundColor: COLORS.white,
  },
});
