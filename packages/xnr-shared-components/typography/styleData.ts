import type { StyleProp, TextStyle } from 'react-native';
import { flattenStyles } from '../theme/styles';
import { isObject } from '../theme/values';

/** The listed keys' values, and under `data` the record without them. */
export function extractKeys<Source extends object, Key extends keyof Source>(
  keys: readonly Key[],
  record: Source,
) {
  const data = { ...record };
  const taken = {} as Pick<Source, Key>;
  for (const key of keys) {
    taken[key] = record[key];
    delete data[key];
  }
  return { ...taken, data: data as Omit<Source, Key> };
}

interface StyleData extends Pick<TextStyle, 'fontWeight' | 'fontStyle'> {
  readonly style: StyleProp<TextStyle>[];
}

/** Takes weight and slant out of a caller's style: on Android they would pick the system's typeface. */
export function extractInvalidStyleData(style: StyleProp<TextStyle>): StyleData {
  const result: StyleData = { style: [] };
  for (const entry of flattenStyles([style])) {
    if (!isObject(entry)) {
      result.style.push(entry as StyleProp<TextStyle>);
      continue;
    }
    const { fontWeight, fontStyle, data } = extractKeys(['fontWeight', 'fontStyle'], entry as TextStyle);
    if (fontWeight) result.fontWeight = fontWeight;
    if (fontStyle) result.fontStyle = fontStyle;
    result.style.push(data);
  }
  return result;
}
