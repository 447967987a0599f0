import { Body } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '../texts';
import type { CelebrationGroup, CelebrationPerson } from './types';

function AssociateRow({ showBirthday, ...person }: CelebrationPerson & { readonly showBirthday: boolean }) {
  const t = useTexts();
  const length = { context: person.timeUnit, count: person.timeFrame };
  return (
    <View style={styles.row}>
      <Body style={styles.name}>{person.fullName}</Body>
      <Body>
        {showBirthday ? person.birthDate : t('anniversaryHomeOverview.displayTimeText.anniversary', length)}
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
  const renderRow = (person: CelebrationPerson, index: number) => (
    <AssociateRow {...person} key={index} showBirthday={context === 'birthday'} />
  );
  return (
    <View style={styles.list}>
      <Body weight="bold">
        {t(`anniversaryHomeOverview.${titleKey}.title`, { context, count: data.length })}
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
