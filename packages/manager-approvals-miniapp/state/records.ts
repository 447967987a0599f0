/*
 * Defines the records exchanged with the service and the small readers that take a title, the
 * actions or a choice out of them. The manager's choice lives inside the record's metadata, so the
 * same object serves for display, for choosing and for building the completion.
 */
import { entriesOf } from '@velmora/platform/http';
import { ITEM_DESCRIPTION, NO_ACTION } from '../constants';

export interface TypeSummary {
  readonly workType: string;
  readonly totalCount?: number;
  readonly lateCount?: number;
}

export interface DepartmentSummary {
  readonly department: number;
  readonly departmentName?: string;
  readonly totalManagerApprovalsCount: number;
}

export interface DepartmentSummaryList {
  readonly totalCount?: number;
  readonly departmentSummaries?: readonly DepartmentSummary[];
}

export interface InformationEntry {
  readonly key: string;
  readonly value: string | number;
  readonly styles?: readonly string[] | null;
}

export interface ApprovalRecord {
  readonly id: string;
  readonly gtin: number;
  readonly country: string;
  readonly store: string | number;
  readonly department: number;
  readonly subWorkType: string;
  /** A record without it is not shown. */
  readonly metadata?: {
    readonly information?: readonly InformationEntry[];
    readonly userInputOptions?: { readonly primaryActions?: { readonly actions?: readonly string[] } };
    /** The manager's choice. */
    readonly managerApprovalResult?: string | null;
  };
}

/**
 * What is sent back for a decided approval: `action` carries the choice, and `site` takes the
 * value of `store`.
 */
export interface CompletionRecord extends Pick<ApprovalRecord, 'id' | 'gtin' | 'country' | 'department'> {
  readonly action: string;
  readonly site: ApprovalRecord['store'];
  readonly approvedBy?: string;
}

export const informationOf = ({ metadata }: ApprovalRecord) => entriesOf(metadata?.information);
/**
 * Undefined when no entry has the description key.
 */
export const titleOf = (approval: ApprovalRecord) =>
  informationOf(approval).find(({ key }) => key === ITEM_DESCRIPTION)?.value;
/**
 * Takes undefined as well, so the result of a `find` can be passed straight in.
 */
export const actionsOf = (approval?: ApprovalRecord) =>
  entriesOf(approval?.metadata?.userInputOptions?.primaryActions?.actions);
/**
 * Null, undefined and missing metadata all come out as the same empty choice, which spares callers
 * three checks.
 */
export const choiceOf = (approval: ApprovalRecord) => approval.metadata?.managerApprovalResult ?? '';

/**
 * `NO_ACTION` counts as undecided, so such a record is neither submitted nor carried over a
 * reload.
 */
export const isChosen = (approval: ApprovalRecord) => !['', NO_ACTION].includes(choiceOf(approval));
