export type PinFlow = 'CREATE' | 'ENTRY' | 'CHANGE';

export type BiometricKind = 'FaceID' | 'TouchID';

/** A new PIN is entered (0) and then confirmed (1). */
export type PinStep = 0 | 1;

export interface PinCreateError {
  readonly repeatingPin?: boolean;
  readonly sequentialPin?: boolean;
  readonly unMatchedPin?: boolean;
}

export interface LockScreenProps {
  readonly flow: PinFlow;
  readonly passcodeLength: number;
  readonly storedPin?: string | null;
  readonly totalAttemps: number;
  readonly biometric?: BiometricKind | null;
  readonly showBackArrow?: boolean;

  readonly headerTitle?: string;
  readonly title?: string;
  readonly subtitle?: string;
  readonly confirmTitle?: string;
  readonly confirmSubtitle?: string;
  readonly user?: string;
  readonly enterPinText?: string;
  readonly tryAgainText?: string;
  readonly forgotPinText?: string;
  readonly signOutText?: string;
  readonly nextButtonText?: string;
  readonly confirmButtonText?: string;

  /** The caller holds the error; the pad only asks for the flag to be set or cleared. */
  readonly error?: boolean;
  readonly errorMsg?: string;
  readonly setErrorState: (error: boolean) => void;

  readonly handlePinCreateError?: (error: PinCreateError) => void;
  readonly onPasscodeCreate?: (pin: string) => void;
  readonly onPasscodeMatch?: (matched: true) => void;
  /** The pad sets no limit itself: the count goes below 0. */
  readonly onRetry?: (attemptsLeft: number) => void;
  /** Gives (or resolves to) `true` when the sensor recognised the user. No other value counts. */
  readonly onBiometric: () => unknown;
  readonly forgotPinCallback?: () => void;
  readonly onSignOut?: () => void;
  readonly onBackArrowClick?: () => void;
}
