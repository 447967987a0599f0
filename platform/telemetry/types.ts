export type TelemetryFields = Readonly<Record<string, string | number | boolean | object | null | undefined>>;

/** Nothing here ever fails or holds up its caller. Values are sent as texts, lists and records as JSON. */
export interface Telemetry {
  logEvent(appName: string, eventName: string, params?: TelemetryFields): void;
  logScreenView(routeName: string): void;
  logNonFatal(appName: string, error: { readonly message?: string; readonly stack?: string }): void;
  logCrashEvent(appName: string, event: string): void;
  setUserId(id: string): void;
  setUserProperty(key: string, value: string): void;
  setUserProperties(fields: TelemetryFields): void;
  setCrashAttribute(key: string, value: string): void;
  setCrashAttributes(fields: TelemetryFields): void;
}
