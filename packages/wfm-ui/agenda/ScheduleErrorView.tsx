/*
 * Fills the place of a schedule that cannot be shown. An errorType of "empty" gives a picture with
 * two centred lines of translated text; any other value, a missing one included, gives a warning
 * card. Only the warning uses the error text and the retry, and only the empty state uses the icon
 * and the text component.
 */
import { CalendarIcon } from '@velmora/xnr-shared-components/icons';
import { Body, Subheader2 } from '@velmora/xnr-shared-components/typography';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Warning } from '../cards/Warning';
import { Colors, roles } from '../palette';
import type { TextComponent } from '../themes';
import { useTranslationsAndDate } from '../translations';

export interface ScheduleErrorViewProps {
  /** Anything but "empty" is a failure. */
  readonly errorType?: string;
  readonly error?: string;
  readonly emptyIcon?: ReactNode;
  /** Failures have a warning sign either way. */
  readonly errorIcon?: ReactNode;
  /** For the texts of the empty state. */
  readonly textComponent?: TextComponent;
  readonly retry?: () => void;
}

export function ScheduleErrorView({
  errorType,
  error,
  emptyIcon,
  textComponent,
  retry,
}: ScheduleErrorViewProps) {
  const { t } = useTranslationsAndDate();
  if (errorType !== 'empty') {
    // An empty error string gives way to the translated message just as a missing one does, which
    // `??` would not do.
    return (
      <Warning style={styles.warning} retry={retry}>
        {error || t('wfmUi.error.failed_to_load_schedule')}
      </Warning>
    );
  }
  // A custom component serves for the title and the text alike, so the difference in weight
  // between the two defaults is then lost.
  const [Title, Text] = textComponent ? [textComponent, textComponent] : [Subheader2, Body];
  return (
    <View style={styles.empty}>
      {emptyIcon ?? <CalendarIcon size={96} color={roles.emptyPicture} />}
      <Title style={styles.text}>{t('wfmUi.error.no_schedule_to_display')}</Title>
      <Text style={styles.text}>{t('wfmUi.error.contact_manager')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  warning: { margin: 16 },
  empty: { marginTop: 50, alignItems: 'center', gap: 8 },
  text: { width: '55%', textAlign: 'center', color: Colors.Gray100 },
});
