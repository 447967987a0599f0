/*
 * Asks how many labels to print and shows the item they are for. The count lives here: the
 * quantity field reports button presses and typing alike into it, and the button at the bottom
 * hands it to the owner. Nothing is reported before that button is pressed.
 */
import { Body, Body2, Headline, PrimaryButton } from '@velmora/xnr-shared-components';
import { Image, StyleSheet, View } from 'react-native';
import { Constants } from '../constants';
import { useKeptState } from './keptState';
import { QuantityInput } from './QuantityInput';
import { shared } from './styles';

interface LabelProps {
  readonly title?: string;
  readonly imgSrc?: string;
  readonly upc?: string;
  readonly itemNumber?: string;
}

/**
 * Leaves out each part that is missing or empty. The picture's size is appended as a query, so
 * imgSrc must come without one of its own.
 */
export const QtyLabel = ({ title, imgSrc, upc, itemNumber }: LabelProps) => (
  <View style={shared.row}>
    {imgSrc ? <Image source={{ uri: `${imgSrc}?odnHeight=80&odnWidth=80` }} style={styles.picture} /> : null}
    <View style={shared.grow}>
      {title ? <Body2>{title}</Body2> : null}
      {upc ? <Body>{Constants.upc + upc}</Body> : null}
      {itemNumber ? <Body>{Constants.itemNumber + itemNumber}</Body> : null}
    </View>
  </View>
);

interface Props {
  /** What the count starts with. */
  readonly qty?: number;
  readonly onValueChanged?: (quantity: number) => void;
  readonly itemDescription?: string;
  readonly itemNumber?: string;
  readonly upc?: string;
  /**
   * The item shows only when there is both a picture and a description.
   */
  readonly imgUrl?: string;
  /** The button prints, too. */
  readonly macAddressAvailable?: boolean;
}

export function OrderQty({
  qty = 0,
  onValueChanged,
  itemDescription,
  itemNumber,
  upc,
  imgUrl,
  macAddressAvailable = false,
}: Props) {
  const [count, setCount] = useKeptState('quantity', qty);
  // The typed count returns to the field as its qty, so a later "done" finds no difference and
  // reports nothing more. A count of 0 disables the button.
  return (
    <View style={shared.panel}>
      <Headline style={shared.panelTitle}>{Constants.quantityTitle}</Headline>
      {/* A typed count holds without "done", too: "Print" must send the number that is on the screen. */}
      <QuantityInput qty={count} onCountChanged={setCount} onCountTyped={setCount} />
      {itemDescription && imgUrl ? (
        <QtyLabel title={itemDescription} imgSrc={imgUrl} upc={upc} itemNumber={itemNumber} />
      ) : null}
      <PrimaryButton block disabled={count === 0} onPress={() => onValueChanged?.(count)}>
        {macAddressAvailable ? Constants.print : Constants.continue}
      </PrimaryButton>
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: 80, height: 80 } });
