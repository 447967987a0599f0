import { isApiResponseError } from '../shared/logging';

/** The punch service's reason for a refusal, in keys of our texts. */
interface ClockError {
  readonly headerText: string;
  readonly bodyText1: string;
  readonly minutes?: number;
  readonly bodyText2?: string;
}

export function readClockError(error: unknown): ClockError | undefined {
  try {
    return isApiResponseError(error) ? JSON.parse(error.request.response).clockError : undefined;
  } catch {
    return undefined;
  }
}
