export const SectionType = { MainHeader: 1, SubHeader: 2, Paragraph: 3, PartialParagraph: 4 } as const;
export const MessageType = { Text: 1, Epoch: 2, Hyperlink: 3 } as const;

/** A piece of what version 2 of the service has the associate read. */
export interface WorkflowMessage {
  readonly order: number;
  readonly section: number;
  readonly type: number;
  readonly text: string;
}

export interface Associate {
  readonly firstName?: string;
  readonly lastName?: string;
  readonly type?: string;
}

/** The last assessment as the service gave it, in the fields of either version. Times without an offset are UTC. */
export interface RiskAssessmentSummary {
  // Version 1
  readonly lastAssessment?: {
    readonly riskLevel?: number | null;
    readonly dateCreated?: string;
    readonly returnDate?: string;
  } | null;
  readonly associate?: Associate;
  readonly assessmentId?: string;

  // Version 2
  readonly assessmentOutcome?: {
    readonly atRisk?: boolean | null;
    /** Milliseconds since the epoch. */
    readonly returnDate?: number | string;
    readonly resultMessage?: readonly WorkflowMessage[];
    readonly generalGuidelines?: readonly WorkflowMessage[];
  } | null;
  readonly submittedOn?: string;
  readonly userDetails?: Associate;
}
