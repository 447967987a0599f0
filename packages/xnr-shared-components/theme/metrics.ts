/** The distances, sizes and corners with which the mini apps' own themes begin. */
export const Metrics = {
  borderWidthRegular: 1,
  margins: {
    xxsmall: 2,
    xsmall: 4,
    small: 6,
    base: 8,
    medium: 12,
    large: 16,
    xlarge: 20,
    xxlarge: 24,
    xxxlarge: 32,
  },
  icons: { xxxtiny: 8, xxtiny: 16, tiny: 20, small: 24, medium: 32, large: 48, xl: 56 },
  images: { small: 20, medium: 40, large: 60 },
  radius: { tag: 2, chip: 4, card: 8, button: 16, circle: 1000 },
} as const;
