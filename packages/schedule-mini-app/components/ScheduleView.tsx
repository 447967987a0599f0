/*
 * Wraps the kit's `Schedule` with the app's theme, font, spinner, empty icon and calendar handle,
 * so that screens pass only data and handlers.
 */
import { Schedule, type ScheduleProps } from '@velmora/wfm-ui';
import { ImageIcon } from '@velmora/xnr-shared-components/icons';
import { Body } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View } from 'react-native';
import { CalendarTheme, Colors, images } from '../theme';
import { tints } from '../theme/colors';
import { Loading } from './Loading';

/** The kit's schedule view in our look. */
export function ScheduleView(props: Omit<ScheduleProps, 'theme'>) {
  // The props are spread last, so a caller can replace the defaults above them; the type leaves
  // out `theme`, which stays the same everywhere.
  return (
    <Schedule
      theme={CalendarTheme}
      textComponent={Body}
      loadingIndicator={() => <Loading />}
      emptyIcon={<ImageIcon source={images.calendar} size={50} color={Colors.NeutralGray} />}
      expandCalendarComponent={<View style={styles.handle} />}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  handle: { width: 32, height: 4, borderRadius: 4, backgroundColor: tints.handle },
});
