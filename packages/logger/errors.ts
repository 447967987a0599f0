/** The message of whatever was thrown. */
export function errorMessage(error: unknown): string {
  const message = (error as { message?: unknown } | null | undefined)?.message;
  return typeof message === 'string' ? message : String(error);
}

/** The fields that a log line gives of a failure. */
export const describeError = (error: unknown) => ({
  message: errorMessage(error),
  stack: error instanceof Error ? error.stack : undefined,
});
