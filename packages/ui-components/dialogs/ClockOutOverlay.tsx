/*
 * Covers its place with a dimmed backdrop and a centred card that holds a title, a text and one
 * button. It reuses the dialogs' shared styles and puts its own after them, so that these win. The
 * caller decides when it is rendered and what the button does, as nothing in here hides it.
 */
import { PrimaryButton } from '@velmora/xnr-shared-components/buttons';
import { StyleSheet, Text, View } from 'react-native';
import { Gray160 } from '../constants';
import { Backdrop } from './Backdrop';
import { styles } from './styles';

interface ClockOutOverlayProps {
  readonly title?: string;
  readonly content?: string;
  readonly buttonTitle?: string;
  readonly onButtonPress?: () => void;
  readonly titleTestID?: string;
  readonly contentTestID?: string;
  readonly buttonTestID?: string;
}

/** Stands in for a screen that may not be used. It is no modal: it covers only the place that it is given. */
export function ClockOutOverlay({
  title,
  content,
  buttonTitle,
  onButtonPress,
  titleTestID = 'clockout-title',
  contentTestID = 'clockout-content',
  buttonTestID = 'home-button',
}: ClockOutOverlayProps) {
  // The backdrop gets no `onPress`, so touching it does nothing and the button is the one way on.
  return (
    <View style={[styles.container, overlay.container]}>
      <Backdrop />
      <View style={[styles.card, overlay.card]}>
        <Text role="heading" style={[styles.title, overlay.title]} testID={titleTestID}>
          {title}
        </Text>
        <Text style={[styles.subtitle, overlay.content]} testID={contentTestID}>
          {content}
        </Text>
        <View style={[styles.buttonRow, overlay.buttonRow]}>
          <PrimaryButton block style={styles.button} onPress={() => onButtonPress?.()} testID={buttonTestID}>
            {buttonTitle}
          </PrimaryButton>
        </View>
      </View>
    </View>
  );
}

/**
 * The top corners are named as well because a corner's own radius beats `borderRadius`: one set in
 * the shared card style would otherwise remain.
 */
const overlay = StyleSheet.create({
  container: { justifyContent: 'center' },
  card: { marginHorizontal: 24, borderRadius: 8, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  title: { fontSize: 20, textAlign: 'left' },
  content: { color: Gray160 },
  buttonRow: { justifyContent: 'flex-end' },
});
