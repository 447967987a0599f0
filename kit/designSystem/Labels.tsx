/*
 * Shows chips, badges and the variants of the flags theme. The chips share one selection held in
 * local state, while the theme samples are generated from the keys of the theme itself. For those,
 * the section walks through component and variant names and gives each pair to a small component
 * that looks up its styles and draws it.
 */
import {
  AvailabilityBadge,
  BaseTheme,
  Body,
  Chips,
  ColorScale,
  InformationalBadge,
  TagIcon,
  useTheme,
} from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { View } from 'react-native';
import { Example, Section } from '../Section';
import { useSample } from '../samples';

/**
 * These names double as lookup keys: Labels lists them in an object, and the key of each entry
 * goes to useTheme as the component name.
 */
const { flags, badges, tags } = BaseTheme.flags.flags;

// Their ink has a contrast under 4.5:1: enough for an icon, not for small text.
const TOO_PALE_FOR_TEXT = ['secondaryGlimmet', 'tertiaryGlimmet'];

/** Most of the flags theme has no component of its own, so its parts are rendered directly. */
function Swatch({ component, variant }: { readonly component: string; readonly variant: string }) {
  // The hook runs once per swatch because each swatch is a component. Called inside the loops of
  // Labels, the number of hooks would depend on the theme.
  const theme = useTheme(BaseTheme.flags, 'flags', component, variant);
  // A pale variant gets black text and a remark saying so. The override comes last in the style
  // array, since later styles win.
  const pale = TOO_PALE_FOR_TEXT.includes(variant);
  return (
    <View style={theme.part('container')}>
      {component === 'tags' ? <TagIcon style={theme.part('icon')} /> : null}
      <Body style={[theme.part('text'), pale && { color: ColorScale.black }]}>
        {variant === 'count' ? 3 : variant}
        {pale ? ' (own ink too pale for text)' : null}
      </Body>
    </View>
  );
}

export function Labels() {
  const sample = useSample();
  // Holds an id and not a title, so the selection outlasts a change of language. All three rows of
  // chips show it and set it.
  const [selected, setSelected] = useState('approve');
  const chips = [
    { id: 'approve', title: sample('Approve', 'Aprobar') },
    { id: 'deny', title: sample('Deny', 'Rechazar') },
    { id: 'later', title: sample('Later', 'Después'), disabled: true },
  ];
  return (
    <Section title="Labels">
      <Example name="Chips: medium; large; xlarge, centred and wrapping">
        <Chips chips={chips} selected={selected} onPress={setSelected} />
        <Chips chips={chips} selected={selected} onPress={setSelected} size="large" />
        <Chips chips={chips} selected={selected} onPress={setSelected} size="xlarge" multiple />
      </Example>
      <Example name="AvailabilityBadge, InformationalBadge" row>
        <AvailabilityBadge>{sample('In stock', 'Disponible')}</AvailabilityBadge>
        <InformationalBadge>{sample('Aisle A12', 'Pasillo A12')}</InformationalBadge>
      </Example>
      {Object.entries({ flags, badges, tags }).map(([component, { default: _base, ...variants }]) => (
        <Example key={component} name={`Theme: ${component}`} row>
          {Object.keys(variants).map(variant => (
            <Swatch key={variant} component={component} variant={variant} />
          ))}
        </Example>
      ))}
    </Section>
  );
}
