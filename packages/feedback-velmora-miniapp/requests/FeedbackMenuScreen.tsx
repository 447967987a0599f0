/*
 * Offers the three ways into giving feedback and passes the remote form configuration on to the
 * two request forms. The configuration is loaded while the menu is open and travels as a route
 * parameter, so the forms do not fetch it themselves. The menu also receives a message back from a
 * form through its own route, copies it into the snack bar and then clears the parameter.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { FontIcon } from '@velmora/ui-components';
import { useAsync } from '@velmora/ui-components/useAsync';
import { ImageIcon, Title } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SnackBarMessage } from '../components/SnackBarMessage';
import { useSnackBar } from '../hooks/useSubmission';
import bugIcon from '../images/bug-icon.png';
import featureIcon from '../images/feature-icon.png';
import type { MainRoutes } from '../routes';
import { MENU_OPENED } from '../services/events';
import { useGetFeedbackProps } from '../services/feedbackProps';
import { track } from '../services/reporting';
import { useTexts } from '../texts';
import { colors } from '../theme';
import { MenuEntry } from './MenuEntry';
import { getFeedbackWidgetConfig } from './requestsApi';

export function FeedbackMenuScreen({ navigation, route }: StackScreenProps<MainRoutes, 'feedbackNav.menu'>) {
  const t = useTexts();
  const feedbackProps = useGetFeedbackProps();
  // Nobody waits for this: without it the forms offer their built-in topics.
  const { result: feedbackConfig } = useAsync(() => getFeedbackWidgetConfig(feedbackProps));
  const [message, showMessage] = useSnackBar();
  // FeedbackGeneralTypeScreen sets this to 'success' after a sending. It is undefined when nobody
  // brought a message.
  const broughtBack = route.params?.snackbarMessage;

  useEffect(() => track(MENU_OPENED, { appId: feedbackProps.appId }), [feedbackProps.appId]);

  useEffect(() => {
    // Clearing the parameter below runs this effect once more with undefined, and that run has to
    // end here.
    if (!broughtBack) return;
    // The snack bar keeps its own copy, so the message outlasts the parameter that is cleared
    // next.
    showMessage(broughtBack);
    // Taken off the route, so that the next form can bring the same message again.
    navigation.setParams({ snackbarMessage: undefined });
  }, [broughtBack, showMessage, navigation]);

  // `feedbackConfig` is undefined until the request has succeeded. The forms receive its value at
  // the moment of the press, so one opened earlier keeps the built-in topics even if the answer
  // comes later.
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.entries}>
        <Title testID="feedbackMenuScreenHeaderText" style={styles.headline}>
          {t('menuScreen.headline')}
        </Title>
        <MenuEntry
          testID="feedbackMenuScreenGeneralFeedbackBtn"
          icon={<FontIcon name="feedback" size={24} color={colors.chosen} />}
          label={t('menuScreen.general')}
          onPress={() => navigation.navigate('feedbackNav.asus')}
        />
        <MenuEntry
          testID="feedbackMenuScreenFeatureRequestBtn"
          icon={<ImageIcon source={featureIcon} size={24} color={colors.chosen} />}
          label={t('menuScreen.featureRequest')}
          onPress={() => navigation.navigate('feedbackNav.featureRequest', { feedbackConfig })}
        />
        <MenuEntry
          testID="feedbackMenuScreenReportBugBtn"
          icon={<ImageIcon source={bugIcon} size={24} color={colors.chosen} />}
          label={t('menuScreen.reportProblem')}
          onPress={() => navigation.navigate('feedbackNav.reportBug', { feedbackConfig })}
        />
      </ScrollView>
      <SnackBarMessage testID="feedbackMenuScreenSnackBarMessage" messageType={message} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  entries: { padding: 16, gap: 8 },
  headline: { marginVertical: 16, textAlign: 'center' },
});
