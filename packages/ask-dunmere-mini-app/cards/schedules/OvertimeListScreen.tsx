/*
 * Shows one overtime list in full: its title, week and total in a fixed bar, and the associates
 * scrolling below it. The list arrives complete in the route's parameters, so nothing is loaded
 * here.
 */
import { View } from 'react-native';
import { AlternatingColorList } from '../../components/AlternatingColorList';
import { Text } from '../../components/Text';
import { joined } from '../../format/words';
import { useTitle } from '../../hooks/useTitle';
import type { ScreenProps } from '../../routes';
import { Colors, layout } from '../../theme';
import { OvertimeRow } from './overtimeCards';

export function OvertimeListScreen({ route: { params: list } }: ScreenProps<'OvertimeList'>) {
  // The screen's title puts the time frame first, so "Weekly" and "Overtime" become "Weekly
  // Overtime", while the bar below repeats only the second part.
  useTitle(joined(' ', list.timeFrame, list.title));
  return (
    <>
      <View style={[layout.block, layout.spread, layout.ruleBelow]}>
        <View style={layout.fill}>
          <Text size="h5" color={Colors.black}>
            {list.title}
          </Text>
          <Text size="small">{list.korvaniWeek}</Text>
        </View>
        <Text bold size="regular" color={Colors.black}>
          {list.timeValue}
        </Text>
      </View>
      <AlternatingColorList
        scrollEnabled
        data={list.associates}
        getBaseStyle={() => layout.padded}
        renderRowContent={associate => <OvertimeRow {...associate} />}
      />
    </>
  );
}
