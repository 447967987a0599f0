/*
 * Draws one row of the department list: a wide area that opens the department and a star that
 * marks it as a favourite. The row keeps no state; both presses go to the caller, which passes
 * `isFavorite` back in. The two touch areas lie side by side rather than nested, so a press on the
 * star does not open the department.
 */
import { FontIcon } from '@velmora/ui-components';
import { ColorScale, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { ScaledText } from '../components/ScaledText';
import type { Department } from '../services/exceptionApi';
import { useTexts } from '../texts';
import { formatTitle } from '../texts/format';

/**
 * Department 92 named DRY GROCERY gives "D92 DRY GROCERY". The card formats this further for
 * display, while the departments screen hands it on unformatted as a route parameter.
 */
export const titleOf = ({ departmentNumber, name }: Department) => `D${departmentNumber} ${name}`;

interface Props {
  readonly department: Department;
  readonly isFavorite: boolean;
  readonly onOpen: () => void;
  readonly onToggleFavorite: () => void;
}

export function DepartmentCard({ department, isFavorite, onOpen, onToggleFavorite }: Props) {
  const t = useTexts();
  const title = formatTitle(titleOf(department));
  // Serves as icon name and testID alike, so renaming the icon also changes what tests look for.
  const star = isFavorite ? 'star-filled' : 'star';
  return (
    <View style={styles.row}>
      <Touchable style={styles.main} pressedStyle={styles.pressed} onPress={onOpen}>
        <ScaledText size={16} bold testID="department-title">
          {title}
        </ScaledText>
        <View style={styles.counts}>
          <ScaledText color={ColorScale.gray[120]} testID="issues">
            {`${department.numberProblems} ${t('issues')} |`}
          </ScaledText>
          <ScaledText color={ColorScale.gray[120]} testID="solved">
            {`${department.numberSolved} ${t('completed')}`}
          </ScaledText>
        </View>
      </Touchable>
      <Touchable
        accessibilityLabel={t(isFavorite ? 'labels.unfavorite' : 'labels.favorite', { title })}
        testID={star}
        style={styles.star}
        onPress={onToggleFavorite}
      >
        <FontIcon name={star} size={24} color={isFavorite ? ColorScale.glimmet[100] : ColorScale.gray[50]} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginLeft: 16, borderBottomWidth: 1, borderColor: ColorScale.gray[20] },
  main: { flex: 1, gap: 2, paddingVertical: 14 },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  pressed: { opacity: 0.6 },
  star: { width: 56, alignItems: 'center', justifyContent: 'center' },
});
