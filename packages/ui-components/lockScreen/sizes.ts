import { Dimensions } from 'react-native';

const DESIGN = { width: 375, height: 812 };

// Keys must stay large enough for a glove on a small handheld, and a tablet needs no giant ones.
const scale = (side: keyof typeof DESIGN) =>
  Math.min(1.1, Math.max(0.8, Dimensions.get('window')[side] / DESIGN[side]));

export const normalizeWidth = (size: number) => Math.round(size * scale('width'));
export const normalizeHeight = (size: number) => Math.round(size * scale('height'));
export const normalizeFontSize = normalizeWidth;
