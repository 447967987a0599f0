/*
 * Lays out a list row: an element on the left, a title with a subtitle and further children under
 * it, an element on the right and a chevron. The row's props and its content are each built once,
 * then placed in a `Touchable` if there is an `onPress` and in a plain `View` if not, so both
 * kinds look alike.
 */
import { Touchable, type TouchableProps } from '@velmora/xnr-shared-components/Touchable';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Colors, Fonts, layout, Metrics } from '../theme';
import { getTestProps } from './getTestProps';
import { Icon } from './Icon';
import { Text } from './Text';

/** What it does not know goes to the row. */
export interface ListItemProps extends Omit<TouchableProps, 'onPress' | 'ref'> {
  readonly title?: string;
  readonly titleStyle?: StyleProp<TextStyle>;
  readonly subTitle?: string;
  readonly subTitleStyle?: StyleProp<TextStyle>;
  readonly itemLeft?: ReactNode;
  readonly itemRight?: ReactNode;
  /** A chevron at the right end. */
  readonly detail?: boolean;
  readonly bordered?: boolean;
  readonly onPress?: () => void;
}

/**
 * Works as a `titleStyle` because `Text` applies its caller's style last, over the regular
 * typeface.
 */
export const boldTitle: TextStyle = { fontFamily: Fonts.type.bold };

export function ListItem({
  title,
  titleStyle,
  subTitle,
  subTitleStyle,
  itemLeft,
  itemRight,
  detail,
  bordered,
  onPress,
  style,
  children,
  ...others
}: ListItemProps) {
  // `others` follows the test props, so a `testID` from the caller replaces the one made from the
  // title.
  const row = {
    ...getTestProps('ListItem', title),
    ...others,
    style: [styles.row, bordered && layout.ruleBelow, style],
  };
  const content = (
    <>
      {itemLeft}
      <View style={layout.fill}>
        <Text color={Colors.gray2e2} style={titleStyle}>
          {title}
        </Text>
        {subTitle ? (
          <Text size="small" style={subTitleStyle}>
            {subTitle}
          </Text>
        ) : null}
        {children}
      </View>
      {itemRight}
      {detail ? <Icon icon="ChevronRightIcon" size={Metrics.icons.xxtiny} /> : null}
    </>
  );
  return onPress ? (
    <Touchable {...row} onPress={onPress} pressedStyle={layout.pressed}>
      {content}
    </Touchable>
  ) : (
    <View {...row}>{content}</View>
  );
}

const { medium } = Metrics.margins;

/**
 * The gap falls only between elements that are present, so a row without side elements has no
 * stray space at its ends.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: medium, minHeight: 48, paddingVertical: medium },
});
