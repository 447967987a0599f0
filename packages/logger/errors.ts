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

/** The fields that a log line gives of a failed request. Never log the error whole: it holds headers and bodies. */
export function describeFailure(error: unknown) {
  const { code, response } = (error ?? {}) as { code?: string | number; response?: { status?: number } };
  return { message: errorMessage(error), status: response?.status, code };
}
