/*
 * Draws every glyph named in the icon font's JSON file, with the name below it. Only the keys are
 * read, so a glyph added to that file appears here without a change.
 */
import { FontIcon, Gray160, ListSeperator } from '@velmora/ui-components';
import glyphCodes from '@velmora/ui-components/glyphCodes.json';
import { Caption } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Example, Section } from '../Section';

export const Glyphs = () => (
  <Section title="Icon font">
    <Example name="FontIcon" row>
      {Object.keys(glyphCodes).map(name => (
        <View key={name} style={styles.glyph}>
          <FontIcon name={name} size={24} color={Gray160} />
          <Caption numberOfLines={1}>{name}</Caption>
        </View>
      ))}
    </Example>
    <Example name="ListSeperator">
      <ListSeperator />
    </Example>
  </Section>
);

/**
 * On a page 480 wide, 448 is left inside the section's padding. Five glyphs with gaps of 8 take
 * 442, so five fit in a row.
 */
const styles = StyleSheet.create({ glyph: { width: 82, alignItems: 'center' } });
