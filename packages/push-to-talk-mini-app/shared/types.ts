import type { PttEvents, VoiceMessageMetadata } from '@velmora/platform/walkieTalkie';

export type { VoiceMessageMetadata };

/** One entry of the roster. */
export interface PttAssociate {
  /** The base id: lower case, without the store's suffix. */
  readonly userId: string;
  readonly qin?: string | number;
  readonly clockedIn?: boolean;
  readonly isAtMeal?: boolean;
  readonly essentialData?: {
    readonly fullName?: string;
    /** One of `ImPresenceEnum`, or whatever the directory says. */
    readonly imStatus?: string | null;
    readonly jobDesc?: string | null;
  };
  readonly groups?: readonly number[];
  readonly isSpeaking?: boolean;
  /** Such as "9:00am"; empty without a shift. */
  readonly schedStartTime?: string;
  readonly schedEndTime?: string;
  readonly punch?: { readonly clockStatus: number | null; readonly lastPunchType: number | null };
  readonly payType?: string;
  /** Only in the user's own entry. */
  readonly isInRoster?: boolean;
}

/** One associate as the directory gives them. */
export interface DirectoryAssociate {
  readonly userId?: string;
  readonly qin?: string | number;
  readonly firstName?: string;
  readonly lastName?: string;
  readonly preferredFirstName?: string | null;
  readonly preferredMiddleName?: string | null;
  readonly preferredLastName?: string | null;
  readonly payType?: string;
  readonly employmentStatus?: string;
  readonly jobCategoryCodeDesc?: string | null;
  readonly imPresence?: {
    readonly status?: string | null;
    readonly groups?: readonly number[] | null;
  } | null;
  readonly punch?: Partial<Record<'clockStatus' | 'lastPunchType', string | number | null>> | null;
  readonly schedule?: readonly { readonly startTime?: string; readonly endTime?: string }[] | null;
}

export interface PttGroup {
  readonly groupId: number;
  readonly groupName: string;
  readonly groupImageUrl?: string;
  readonly sortOrder?: number;
  /** The group of the whole store, which nobody joins or leaves. */
  readonly isStoreGroup?: boolean;
  /** Added by the screens. */
  readonly clockedCount?: number;
}

/** Whom a talk dialog is for: one of the two. */
export interface TalkTarget {
  readonly associate?: PttAssociate;
  readonly group?: PttGroup;
}

export interface PttConversation {
  readonly associate?: PttAssociate;
  readonly groupInfo?: PttGroup;
  /** How it was opened, for telemetry. */
  readonly initType: string;
}

export type ReceivedTalk = PttEvents['receivedConversation'];

export interface RecentConversation {
  readonly associateUserId: string;
  readonly groupId?: number;
  /** Seconds since the epoch. */
  readonly timestamp: number;
}

export interface PttTalkNotification {
  readonly id?: string;
  readonly category: string;
  readonly key: string;
  /** Seconds since the epoch. */
  readonly timestamp: number;
  readonly conversation: PttConversation;
}

/** The user's own record at the presence service. */
export interface PttPresence {
  readonly userId: string;
  readonly imPresence: string;
  readonly lastPresenceChangeDate: Date | null;
  readonly groups: readonly number[];
  /** The service did not answer: the user may well be in groups. */
  readonly isAssumed?: boolean;
}

export interface PttVoiceMessage {
  readonly voiceMessageId: string;
  readonly fromUser: string;
  readonly toUser: string;
  readonly azureFilePath: string;
  readonly expiresAt: number;
  readonly createdAt: number | string;
  /** As the sender wrote it: any field may be missing or wrong. */
  readonly metadata?: Partial<Pick<VoiceMessageMetadata, 'uuid' | 'duration'>> | null;
  readonly isRead: boolean;
}

export interface ConverseTalkCardProps extends TalkTarget {
  /** Opens the talk, or leaves the group, as soon as the card is shown. */
  readonly autoOpen?: boolean;
  readonly isLeaveGroup?: boolean;
}
