/** Where a request for time off or a swap stands. */
export const RequestStatus = {
  pending: 'pending',
  approved: 'approved',
  rejected: 'rejected',
  cancelled: 'cancelled',
  failed: 'failed',
} as const;
export type RequestStatus = keyof typeof RequestStatus;
