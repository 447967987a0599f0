/*
 * Builds the sales cards for a department and for the whole store as rows of FiguresCard. Both
 * take their header times from the shared Period fields and compare this year (TY) with last year
 * (LY). Amounts pass through the dollar helpers, while getPercentRowDetail is spread into the
 * percentage rows after their label. The store card also picks its set of amount rows by time
 * range.
 */
import { TimeRange } from '../../constants';
import type { Figure } from '../../format/numbers';
import { joined } from '../../format/words';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { FiguresCard } from './FiguresCard';
import { dollars, dollarsUnlessZero, getPercentRowDetail } from './figures';

interface Period {
  readonly formattedTimeRange?: string;
  /** The period's name within a label. */
  readonly cardTimeRange?: string;
  /**
   * Goes to FiguresCard unchanged, as does formattedTimeRange; no time is converted here.
   */
  readonly lastUpdatedTimeUTC?: string;
}

type Figures<Name extends string> = Readonly<Partial<Record<Name, Figure>>>;

interface DepartmentSales extends Period {
  readonly deptNbr: number;
  readonly deptName?: string;
  readonly sales?: Figures<'salesTY' | 'salesLY' | 'compSalesPct'>;
}

export function DeptSales({ message }: CardProps<DepartmentSales>) {
  // sales may be missing altogether, hence the optional reads below: the card keeps its three rows
  // and the helpers receive undefined.
  const { cardTimeRange, sales } = message;
  return (
    <FiguresCard
      testID="DepartmentSalesCard"
      title={joined(' ', 'Dept.', message.deptNbr, 'sales')}
      subTitle={message.deptName || 'Dept'}
      period={message.formattedTimeRange}
      updated={message.lastUpdatedTimeUTC}
      rows={[
        { label: joined(' ', cardTimeRange, 'TY'), value: dollarsUnlessZero(sales?.salesTY) },
        { label: joined(' ', cardTimeRange, 'LY'), value: dollarsUnlessZero(sales?.salesLY) },
        { label: 'TY from LY', ...getPercentRowDetail(sales?.compSalesPct) },
      ]}
    />
  );
}
DeptSales.messageType = ChatMessageTypes.DEPT_SALES_CARD;

interface StoreSales extends Period {
  readonly timeRange?: string;
  readonly data?: Figures<
    'salesTY' | 'salesLY' | 'salesLYEndOfDay' | 'planTY' | 'compSalesPct' | 'indexToPlan'
  >;
}

export function StoreSalesCard({ message }: CardProps<StoreSales>) {
  const { cardTimeRange } = message;
  // An empty object stands in for missing data, so each figure reads as undefined and the rows are
  // still built.
  const data = message.data ?? {};
  // Today gets four rows, as last year is given both up to the hour and to the end of day. Other
  // ranges get three, with cardTimeRange put into the labels: 'Week' would lead to 'Week this year
  // (TY)'. The two percentage rows follow in either case.
  const amounts =
    message.timeRange === TimeRange.TDY
      ? [
          { label: 'Today', value: dollars(data.salesTY) },
          { label: 'LY to hour', value: dollars(data.salesLY) },
          { label: 'LY to EoD', value: dollarsUnlessZero(data.salesLYEndOfDay) },
          { label: 'Plan', value: dollars(data.planTY) },
        ]
      : [
          { label: joined(' ', cardTimeRange, 'this year (TY)'), value: dollars(data.salesTY) },
          { label: joined(' ', cardTimeRange, 'last year (LY)'), value: dollars(data.salesLY) },
          { label: joined(' ', cardTimeRange, 'plan'), value: dollars(data.planTY) },
        ];
  return (
    <FiguresCard
      testID="StoreSalesCard"
      title="Sales"
      subTitle="Total store"
      period={message.formattedTimeRange}
      updated={message.lastUpdatedTimeUTC}
      rows={[
        ...amounts,
        { label: 'Comp percentage', ...getPercentRowDetail(data.compSalesPct) },
        { label: 'Index To Plan', ...getPercentRowDetail(data.indexToPlan) },
      ]}
    />
  );
}
StoreSalesCard.messageType = ChatMessageTypes.STORE_SALES_CARD;
