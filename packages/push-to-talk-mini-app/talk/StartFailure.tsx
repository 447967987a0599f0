import { MICROPHONE_ERROR } from '@velmora/platform/walkieTalkie';
import { MessageError } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { type PttTextKey, useTexts } from '../texts';

interface Props {
  /** Why the last hold opened no microphone. */
  readonly error: string | null;
  readonly isLineLost?: boolean;
  /** For any other error. */
  readonly otherwise?: PttTextKey;
}

/** Over the hold button, so that nobody speaks in vain. */
export function StartFailure({ error, isLineLost, otherwise = 'talkModal.notStarted' }: Props) {
  const t = useTexts();
  const isMicrophone = error?.startsWith(MICROPHONE_ERROR);
  if (!error && !isLineLost) return null;
  const key = isMicrophone ? 'talkModal.noMicrophone' : isLineLost ? 'talkModal.lineLost' : otherwise;
  return <MessageError style={styles.message}>{t(key)}</MessageError>;
}

const styles = StyleSheet.create({ message: { marginHorizontal: 16, marginBottom: 16 } });
