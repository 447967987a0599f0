// Stands in for the stack navigator's file of this name, which takes a whole library for its one browser component.
import { createElement } from 'react';
import { View } from 'react-native';
import Screen from 'react-native-screens/lib/module/components/Screen.web';

export const MaybeScreenContainer = View;

export const MaybeScreen = ({ active, ...others }: { active: unknown }) =>
  createElement(Screen, { ...others, activityState: active });
