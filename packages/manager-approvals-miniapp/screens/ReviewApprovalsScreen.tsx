/*
 * Shows the manager's choices and their totals for a last look, then starts the submit and leaves
 * once it has ended. The press only dispatches a request. How it goes comes back through the store
 * as `status` and `progress`, which swap the rows for an indicator while batches run. A ref
 * remembers whether this review has sent anything, so that a status left by an earlier submit does
 * not move the manager away.
 */
import { useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { CircularProgressIndicator, ColorScale, PrimaryButton, Title3 } from '@velmora/xnr-shared-components';
import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { generateAbsoluteAggregateForFlatList, generateChoicesForFlatList } from '../components/reviewRows';
import { StripedRow } from '../components/StripedRow';
import { SPECIAL_STYLE_CASES } from '../constants';
import { logEvent } from '../services/reporting';
import { ApprovalsActions } from '../state/approvals';
import {
  ApprovalsSelectors,
  getDepartmentSummaryState,
  getSubmitProgress,
  getSubmitStatus,
} from '../state/selectors';
import { useTexts } from '../texts';
import type { ScreenProps } from './routes';

/** What a submit has made of its review. "idle": it failed under another screen, where that has been told. */
const LEFT_BY = { done: 'done', failed: 'none', outdated: 'outdated', idle: 'outdated' } as const;

export function ReviewApprovalsScreen({ navigation, route }: ScreenProps<'reviewApprovals'>) {
  const t = useTexts();
  const dispatch = useDispatch();
  const approvals = useSelector(ApprovalsSelectors.getApprovals);
  const status = useSelector(getSubmitStatus);
  const progress = useSelector(getSubmitProgress);
  // 0 until a summary has loaded. With 0 or 1 departments a finished submit goes to the type
  // summary, with 3 it goes to the department list.
  const departmentCount = useSelector(
    state => getDepartmentSummaryState(state).departmentSummaries.departmentSummaries?.length ?? 0,
  );
  const isFocused = useIsFocused();

  // After a failure the list is loaded again, and keeps the choices for what is left.
  const leave = useEffectEvent((hasAll: boolean) => {
    if (!hasAll) navigation.goBack();
    else if (departmentCount > 1) navigation.navigate('departmentSummary', route.params);
    else navigation.navigate('typeSummary');
  });

  // Once the service has answered any of its batches, this review is out of date.
  const submit = useRef<'none' | 'sent' | 'done' | 'outdated'>('none');
  // Focus is a trigger as well: a submit may end while another screen is on top, and the ref then
  // holds the result until this one is focused again.
  useEffect(() => {
    // A plain "failed" puts the ref back to "none", so the manager stays here and can submit
    // again.
    if (submit.current === 'sent' && status !== 'running') submit.current = LEFT_BY[status];
    const hasEnded = submit.current === 'done' || submit.current === 'outdated';
    if (hasEnded && isFocused) leave(submit.current === 'done');
  }, [status, isFocused]);

  function onSubmit() {
    logEvent('review_modal_submit_button_pressed');
    // Set before the dispatch, so that the effect already finds "sent" when the status changes.
    submit.current = 'sent';
    dispatch(ApprovalsActions.updateApprovalsRequest());
  }

  // Takes the button away too, so no second submit can start from here while one runs.
  if (status === 'running') {
    return (
      <View style={[styles.page, styles.progress]}>
        <CircularProgressIndicator value={progress} accessibilityLabel={t('approvals.processing')} />
        <Title3>{t('approvals.processing')}</Title3>
      </View>
    );
  }

  // One array for both lists lets `index` run on across them. Each `key` is also the label, so no
  // label may occur twice in the two lists together.
  const rows = [
    ...generateChoicesForFlatList(approvals, t),
    ...generateAbsoluteAggregateForFlatList(approvals, t),
  ];
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View>
        {rows.map(({ key, value, styles: codes }, index) => (
          <StripedRow
            key={key}
            index={index}
            label={key}
            value={value}
            isBold={codes?.some(code => SPECIAL_STYLE_CASES.includes(code))}
          />
        ))}
      </View>
      <PrimaryButton block testID="ma-review-approvals-submitBtn" onPress={onSubmit}>
        {t('approvals.submit')}
      </PrimaryButton>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorScale.white },
  progress: { alignItems: 'center', justifyContent: 'center', gap: 16 },
  content: { gap: 20, paddingHorizontal: 16, paddingVertical: 20 },
});
