/*
 * Supplies the header titles with their counts and the menu that sets one choice on the whole
 * approvals list. Both titles read their slice of the store and hand text, count and loading state
 * to one shared layout. The menu writes to the same approvals state that the list title counts,
 * through a single dispatched action.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { ColorScale, MoreIcon, Skeleton, Title3 } from '@velmora/xnr-shared-components';
import { PopupMenu } from '@velmora/xnr-shared-components/menu';
import { StyleSheet, View } from 'react-native';
import { choiceOfAction } from '../components/getApprovalId';
import { logEvent } from '../services/reporting';
import { ApprovalsActions } from '../state/approvals';
import { actionsOf } from '../state/records';
import { getApprovalsState, getDepartmentSummaryState } from '../state/selectors';
import { textFor, useTexts } from '../texts';

interface TitleProps {
  readonly text?: string;
  readonly count?: number;
  readonly fetching: boolean;
}

/**
 * While loading, a placeholder stands where the count will be. Afterwards an undefined count
 * leaves the text alone, whereas 0 is shown as "(0)".
 */
function CountedTitle({ text, count, fetching }: TitleProps) {
  return (
    <View style={styles.title}>
      <Title3 role="heading" numberOfLines={1} style={[styles.text, styles.shrinks]}>
        {text}
      </Title3>
      {fetching && <Skeleton width={28} height={18} />}
      {!fetching && count !== undefined && <Title3 style={styles.text}>{`(${count})`}</Title3>}
    </View>
  );
}

export function DepartmentSummaryTitle({ subWorkType }: { readonly subWorkType: string }) {
  const t = useTexts();
  const { departmentSummaries, departmentSummariesFetching, departmentSummariesError } =
    useSelector(getDepartmentSummaryState);
  // After a failure the held count may be another work type's.
  const count = departmentSummariesError ? undefined : departmentSummaries.totalCount;
  return (
    <CountedTitle
      text={textFor(t, subWorkType, 'common')}
      count={count}
      fetching={departmentSummariesFetching}
    />
  );
}

/**
 * Without a department the title speaks of all departments. A failed load empties the list, so its
 * length is withheld rather than shown as a count of 0.
 */
export function ApprovalsTitle({ department }: { readonly department?: number }) {
  const t = useTexts();
  const { approvals, approvalsFetching, approvalsError } = useSelector(getApprovalsState);
  const text = department === undefined ? t('common.allDepts') : `${t('approvals.dept')} ${department}`;
  return (
    <CountedTitle
      text={text}
      count={approvalsError ? undefined : approvals.length}
      fetching={approvalsFetching}
    />
  );
}

export function ApprovalsContextMenu() {
  const t = useTexts();
  const dispatch = useDispatch();
  const { approvals, approvalsFetching, approvalsUpdating } = useSelector(getApprovalsState);
  // The first record with metadata supplies the actions for the whole list, so the menu relies on
  // the records sharing the same ones. An action without a text of its own appears under its raw
  // name.
  const items = actionsOf(approvals.find(({ metadata }) => metadata)).map(action => ({
    text: `${textFor(t, action.toLowerCase()) ?? action} ${t('approvals.all')}`,
    onSelect() {
      logEvent('approvals_context_menu_option_pressed', { choice: action });
      // Sets the choice and does not toggle it: picking the same item twice leaves every record
      // chosen.
      dispatch(ApprovalsActions.setAllManagerApprovalsChoices(choiceOfAction(t, action)));
    },
  }));
  // Hidden during a load or a submit, so that the choices cannot be changed in bulk from here
  // meanwhile.
  if (items.length === 0 || approvalsFetching || approvalsUpdating) return null;
  return (
    <PopupMenu items={items} accessibilityLabel={t('approvals.chooseForAll')} style={styles.menu}>
      <MoreIcon size={32} color={ColorScale.white} />
    </PopupMenu>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { color: ColorScale.white },
  shrinks: { flexShrink: 1 },
  menu: { padding: 8, marginRight: -12 },
});
