import { CalendarIcon } from '@velmora/xnr-shared-components/icons';
import { Body, Subheader2 } from '@velmora/xnr-shared-components/typography';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Warning } from '../cards/Warning';
import { Colors, roles } from '../palette';
import { useTranslationsAndDate } from '../translations';

interface Props {
  /** Anything but "empty" is a failure. */
  readonly errorType?: string;
  readonly error?: string;
  readonly emptyIcon?: ReactNode;
  readonly retry?: () => void;
}

export function ScheduleErrorView({ errorType, error, emptyIcon, retry }: Props) {
  const { t } = useTranslationsAndDate();
  if (errorType !== 'empty') {
    return (
      <Warning style={styles.warning} retry={retry}>
        {error || t('wfmUi.error.failed_to_load_schedule')}
      </Warning>
    );
  }
  return (
    <View style={styles.empty}>
      {emptyIcon ?? <CalendarIcon size={96} color={roles.emptyPicture} />}
      <Subheader2 style={styles.text}>{t('wfmUi.error.no_schedule_to_display')}</Subheader2>
      <Body style={styles.text}>{t('wfmUi.error.contact_manager')}</Body>
    </View>
  );
}

const styles = StyleSheet.create({
  warning: { margin: 16 },
  empty: { marginTop: 50, alignItems: 'center', gap: 8 },
  text: { width: '55%', textAlign: 'center', color: Colors.Gray100 },
});
