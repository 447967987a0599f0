/*
 * Provides the sideways shake of the dots after a refused PIN, as a style to spread and a function
 * to start it.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { InputRange, OutputRange } from './constants';

export function useWiggle() {
  const [course] = useState(() => new Animated.Value(0));
  useEffect(() => () => course.stopAnimation(), [course]);

  const wiggle = () => {
    // Back to the start first: after a finished run the value rests at 3, and animating from there
    // to 3 would show nothing.
    course.setValue(0);
    Animated.timing(course, {
      toValue: 3,
      duration: 400,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  };

  const translateX = course.interpolate({ inputRange: InputRange, outputRange: OutputRange });
  return { wiggle, wiggleStyle: { transform: [{ translateX }] } };
}

export type WiggleStyle = ReturnType<typeof useWiggle>['wiggleStyle'];
