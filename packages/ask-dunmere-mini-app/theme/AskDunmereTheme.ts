import { ColorScale } from '@velmora/xnr-shared-components/theme';

const { black, blue, gray, white } = ColorScale;
const filled = (color: string) => ({ container: { backgroundColor: color, borderColor: color } });
const written = (color: string) => ({ text: { color }, image: { tintColor: color } });

/** The assistant's buttons as an override of the design system's theme, for a host that has another. */
export const AskDunmereTheme = {
  buttons: {
    primary: {
      default: { ...filled(blue[100]), ...written(white) },
      pressed: filled(blue[160]),
      disabled: filled(gray[50]),
    },
    secondary: {
      default: {
        container: { backgroundColor: white, borderColor: black },
        ...written(black),
        spinner: { color: gray[100] },
      },
    },
  },
};
