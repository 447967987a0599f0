/*
 * Lists shifts as rows of an icon, a description and a time, by passing the output of
 * `getShiftRows` to an `AlternatingColorList`.
 */
import { getShiftRows, type ShiftRow } from '../format/shifts';
import type { ShiftLine } from '../model/people';
import { layout, Metrics } from '../theme';
import { AlternatingColorList, type AlternatingColorListProps } from './AlternatingColorList';
import { Icon } from './Icon';
import { Text } from './Text';

/**
 * The key is the position, so inserting a row shifts the keys of those after it.
 */
export const keyExtractor = (_row: ShiftRow, index: number) => String(index);

export const renderRow = ({ desc, time, isMeal }: ShiftRow) => (
  <>
    <Icon icon={isMeal ? 'meal' : 'ClockIcon'} size={Metrics.icons.xxtiny} />
    <Text numberOfLines={1} style={layout.fill}>
      {desc}
    </Text>
    <Text>{time}</Text>
  </>
);

interface Props extends Partial<AlternatingColorListProps<ShiftRow>> {
  readonly shifts: readonly ShiftLine[];
}

/**
 * `others` comes last, so a caller can replace each default set here, even `data`.
 */
export const ShiftList = ({ shifts, ...others }: Props) => (
  <AlternatingColorList
    alternate={false}
    data={getShiftRows(shifts)}
    keyExtractor={keyExtractor}
    renderRowContent={renderRow}
    {...others}
  />
);
