/*
 * Shows the store's departments, favourites first, with the store's total progress above them.
 * `useDepartments` supplies the data and its status; the screen picks between skeleton,
 * placeholder and list, and turns presses into navigation or a change of favourites. Pulling down
 * calls `refresh`, which sets the status back to loading, so the skeleton replaces whatever was on
 * show until the answer comes.
 */
import { RefreshControl } from '@velmora/ui-components/refreshControl';
import { Snackbar } from '@velmora/xnr-shared-components';
import { ScrollView, SectionList, StyleSheet, View } from 'react-native';
import { ExceptionErrorMessage } from '../components/ExceptionErrorMessage';
import { ScaledText } from '../components/ScaledText';
import { ScreenName, type ScreenProps } from '../constants';
import type { Department } from '../services/exceptionApi';
import { exceptionLogger, logEvent } from '../services/reporting';
import { useTexts } from '../texts';
import { DepartmentCard, titleOf } from './DepartmentCard';
import { CutOffSummary, DepartmentsSkeleton, NoExceptionsView } from './placeholders';
import { StoreProgressHeader } from './StoreProgressHeader';
import { logFieldsOf, useDepartments } from './useDepartments';

export function DepartmentsScreen({ navigation }: ScreenProps<'Departments'>) {
  const t = useTexts();
  const { status, departments, summary, favorites, showSaved, handleSetFavorites, refresh } =
    useDepartments();
  if (status === 'loading') return <DepartmentsSkeleton />;

  // The skeleton takes the place of the control's own spinner.
  const refreshControl = <RefreshControl refreshing={false} onRefresh={refresh} />;

  // The order decides what wins. A failed fetch hides departments that were loaded earlier, and a
  // cut-off store shows its summary even when the list is empty. Undefined means that the list
  // itself is to be drawn.
  function placeholder() {
    if (status === 'failed')
      return (
        <ExceptionErrorMessage
          testID="exception"
          subtitle={t('workingOnIt')}
          showCta
          ctaTitle={t('tryAgain')}
          onPress={refresh}
        />
      );
    if (summary?.isCutOff)
      return <CutOffSummary problems={summary.totalProblems} problemsSolved={summary.totalSolved} />;
    return departments.length === 0 ? <NoExceptionsView /> : undefined;
  }

  const inPlaceOfList = placeholder();
  // Wrapped in a scroll view so that pulling to refresh also works while there is no list.
  if (inPlaceOfList) {
    return (
      <ScrollView contentContainerStyle={styles.page} refreshControl={refreshControl}>
        {inPlaceOfList}
      </ScrollView>
    );
  }

  // Favourites are matched by `id`, for example "d92", whereas the route in `open` takes the
  // department number, 92. The two are not interchangeable.
  const isFavorite = ({ id }: Department) => favorites.includes(id);
  // Filtering keeps the order of `departments`, so a new favourite takes its place by that order
  // and not by when it was starred.
  const mine = departments.filter(isFavorite);
  // Empty sections are dropped. Without favourites a single section remains, and its empty title
  // suppresses the header, so the list starts directly with the cards.
  const sections = [
    { key: 'mine', title: t('myDepartments'), data: mine },
    {
      key: 'others',
      title: mine.length ? t('otherDepartments') : '',
      data: departments.filter(one => !isFavorite(one)),
    },
  ].filter(({ data }) => data.length > 0);
  // The counts have to be numbers by now: with texts, `+` would join "10" and "2" to "0102"
  // instead of adding them to 12.
  const total = (count: 'numberProblems' | 'numberSolved') =>
    departments.reduce((sum, department) => sum + department[count], 0);

  function open(department: Department) {
    navigation.navigate(ScreenName.department, {
      id: department.departmentNumber,
      title: titleOf(department),
    });
    exceptionLogger.info('department_selected', logFieldsOf(department));
    logEvent('dept_selected');
  }

  return (
    <View style={styles.screen}>
      <StoreProgressHeader numberProblems={total('numberProblems')} numberSolved={total('numberSolved')} />
      <SectionList
        testID="section-list"
        sections={sections}
        keyExtractor={({ id }) => String(id)}
        stickySectionHeadersEnabled={false}
        refreshControl={refreshControl}
        renderSectionHeader={({ section: { title } }) =>
          title ? (
            <ScaledText role="heading" size={18} bold style={styles.sectionTitle}>
              {title}
            </ScaledText>
          ) : null
        }
        renderSectionFooter={() => <View style={styles.spacer} />}
        renderItem={({ item }) => (
          <DepartmentCard
            department={item}
            isFavorite={isFavorite(item)}
            onOpen={() => open(item)}
            onToggleFavorite={() => handleSetFavorites(item)}
          />
        )}
      />
      {showSaved && <Snackbar style={styles.saved}>{t('vantraSaved')}</Snackbar>}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1, justifyContent: 'center', padding: 24 },
  sectionTitle: { paddingHorizontal: 16, paddingTop: 16 },
  spacer: { height: 12 },
  saved: { position: 'absolute', left: 16, right: 16, bottom: 16 },
});
