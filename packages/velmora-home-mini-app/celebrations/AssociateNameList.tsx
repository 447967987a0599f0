/*
 * Shows one titled group of people on the home card, each with a birth date or a length of
 * service. `context` chooses both the heading and the second column, and a group without people
 * leaves no heading behind.
 */
import { Body } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View } from 'react-native';
import { isKey, useTexts } from '../texts';
import { lengthOfService } from './lengthOfService';
import type { CelebrationGroup, CelebrationPerson } from './types';

function AssociateRow({ showBirthday, ...person }: CelebrationPerson & { readonly showBirthday: boolean }) {
  const t = useTexts();
  return (
    <View style={styles.row}>
      <Body style={styles.name}>{person.fullName}</Body>
      <Body>
        {showBirthday
          ? person.birthDate
          : lengthOfService(t, 'anniversaryHomeOverview.displayTimeText', person)}
      </Body>
    </View>
  );
}

interface AssociateNameListProps extends CelebrationGroup {
  readonly context: 'birthday' | 'anniversary';
}

export function AssociateNameList({ titleKey, data, context }: AssociateNameListProps) {
  const t = useTexts();
  if (!Array.isArray(data) || data.length === 0) return null;
  // For "today" and "birthday" the text looked up is
  // `anniversaryHomeOverview.today.title_birthday`. If it exists, `t` gets the key without the
  // suffix and the context separately; otherwise the plain heading is used.
  const title = `anniversaryHomeOverview.${titleKey}.title` as const;
  // The index serves as key because names are optional and two people may share one.
  const renderRow = (person: CelebrationPerson, index: number) => (
    <AssociateRow {...person} key={index} showBirthday={context === 'birthday'} />
  );
  return (
    <View style={styles.list}>
      <Body weight="bold">
        {isKey(`${title}_${context}`)
          ? t(title, { context, count: data.length })
          : t(context === 'birthday' ? 'birthdays' : 'anniversaries')}
      </Body>
      {data.map(renderRow)}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  row: { flexDirection: 'row', gap: 16 },
  name: { flex: 1 },
});
