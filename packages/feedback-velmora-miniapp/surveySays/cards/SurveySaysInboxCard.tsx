/*
 * Renders the open survey of the inbox as an unread notification tile with a button that opens it.
 * The status hook supplies the survey id, which selects both the texts and the recorded popup
 * time. Unlike the home card, the tile leaves out card.footer.
 */
import {
  NotificationTileContent,
  NotificationTileIcon,
  NotificationTileTimestamp,
  NotificationUnreadIndicator,
} from '@velmora/ui-components/notificationTiles';
import { useAsync } from '@velmora/ui-components/useAsync';
import { ImageIcon, PrimaryButton, SolidCard } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import documentIcon from '../../images/document-icon.png';
import { openSurveySays } from '../../routes';
import { readPopupRecords } from '../offer/popupRecords';
import { useSurveyTexts } from '../offer/useSurveyTexts';
import { useGetSurveySaysStatus } from './useGetSurveySaysStatus';

/**
 * Reads all the records and picks the one of this survey. The id is a dependency because it
 * changes once the check has found a survey. The result is undefined while nothing has been read
 * or no popup was recorded, and the tile then goes without a timestamp.
 */
const useSurveyPopupTimestamp = (surveyId: string) =>
  useAsync(readPopupRecords, [surveyId]).result?.[surveyId];

/** The offer of an open survey, as a tile of the inbox. */
export function SurveySaysInboxCard() {
  const { status, surveyId = '' } = useGetSurveySaysStatus('inbox');
  const { card } = useSurveyTexts(surveyId);
  const poppedUpAt = useSurveyPopupTimestamp(surveyId);
  // All three hooks come before this return, so their order stays the same whether or not there is
  // a survey.
  if (status !== 'NEW') return null;

  return (
    <SolidCard contentInset="none" style={styles.card}>
      <View style={styles.row}>
        <NotificationUnreadIndicator readInd={false} />
        <NotificationTileIcon icon={<ImageIcon source={documentIcon} size={24} color="black" />} />
        <NotificationTileContent alertTitle={card.title} alertText={card.description} />
        {poppedUpAt ? <NotificationTileTimestamp createTs={poppedUpAt} /> : null}
      </View>
      <PrimaryButton
        testID="SurveySaysDialogPrimaryButton"
        small
        style={styles.button}
        onPress={() => openSurveySays(surveyId)}
      >
        {card.button}
      </PrimaryButton>
    </SolidCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  button: { alignSelf: 'flex-start', marginLeft: 56 },
});
