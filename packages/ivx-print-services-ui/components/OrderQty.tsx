import { Body, Body2, Headline, PrimaryButton } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Constants } from '../constants';
import { QuantityInput } from './QuantityInput';
import { shared } from './styles';

interface LabelProps {
  readonly title: string;
  readonly imgSrc: string;
  readonly upc?: string;
  readonly itemNumber?: string;
}

const QtyLabel = ({ title, imgSrc, upc, itemNumber }: LabelProps) => (
  <View style={shared.row}>
    <Image source={{ uri: `${imgSrc}?odnHeight=80&odnWidth=80` }} style={styles.picture} />
    <View style={shared.grow}>
      <Body2>{title}</Body2>
      {upc ? <Body>{Constants.upc + upc}</Body> : null}
      {itemNumber ? <Body>{Constants.itemNumber + itemNumber}</Body> : null}
    </View>
  </View>
);

interface Props {
  readonly qty: number;
  readonly onValueChanged: (quantity: number) => void;
  readonly itemDescription?: string;
  readonly itemNumber?: string;
  readonly upc?: string;
  readonly imgUrl?: string;
  readonly macAddressAvailable: boolean;
}

export function OrderQty({
  qty,
  onValueChanged,
  itemDescription,
  itemNumber,
  upc,
  imgUrl,
  macAddressAvailable,
}: Props) {
  const [count, setCount] = useState(qty);
  return (
    <View style={shared.panel}>
      <Headline style={shared.panelTitle}>{Constants.quantityTitle}</Headline>
      <QuantityInput qty={count} onCountChanged={setCount} />
      {itemDescription && imgUrl ? (
        <QtyLabel title={itemDescription} imgSrc={imgUrl} upc={upc} itemNumber={itemNumber} />
      ) : null}
      <PrimaryButton block disabled={count === 0} onPress={() => onValueChanged(count)}>
        {macAddressAvailable ? Constants.print : Constants.continue}
      </PrimaryButton>
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: 80, height: 80 } });
