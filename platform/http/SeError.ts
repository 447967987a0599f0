export const NetworkErrorCodes = {
  timeoutError: 'Request timed out',
  networkError: 'Network connectivity failed',
  unknownError: 'Unknown client error',
} as const;

/** The texts of the error names that the store services send. */
export const BackendErrorCodes: Readonly<Record<string, string | undefined>> = {
  SL000: 'Unknown issue',
  SL001: 'Internal processing error',
  SL100: 'External call network failed',
  SL101: 'External call returned unsuccessful response',
  SL102: 'External call object mapping failed',
  SL103: 'External call timed out',
  SL104: 'SSL handshake issue',
  SL200: 'Database call failure',
  SL300: 'Call to QORV failed',
  UL100: 'Input parameters are incorrect',
  UL101: "Uri provided doesn't match endpoints",
};

/** A failed service call as screens and logs read it. */
export class SeError extends Error {
  override name = 'SeError';
  /** One of the texts above, when one applies. */
  readonly errorMap: string | null;
  /** The failure was on the device's side: no usable answer came. */
  isClientError = false;
  rawError?: unknown;

  constructor(message: string, errorMap: string | null = null) {
    super(message);
    this.errorMap = errorMap;
  }

  setIsClientError(isClientError = true) {
    this.isClientError = isClientError;
    return this;
  }

  setRawError(rawError: unknown) {
    this.rawError = rawError;
    return this;
  }
}
