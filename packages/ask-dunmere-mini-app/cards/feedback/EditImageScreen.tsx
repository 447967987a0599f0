/*
 * Lets the user draw on a screenshot and hands the result back to the feedback screen. The canvas
 * holds the strokes and is driven through a ref for undo and save; this component only tracks the
 * pen color, whether there are strokes, and how many saves failed. A successful save yields the
 * address of a new picture, which travels back as the editedScreenshot route parameter.
 */
import { setting } from '@velmora/env';
import { capture } from '@velmora/platform/capture';
import { DrawingCanvas, type DrawingHandle } from '@velmora/platform/drawing';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '../../components/IconButton';
import { Toast } from '../../components/Toast';
import type { ScreenProps } from '../../routes';
import { logGeneralError } from '../../services/reporting';
import { ApplicationStyles, Colors, layout, Metrics } from '../../theme';

interface ToggleColorProps {
  readonly name: string;
  readonly color: string;
  readonly selected: boolean;
  readonly onPress: (color: string) => void;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * One pen of a radio group. The color value itself is the identity: it is passed to onPress and
 * compared to find the selected pen.
 */
const ToggleColor = ({ name, color, selected, onPress, style }: ToggleColorProps) => (
  <Touchable
    accessibilityRole="radio"
    accessibilityLabel={name}
    aria-checked={selected}
    hitSlop={{ top: 12, bottom: 12, left: 4, right: 4 }}
    onPress={() => onPress(color)}
    style={[styles.ring, selected && { borderColor: Colors.black }, style]}
  >
    <View style={[styles.swatch, { backgroundColor: color }]} />
  </Touchable>
);

export function EditImageScreen({ navigation, route: { params } }: ScreenProps<'EditImage'>) {
  const canvas = useRef<DrawingHandle>(null);
  const [color, setColor] = useState<string>(Colors.drawing.red);
  const [hasStrokes, setHasStrokes] = useState(false);
  // Counts failed saves and also serves as the key of the Toast, so each failure mounts a fresh
  // one and the message appears again even though its text is unchanged. Zero stands for the
  // opening hint.
  const [failures, setFailures] = useState(0);
  const { bottom } = useSafeAreaInsets();

  function handOver(editedScreenshot: string) {
    // The user may have left while the save was running. No screen would then take over the new
    // file, so it is released here.
    if (!navigation.isFocused()) return capture.release(editedScreenshot);
    // merge keeps the parameters the feedback screen already has, such as requestId and options;
    // without it they would be replaced by editedScreenshot alone.
    navigation.popTo('responseFeedback', { editedScreenshot }, { merge: true });
  }

  function save() {
    // Without strokes no file is written and the feedback keeps its current picture. The focus
    // check makes a second press harmless while the screen is already closing.
    if (!hasStrokes) return navigation.isFocused() && navigation.goBack();
    // A random name from 1 to 100000000 makes it unlikely that a later edit lands on an earlier
    // file, which the feedback screen may still show or release. A draw of 0.5 with type "jpg"
    // gives "50000001.jpg".
    const fileName = `${1 + Math.floor(Math.random() * 100_000_000)}.${params.fileType}`;
    canvas.current
      ?.save({ folder: setting('drawingsFolder', 'drawings'), fileName })
      .then(handOver, error => {
        // Reached only when the save itself fails. The screen stays open with its strokes, so the
        // user can try again.
        logGeneralError('The drawing could not be saved', error);
        setFailures(failures + 1);
      });
  }

  return (
    <View style={styles.page}>
      <DrawingCanvas
        ref={canvas}
        testID="drawingCanvas"
        picture={params.imageSource}
        strokeColor={color}
        strokeWidth={7}
        onStrokesChange={count => setHasStrokes(count > 0)}
      />
      <View
        style={[
          ApplicationStyles.shadow,
          layout.block,
          layout.row,
          { paddingBottom: bottom + Metrics.margins.large },
        ]}
      >
        <View style={[layout.fill, layout.row]}>
          {hasStrokes && (
            <IconButton
              testID="undoButton"
              icon="undo"
              color={Colors.black}
              accessibilityLabel="Undo"
              onPress={() => canvas.current?.undo()}
            />
          )}
        </View>
        <IconButton
          testID="saveButton"
          icon="CheckIcon"
          size={Metrics.icons.medium}
          color={Colors.white}
          accessibilityLabel="Save"
          style={styles.save}
          onPress={save}
        />
        <View style={[layout.fill, layout.row, styles.pens]}>
          {Object.entries(Colors.drawing).map(([name, pen]) => (
            <ToggleColor key={name} name={name} color={pen} selected={pen === color} onPress={setColor} />
          ))}
        </View>
      </View>
      <Toast
        key={failures}
        text={failures ? 'The drawing could not be saved. Please try again.' : 'Draw to highlight issues'}
      />
    </View>
  );
}

/**
 * The ring measures 20 + 2 * 3 + 2 * 1 = 28, so a radius of 14 makes it a circle. Its border is
 * transparent and not absent, which keeps the size steady when a pen is selected.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.gray74 },
  save: { width: 56, height: 56, borderRadius: 28, backgroundColor: Colors.blue006 },
  pens: { justifyContent: 'flex-end' },
  ring: { padding: 3, borderWidth: 1, borderColor: Colors.transparent, borderRadius: 14 },
  swatch: { width: 20, height: 20, borderRadius: 10 },
});
