import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { Text } from 'react-native';

/** The least that this stack can start: one text that answers a press. */
function Baseline() {
  const [pressed, setPressed] = useState(false);
  return (
    <Text role="button" aria-busy={pressed} onPress={() => setPressed(true)}>
      Press
    </Text>
  );
}

registerRootComponent(Baseline);
