/*
 * Renders one modular as a list row with its status, a badge if it is late, and a line for each
 * week that is known. categoryTitle builds the matching heading and is shared with the screens
 * that show a modular.
 */
import { Badge } from '../../components/Badge';
import { ListItem, type ListItemProps } from '../../components/ListItem';
import { Text } from '../../components/Text';
import { joined } from '../../format/words';
import type { ModularEntry } from '../../model/modulars';
import { Colors } from '../../theme';

export const categoryTitle = ({ categoryNbr, categoryName }: Partial<ModularEntry>) =>
  joined(' - ', categoryNbr, categoryName);

/**
 * A week of 0 is treated like a missing one and gives no line.
 */
const weekLine = (label: string, week?: number) =>
  week ? <Text size="small">{`${label} ${week}`}</Text> : null;

/**
 * The caller's props are spread after the defaults and so win: the list screen replaces the status
 * title with the category, while the category summary leaves the status in place.
 */
export const ModularDetailItem = ({
  modular,
  ...row
}: ListItemProps & { readonly modular: ModularEntry }) => (
  <ListItem
    detail
    title={modular.status}
    itemRight={
      modular.late ? (
        <Badge
          value="Late"
          containerStyle={{ backgroundColor: Colors.redF9 }}
          textStyle={{ color: Colors.black }}
        />
      ) : null
    }
    {...row}
  >
    {weekLine('Week', modular.setWeek)}
    {weekLine('Effective: Week', modular.effectiveWeek)}
    {weekLine('Discontinue: Week', modular.discontinueWeek)}
  </ListItem>
);
