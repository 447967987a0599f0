import type { ReactNode } from 'react';
import { AlternatingColorList, type DataPoint } from '../../components/AlternatingColorList';
import { ChatCard } from '../../components/ChatCard';
import { toLocalTimeFromNow } from '../../format/dates';

interface Props {
  readonly testID: string;
  readonly title?: string;
  readonly subTitle?: string;
  readonly period?: string;
  /** When the figures were taken, in UTC. */
  readonly updated?: string;
  readonly rows?: readonly DataPoint[];
  /** A body other than rows. */
  readonly children?: ReactNode;
}

/** What most metric cards are: a header with the period and the age of the figures, over striped rows. */
export const FiguresCard = ({ testID, title, subTitle, period, updated, rows, children }: Props) => (
  <ChatCard testID={testID}>
    <ChatCard.Header
      title={title}
      subTitle={subTitle}
      headerCallout={period}
      subheaderCallout={toLocalTimeFromNow(updated)}
    />
    <ChatCard.Body>{rows ? <AlternatingColorList data={rows} /> : children}</ChatCard.Body>
  </ChatCard>
);
