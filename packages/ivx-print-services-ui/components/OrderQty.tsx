import { Body, Body2, Headline, PrimaryButton } from '@velmora/xnr-shared-components';
import { Image, StyleSheet, View } from 'react-native';
import { Constants } from '../constants';
import { QuantityInput } from './QuantityInput';
import { shared } from './styles';

interface LabelProps {
  readonly title?: string;
  readonly imgSrc?: string;
  readonly upc?: string;
  readonly itemNumber?: string;
}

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
  readonly qty: number;
  readonly onQtyChanged: (quantity: number) => void;
  readonly buttonClickHandler: () => void;
  readonly itemDescription?: string;
  readonly itemNumber?: string;
  readonly upc?: string;
  readonly imgUrl?: string;
  readonly macAddressAvailable: boolean;
}

export function OrderQty({
  qty,
  onQtyChanged,
  buttonClickHandler,
  itemDescription,
  itemNumber,
  upc,
  imgUrl,
  macAddressAvailable,
}: Props) {
  return (
    <View style={shared.panel}>
      <Headline style={shared.panelTitle}>{Constants.quantityTitle}</Headline>
      <QuantityInput qty={qty} onCountChanged={onQtyChanged} />
      {itemDescription && imgUrl ? (
        <QtyLabel title={itemDescription} imgSrc={imgUrl} upc={upc} itemNumber={itemNumber} />
      ) : null}
      <PrimaryButton block disabled={qty === 0} onPress={buttonClickHandler}>
        {macAddressAvailable ? Constants.print : Constants.continue}
      </PrimaryButton>
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: 80, height: 80 } });
