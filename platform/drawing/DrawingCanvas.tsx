/*
 * Shows a picture as large as its room allows and collects finger strokes over it as SVG paths. A
 * touch starts a stroke, each move lengthens it, and the end reports the count. The parent undoes
 * and saves through the ref, and saving hands the view and the strokes to `saveDrawing`.
 */
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, Image, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { saveDrawing } from './saveDrawing';
import type { DrawingCanvasProps, Stroke } from './types';

export function DrawingCanvas(props: DrawingCanvasProps) {
  const { picture, strokeColor, strokeWidth, onStrokesChange, style, testID, ref } = props;
  const sheet = useRef<View>(null);
  // Where the picture's top left corner lies on the page, measured at the start of each stroke.
  const corner = useRef({ x: 0, y: 0 });
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const [aspect, setAspect] = useState<number>();
  const [strokes, setStrokes] = useState<readonly Stroke[]>([]);

  useEffect(() => {
    Image.getSize(picture, (width, height) => setAspect(width / height));
  }, [picture]);

  // In a room of 300 by 400, a picture twice as wide as high gets min(300, 800) = 300 by 150, and
  // one twice as high as wide gets min(300, 200) = 200 by 400. Until the aspect is known the size
  // is 0.
  const width = aspect ? Math.min(room.width, room.height * aspect) : 0;
  const size = { width, height: aspect ? width / aspect : 0 };

  // Without a dependency list the handle is renewed at each render, so both methods see the
  // current strokes and width.
  useImperativeHandle(ref, () => ({
    undo() {
      setStrokes(strokes.slice(0, -1));
      onStrokesChange(Math.max(strokes.length - 1, 0));
    },
    async save(options) {
      if (!sheet.current) throw new Error('The drawing is not shown');
      return saveDrawing({ view: sheet.current, picture, shownWidth: width, strokes }, options);
    },
  }));

  function begin({ nativeEvent: { pageX, pageY, locationX, locationY } }: GestureResponderEvent) {
    // Once the finger has left the picture, only positions on the page can be trusted.
    corner.current = { x: pageX - locationX, y: pageY - locationY };
    // The tiny line makes a mere tap leave a round dot. The layers take no touches, so the
    // location is measured from the sheet itself.
    const dot = { color: strokeColor, width: strokeWidth, path: `M${locationX} ${locationY}l0.1 0` };
    setStrokes(earlier => [...earlier, dot]);
    return true;
  }

  function extend({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    const line = `L${pageX - corner.current.x} ${pageY - corner.current.y}`;
    // Only the last stroke is replaced, by a longer copy.
    setStrokes(all => all.map(one => (one === all.at(-1) ? { ...one, path: one.path + line } : one)));
  }

  const end = () => onStrokesChange(strokes.length);

  return (
    <View style={[styles.room, style]} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
      <View
        ref={sheet}
        collapsable={false}
        testID={testID}
        style={size}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={begin}
        onResponderMove={extend}
        onResponderRelease={end}
        onResponderTerminate={end}
      >
        <View style={styles.layers}>
          <Image source={{ uri: picture }} style={size} />
          <Svg {...size} style={StyleSheet.absoluteFill}>
            {strokes.map(({ color, width, path }, order) => (
              <Path key={order} d={path} stroke={color} strokeWidth={width} {...PEN} />
            ))}
          </Svg>
        </View>
      </View>
    </View>
  );
}

const PEN = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  layers: { pointerEvents: 'none' },
});
