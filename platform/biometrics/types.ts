export type BiometryType = 'TouchID' | 'FaceID' | 'Biometrics';

export interface SensorAvailability {
  readonly available: boolean;
  readonly biometryType?: BiometryType;
  /**
   * On iOS a text that holds "Code=-6" (not allowed for this app, or no sensor) or "Code=-7" (nobody enrolled);
   * elsewhere "BIOMETRIC_ERROR_NO_HARDWARE" or "BIOMETRIC_ERROR_NONE_ENROLLED".
   */
  readonly error?: string;
}

export interface Biometrics {
  isSensorAvailable(): Promise<SensorAvailability>;
  simplePrompt(options: {
    readonly promptMessage: string;
    readonly cancelLabel: string;
  }): Promise<{ readonly success: boolean }>;
}
