/*
 * Shows a titled section that opens and closes on a press. `Accordion` only draws the state it is
 * given, while `AccordionWrapper` owns that state, animates and reports each press, and lets its
 * parent force the section shut.
 */
import { FontIcon } from '@velmora/ui-components';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { type ReactNode, useState } from 'react';
import { LayoutAnimation, StyleSheet, Text, View } from 'react-native';
import { TelemetryConstants, telemetryService } from '../services/telemetryService';
import { Colors } from './Colors';
import { HorizontalDivider } from './dividers';
import { bold } from './typography';

/**
 * `title` also goes into the test IDs and the telemetry event, so rewording it changes those too.
 */
export interface AccordionSection {
  readonly title: string;
  readonly leftIcon?: ReactNode;
  readonly children?: ReactNode;
}

/**
 * Without `onToggle` a press does nothing, because the component keeps no state of its own.
 */
interface AccordionProps extends AccordionSection {
  readonly expanded?: boolean;
  readonly onToggle?: () => void;
  readonly testID?: string;
}

/** While closed it does not render its children, so a section loads its data only once it is opened. */
export function Accordion({
  title,
  leftIcon,
  children,
  expanded = false,
  onToggle,
  testID = 'accordion-view',
}: AccordionProps) {
  // The divider stands in for the children while closed; an open section gets a bottom margin
  // instead.
  return (
    <View testID={testID} style={expanded && styles.open}>
      <Touchable
        testID={`${testID}-accordion-button`}
        aria-expanded={expanded}
        style={styles.heading}
        pressedStyle={styles.pressed}
        onPress={() => onToggle?.()}
      >
        <View style={styles.icon}>{leftIcon}</View>
        <Text testID={`accordion-${title}-text`} style={styles.title}>
          {title}
        </Text>
        <FontIcon
          testID={`accordion-${title}-icon`}
          name={expanded ? 'chevron-up' : 'chevron-down'}
          size={30}
          color={Colors.black}
        />
      </Touchable>
      {expanded ? children : <HorizontalDivider />}
    </View>
  );
}

interface AccordionWrapperProps {
  readonly section: AccordionSection;
  /** Closes the section when it turns true. */
  readonly shouldClose?: boolean;
}

export function AccordionWrapper({
  section: { title, leftIcon, children },
  shouldClose,
}: AccordionWrapperProps) {
  const [expanded, setExpanded] = useState(false);
  // Remembers the last `shouldClose` seen, so that only a change is acted on. A section can be
  // opened again while the prop stays true.
  const [closedFor, setClosedFor] = useState(shouldClose);
  // State is set during render, which makes React render again before it shows the stale open
  // section. Recording the new value first ends the repetition. A change back to false is recorded
  // too, but leaves `expanded` as it is.
  if (closedFor !== shouldClose) {
    setClosedFor(shouldClose);
    if (shouldClose) setExpanded(false);
  }

  // Only presses come through here, so a close forced by `shouldClose` sends no event.
  function toggle() {
    // Must precede the state change, since it animates the next layout only.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    telemetryService.event(TelemetryConstants.ACCORDION_CHANGED, { title, expanded: !expanded });
    setExpanded(!expanded);
  }

  return (
    <Accordion
      title={title}
      leftIcon={leftIcon}
      expanded={expanded}
      onToggle={toggle}
      testID={`accordion-${title}`}
    >
      {children}
    </Accordion>
  );
}

const styles = StyleSheet.create({
  open: { marginBottom: '3%' },
  heading: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: '4.5%',
    backgroundColor: Colors.white,
  },
  pressed: { backgroundColor: Colors.greyBg },
  icon: { width: 28, alignItems: 'center' },
  title: { ...bold(16, 24, Colors.black), flex: 1 },
});
