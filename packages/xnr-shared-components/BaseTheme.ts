import buttons from './buttons/theme';
import chips from './chips/theme';
import flags from './flags/theme';
import form from './form/theme';
import indicators from './indicators/theme';
import messaging from './messaging/theme';
import navigation from './navigation/theme';
import layout from './surfaces/theme';
import typography from './typography/theme';

/** Each entry is a one-family theme to merge changes into. The family inside `indicators` is `indicator`. */
export const BaseTheme = {
  buttons,
  chips,
  flags,
  form,
  indicators,
  layout,
  messaging,
  navigation,
  typography,
};
