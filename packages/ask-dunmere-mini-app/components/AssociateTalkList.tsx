/*
 * Shows each associate as a bordered row with a presence mark, name, job and shift hours, or a
 * short notice when there are none. The data is only displayed: order and selection are the
 * caller's, and presence has just two states here, since clockedIn is a flag and a missing one
 * counts as clocked out.
 */
import { View, type ViewProps } from 'react-native';
import { timeSpan } from '../format/shifts';
import { PresenceTypes, type ScheduledAssociate } from '../model/people';
import { layout } from '../theme';
import { ClockedInIndicator } from './ClockedInIndicator';
import { Empty } from './Empty';
import { boldTitle, ListItem } from './ListItem';
import { Text } from './Text';

interface Props extends ViewProps {
  /**
   * Each userId must occur once, as it is the row's key.
   */
  readonly associates: readonly ScheduledAssociate[];
}

/** Associates with their presence and their hours. */
export const AssociateTalkList = ({ associates, ...others }: Props) => (
  <View {...others}>
    {associates.length === 0 && <Empty emptyMsg="No matching associates." style={layout.boxed} />}
    {associates.map(({ userId, fullName, jobDesc, schedStartTime, schedEndTime, clockedIn }) => (
      <ListItem
        key={userId}
        title={fullName}
        titleStyle={boldTitle}
        itemLeft={
          <ClockedInIndicator presence={clockedIn ? PresenceTypes.ClockedIn : PresenceTypes.ClockedOut} />
        }
        bordered
      >
        <Text size="small">{jobDesc}</Text>
        <Text size="small">{timeSpan(schedStartTime, schedEndTime)}</Text>
      </ListItem>
    ))}
  </View>
);
