/*
 * Lists colours, text styles and icons by walking through what the library exports, so a new one
 * appears without a change here. The destructuring at the top takes out the exports that do not
 * fit, and the three sections render what is left. That makes the rest objects the contract: each
 * entry must have the shape its loop expects.
 */
import { ColorScale } from '@velmora/xnr-shared-components';
import * as icons from '@velmora/xnr-shared-components/icons';
import * as typography from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View } from 'react-native';
import { Example, Section } from '../Section';
import { useSample } from '../samples';

/**
 * The loop in Colors reads each remaining entry as an object of steps, so the single colours must
 * not be among them.
 */
const { black: _black, white: _white, ...scales } = ColorScale;
const { ImageIcon: _ImageIcon, ...namedIcons } = icons;
/**
 * Whatever stays in textStyles is rendered as a component with text inside. An export of another
 * kind has to be named here, or Type would try to render it.
 */
const {
  getFont: _getFont,
  typeScale: _typeScale,
  weights: _weights,
  weightValues,
  Price,
  ...textStyles
} = typography;
const { Body, Caption } = textStyles;

/**
 * A colour is also the key of its stripe, so it may occur only once in a scale. Whole-number keys
 * are listed in ascending order, however the scale was written.
 */
export const Colors = () => (
  <Section title="Colours">
    {Object.entries(scales).map(([name, steps]) => (
      <Example key={name} name={`${name} 5 to 180`}>
        <View style={styles.scale}>
          {Object.values(steps).map(color => (
            <View key={color} style={[styles.step, { backgroundColor: color }]} />
          ))}
        </View>
      </Example>
    ))}
  </Section>
);

export function Type() {
  const sample = useSample();
  return (
    <Section title="Type">
      <Example name="Text styles">
        {Object.entries(textStyles).map(([name, TextStyle]) => (
          <TextStyle key={name}>{`${name}: ${sample('Your shift', 'Tu turno')}`}</TextStyle>
        ))}
      </Example>
      <Example name="Body: weights and slants" row>
        {Object.keys(weightValues).map(weight => (
          <Body key={weight} weight={weight}>
            {weight}{' '}
            <Body weight={weight} italic>
              italic
            </Body>
          </Body>
        ))}
      </Example>
      <Example name="Price: small, medium, large" row>
        <Price size="small">$4.98</Price>
        <Price size="medium">$4.98</Price>
        <Price size="large">$4.98</Price>
      </Example>
    </Section>
  );
}

/**
 * Sizes are given once as a number and once as a string to show both forms. The caption drops the
 * ending, so SearchIcon reads "Search".
 */
export const Icons = () => (
  <Section title="Icons">
    <Example name="At 24 and 16" row>
      {Object.entries(namedIcons).map(([name, Icon]) => (
        <View key={name} style={styles.icon}>
          <View style={styles.sizes}>
            <Icon size={24} />
            <Icon size="16" color={ColorScale.blue[100]} />
          </View>
          <Caption numberOfLines={1}>{name.replace(/Icon$/, '')}</Caption>
        </View>
      ))}
    </Example>
  </Section>
);

const styles = StyleSheet.create({
  scale: { flexDirection: 'row', height: 20 },
  step: { flex: 1 },
  icon: { width: 82, alignItems: 'center', gap: 2 },
  sizes: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
