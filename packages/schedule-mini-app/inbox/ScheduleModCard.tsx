/*
 * Shows a schedule-change message as an inbox tile that opens the schedule when pressed. The press
 * sets off the expiry of the cached days before it navigates, so that the screen does not settle
 * for days that the message has overtaken.
 */
import { navigate } from '@velmora/shared-navigation';
import { Body } from '@velmora/xnr-shared-components/typography';
import { StyleSheet } from 'react-native';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { expireOwnDays } from './expireOwnDays';
import { type MessageFields, Tile } from './Tile';

interface Props extends MessageFields {
  readonly markAsRead: (alertId: string) => unknown;
}

/** The tile of a message that the schedule has changed. */
export function ScheduleModCard({ alertId, alertText = '', readInd, createTs, markAsRead }: Props) {
  const t = useTexts();

  function open() {
    // A message that was read before leaves the cached days alone.
    if (!readInd) expireOwnDays();
    markAsRead(String(alertId));
    navigate('scheduleScreen');
  }

  return (
    <Tile title={alertText} readInd={readInd} createTs={createTs} onPress={open}>
      <Body style={styles.link}>{t('scheduleModCard.view_my_schedule')}</Body>
    </Tile>
  );
}

const styles = StyleSheet.create({ link: { color: Colors.Black, textDecorationLine: 'underline' } });
