/** For whom the remote configuration is asked. */
export interface ConfigRequest {
  readonly appId: string;
  /** Environment, country and division: "dev/US/1". */
  readonly scope: string;
  readonly params: Readonly<Record<string, string | undefined>>;
}
