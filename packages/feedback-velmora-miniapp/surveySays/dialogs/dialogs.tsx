/*
 * Renders the three sheets around a survey: invitation, thanks and reminder. Each picks its group
 * of texts by survey id and puts its content into SurveySaysDialogSheet, which supplies the title
 * row, the close button and the scroll area. None of them keeps state or navigates; closing and
 * going on to the survey are callbacks from the screen that shows them.
 */
import { Price, PrimaryButton, Subheader, shadowMedium, Title } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { CloseButton } from '../../components/CloseButton';
import { Note } from '../../components/Note';
import takeSurvey from '../../images/take-survey.png';
import thankYou from '../../images/thankyou.png';
import { colors } from '../../theme';
import { useSurveyTexts } from '../offer/useSurveyTexts';
import { SurveyFooter } from '../SurveyFooter';

interface DialogProps {
  readonly surveyId: string;
  readonly onClose: () => void;
}

/**
 * Takes no surveyId: the frame shows what it is given and looks up no texts.
 */
interface SheetProps extends Pick<DialogProps, 'onClose'> {
  /**
   * May be left out, as the thanks sheet does. Its flexible box is rendered all the same and keeps
   * the close button at the far end of the row.
   */
  readonly title?: ReactNode;
  /**
   * Differs from sheet to sheet, so a test can tell which one it closes. On the thanks and
   * reminder sheets the close button is the one that carries the "PrimaryButton" id.
   */
  readonly closeTestID: string;
  readonly children: ReactNode;
}

/**
 * The top edge is left out because the sheet sits at the bottom and takes at most 90% of the
 * height. Long texts scroll below the title row, so the close button stays in reach.
 */
const SurveySaysDialogSheet = ({ title, closeTestID, onClose, children }: SheetProps) => (
  <SafeAreaView edges={['left', 'right', 'bottom']} style={styles.sheet}>
    <View style={styles.titleRow}>
      <View style={styles.texts}>{title}</View>
      <CloseButton testID={closeTestID} onPress={onClose} />
    </View>
    <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  </SafeAreaView>
);

/**
 * The main button calls primaryButtonPress alone and does not call onClose, so what becomes of the
 * sheet is up to the caller.
 */
export function SurveySaysDialog(props: DialogProps & { readonly primaryButtonPress: () => void }) {
  const { dialog } = useSurveyTexts(props.surveyId);
  return (
    <SurveySaysDialogSheet
      title={
        <Price accessibilityRole="header" size="medium">
          {dialog.title}
        </Price>
      }
      closeTestID="SurveySaysDialogSecondaryButton"
      onClose={props.onClose}
    >
      <View style={styles.row}>
        <View style={styles.texts}>
          <Subheader>{dialog.description}</Subheader>
          <Note>{dialog.subHeader}</Note>
        </View>
        <Image source={takeSurvey} style={styles.invitationPicture} />
      </View>
      <PrimaryButton testID="SurveySaysDialogPrimaryButton" block onPress={props.primaryButtonPress}>
        {dialog.button}
      </PrimaryButton>
      <SurveyFooter text={dialog.footer} />
    </SurveySaysDialogSheet>
  );
}

/**
 * The title is part of the content, below the picture, and scrolls with it instead of standing in
 * the title row.
 */
export function SurveySaysFinishedDialog({ surveyId, onClose }: DialogProps) {
  const { finished } = useSurveyTexts(surveyId);
  return (
    <SurveySaysDialogSheet closeTestID="SurveySaysDialogFinishedPrimaryButton" onClose={onClose}>
      <Image source={thankYou} style={styles.thanksPicture} />
      <Title accessibilityRole="header" style={styles.centered}>
        {finished.title}
      </Title>
      <Subheader style={styles.centered}>{finished.description}</Subheader>
    </SurveySaysDialogSheet>
  );
}

export function SurveySaysReminderDialog({ surveyId, onClose }: DialogProps) {
  const { reminder } = useSurveyTexts(surveyId);
  return (
    <SurveySaysDialogSheet
      title={<Title accessibilityRole="header">{reminder.title}</Title>}
      closeTestID="SurveySaysDialogReminderPrimaryButton"
      onClose={onClose}
    >
      <Subheader>{reminder.description}</Subheader>
    </SurveySaysDialogSheet>
  );
}

/**
 * The content's horizontal padding must stay 16, because SurveyFooter widens its divider by that
 * much on both sides. The title row's left padding is the same, which lines the title up with the
 * content. shadowMedium is spread first, so the sheet's own values win.
 */
const styles = StyleSheet.create({
  sheet: {
    ...shadowMedium,
    maxHeight: '90%',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.background,
  },
  titleRow: { flexDirection: 'row', alignItems: 'center', padding: 8, paddingLeft: 16 },
  content: { gap: 16, paddingHorizontal: 16, paddingBottom: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 8 },
  invitationPicture: { width: 96, height: 96 },
  thanksPicture: { width: 160, height: 130, alignSelf: 'center' },
  centered: { textAlign: 'center' },
});
