/*
 * Summarises modulars in the chat, either those of one category or the status groups of a
 * department. Pressing a row leads on: a category's modular opens its PDF screen, and a
 * department's group opens the list screen. Each row's border is left off at the end of the list.
 */
import { navigate } from '@velmora/shared-navigation';
import { Badge } from '../../components/Badge';
import { ChatCard } from '../../components/ChatCard';
import { ListItem } from '../../components/ListItem';
import { Rows } from '../../components/Rows';
import { joined, phrase } from '../../format/words';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import type { ModStatusGroup, ModularEntry } from '../../model/modulars';
import { categoryTitle, ModularDetailItem } from './ModularDetailItem';

/**
 * The category is named once on the message, and statusList holds its modulars.
 */
interface CategoryModulars extends Pick<ModularEntry, 'categoryNbr' | 'categoryName'> {
  readonly deptNumber: number;
  readonly statusList?: readonly ModularEntry[];
}

export function CategoryModSummary({ message }: CardProps<CategoryModulars>) {
  // Both go into the navigation parameters next to the row's planogramId, because the PDF screen
  // builds its title from them.
  const { categoryNbr, categoryName } = message;
  return (
    <ChatCard testID="CategoryModSummaryCard">
      <ChatCard.Header title={categoryTitle(message)} subTitle={phrase`Dept ${message.deptNumber}`} />
      <Rows of={message.statusList}>
        {(modular, { index, isLast }) => (
          <ModularDetailItem
            testID={`ModularDetailItem${index}`}
            modular={modular}
            bordered={!isLast}
            onPress={() =>
              navigate('ModPdfScreen', { categoryNbr, categoryName, planogramId: modular.planogramId })
            }
          />
        )}
      </Rows>
    </ChatCard>
  );
}
CategoryModSummary.messageType = ChatMessageTypes.CATEGORY_MOD_SUMMARY;

interface DepartmentModulars {
  readonly deptName: string;
  readonly deptNumber: number;
  readonly statusList?: readonly ModStatusGroup[];
}

export function DeptModSummary({
  message: { deptName, deptNumber, statusList },
}: CardProps<DepartmentModulars>) {
  // The whole group is handed over, as the list screen takes status, count and modulars from it
  // and does not fetch them. A count of exactly 0 turns detail off; a missing count does not.
  return (
    <ChatCard testID="DepartmentModSummaryCard">
      <ChatCard.Header title={joined(' ', deptName, 'Mods')} subTitle={phrase`Dept ${deptNumber}`} />
      <Rows of={statusList}>
        {(group, { isLast }) => (
          <ListItem
            title={group.status}
            itemRight={<Badge circle value={group.count} />}
            detail={group.count !== 0}
            bordered={!isLast}
            onPress={() => navigate('ModListScreen', { deptName, deptModStatus: group })}
          />
        )}
      </Rows>
    </ChatCard>
  );
}
DeptModSummary.messageType = ChatMessageTypes.DEPT_MOD_SUMMARY;
