import type { TypedText } from './types';

/** The page's own listener has sorted out the scans before a field hears of them. */
export const useTypedText = <Props extends TypedText>({ takesScans, ...field }: Props) => ({
  ...field,
  ...(takesScans && { dataSet: { takesScans } }),
});
