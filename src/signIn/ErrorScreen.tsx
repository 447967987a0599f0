/*
 * Collects a report about a failed sign-in and delivers it as an error entry in the log, not by a
 * request of its own. The typed texts live in local state; send checks them, raises the thank-you
 * flag in the store, writes the entry and goes back, and the sign-in screen shows its thanks from
 * that flag. User id and site id are required, the details are not. Cancelling goes back without
 * logging anything.
 */
import { useDispatch } from '@velmora/global-store';
import { logger } from '@velmora/logger';
import { encryptUserId } from '@velmora/logger/pseudonyms';
import {
  Body,
  Body2,
  Caption,
  ColorScale,
  ExclamationCircleFillIcon,
  LinkButton,
  PrimaryButton,
  Title,
} from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { RootScreenProps } from '../navigation/rootRoutes';
import { useTexts } from '../texts';
import { ReportField } from './ReportField';
import { SsoFeedbackActionCreators } from './ssoFeedbackState';

export function ErrorScreen({ navigation }: RootScreenProps<'Core.ErrorScreen'>) {
  const t = useTexts();
  const dispatch = useDispatch();
  const insets = useSafeAreaInsets();
  const [userId, setUserId] = useState('');
  const [siteId, setSiteId] = useState('');
  const [details, setDetails] = useState('');
  // Set by the first press on send and never put back. Nothing is marked as missing before that
  // press, and afterwards the marks follow the typing.
  const [submitted, setSubmitted] = useState(false);
  // Worked out anew at each render, so the error line disappears as soon as both ids hold a text,
  // without another press. After a press with the user id 'areyes' and no site id, isComplete is
  // false and showRequiredError true.
  const isComplete = !!userId && !!siteId;
  const showRequiredError = submitted && !isComplete;

  function send() {
    setSubmitted(true);
    // The new value of submitted arrives only with the next render, but this check depends on the
    // two ids alone and so is right at the first press already.
    if (!isComplete) return;
    // Comes before goBack, so the flag is already up when the previous screen is in front again.
    dispatch(SsoFeedbackActionCreators.showErrorReportingToast({ toastFlag: true }));
    // The user id field is logged as what encryptUserId makes of it together with the site id, not
    // as typed. Empty details are replaced by a fixed sentence, so the message is never empty.
    logger.error('SSO error while Login', {
      message: details || 'no details entered by the user',
      userId: encryptUserId(userId, siteId),
      siteId,
    });
    navigation.goBack();
  }

  // The numeric inputMode only chooses a keyboard, and pasted text may still hold other
  // characters, so the site id is stripped of everything but digits: '1a0 0' becomes '100'. The
  // button bar stands outside the ScrollView and therefore stays in view while the form scrolls.
  return (
    <KeyboardAvoidingView
      style={styles.screen}
      behavior={Platform.OS === 'ios' ? 'padding' : undefined}
      keyboardVerticalOffset={Platform.OS === 'ios' ? 80 : 60}
    >
      <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
        <Body testID="errorMessage" style={styles.message}>
          {t('ssoError.errorMsg')}
        </Body>
        <Title role="heading" style={styles.section}>
          {t('ssoError.reportIssueTitle')}
        </Title>

        <Body2 testID="required" style={[styles.section, showRequiredError && styles.error]}>
          {t('ssoError.required')}
        </Body2>
        <ReportField
          label={t('ssoError.userId')}
          testID="userId-text"
          value={userId}
          onChangeText={setUserId}
          isMissing={submitted && !userId}
          maxLength={16}
          autoCapitalize="none"
          autoCorrect={false}
        />
        <ReportField
          label={t('ssoError.siteId')}
          testID="siteId-text"
          value={siteId}
          onChangeText={typed => setSiteId(typed.replace(/\D/g, ''))}
          isMissing={submitted && !siteId}
          maxLength={5}
          inputMode="numeric"
        />
        {showRequiredError && (
          <View role="alert" style={styles.errorLine}>
            <ExclamationCircleFillIcon size={16} color={ColorScale.red['100']} />
            <Caption testID="error-msg" style={styles.error}>
              {t('ssoError.requiredError')}
            </Caption>
          </View>
        )}

        <Body2 style={styles.section}>{t('ssoError.optional')}</Body2>
        <ReportField
          label={t('ssoError.details')}
          testID="details-text"
          value={details}
          onChangeText={setDetails}
          maxLength={1000}
          multiline
          numberOfLines={4}
        />
      </ScrollView>

      <View style={[styles.buttonBar, { paddingBottom: Math.max(insets.bottom, 20) }]}>
        <LinkButton testID="cancel-button" style={styles.cancel} onPress={() => navigation.goBack()}>
          {t('ssoError.cancel')}
        </LinkButton>
        <PrimaryButton testID="save-button" onPress={send}>
          {t('ssoError.send')}
        </PrimaryButton>
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorScale.white },
  form: { padding: 16 },
  message: { fontSize: 16, lineHeight: 24 },
  section: { marginTop: 24 },
  error: { color: ColorScale.red['100'] },
  errorLine: { marginTop: 8, flexDirection: 'row', gap: 4 },
  buttonBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    padding: 16,
    borderTopWidth: 1,
    borderTopColor: ColorScale.gray['20'],
  },
  cancel: { padding: 12 },
});
