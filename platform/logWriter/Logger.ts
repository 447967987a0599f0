/*
 * Turns log calls into records and hands them to an outbox that a logger shares with its clones. A
 * call passes the level check first; the record then takes the collector's index, the session and
 * the user information as they are at that moment. Those settings, made on one logger, therefore
 * show in the records of its whole family, while the id and the level policy belong to a single
 * logger.
 */
import { createOutbox } from '../outbox';
import { type CollectorConfig, ELevel, type LevelPolicy, type LogFields, type UserInfo } from './types';

const LEVELS: readonly ELevel[] = [ELevel.DEBUG, ELevel.INFO, ELevel.WARN, ELevel.ERROR];

/** What a logger shares with all its clones. */
function createFamily() {
  // The outbox asks for the address at each attempt, so records written before `setConfig` are
  // held, up to its limit, and not lost.
  const family = {
    collector: undefined as CollectorConfig | undefined,
    session: undefined as string | undefined,
    userInfo: {} as UserInfo,
    outbox: createOutbox((): string | undefined => family.collector?.url),
  };
  return family;
}

export class Logger {
  private family = createFamily();
  private parent?: Logger;
  private id?: string;
  private policy?: LevelPolicy;

  setConfig(config: CollectorConfig) {
    this.family.collector = config;
  }

  setSessionInfo(session: string) {
    this.family.session = session;
  }

  /** A clone follows its parent's policy until it is given one of its own. */
  setLogLevel(policy: LevelPolicy) {
    this.policy = policy;
  }

  /** Merges; a field set to no value is left out of later records. */
  setUserInfo(fields: UserInfo) {
    this.family.userInfo = { ...this.family.userInfo, ...fields };
  }

  clone(_config: Readonly<Record<string, never>>, { id }: { readonly id: string }): Logger {
    const clone = new Logger();
    clone.family = this.family;
    clone.parent = this;
    clone.id = id;
    return clone;
  }

  debug(message: string, fields?: LogFields) {
    this.write(ELevel.DEBUG, message, fields);
  }

  info(message: string, fields?: LogFields) {
    this.write(ELevel.INFO, message, fields);
  }

  warn(message: string, fields?: LogFields) {
    this.write(ELevel.WARN, message, fields);
  }

  error(message: string, fields?: LogFields) {
    this.write(ELevel.ERROR, message, fields);
  }

  private effectiveLevel(): ELevel {
    // Without a policy of its own a clone asks its parent at each write; when no ancestor has one,
    // DEBUG lets everything through.
    if (!this.policy) return this.parent?.effectiveLevel() ?? ELevel.DEBUG;
    const matching = this.policy.overrides?.filter(({ key, value }) => this.family.userInfo[key] === value);
    return matching?.at(-1)?.level ?? this.policy.defaultLevel;
  }

  private write(level: ELevel, message: string, fields: LogFields = {}) {
    // The position in LEVELS decides: under a policy of WARN (2), INFO (1) is dropped and WARN
    // itself is written.
    if (LEVELS.indexOf(level) < LEVELS.indexOf(this.effectiveLevel())) return;
    const { collector, session, userInfo, outbox } = this.family;
    outbox.add({
      index: collector?.index,
      time: new Date().toISOString(),
      level,
      id: this.id,
      message,
      fields: typeof fields === 'string' ? { detail: fields } : fields,
      session,
      userInfo,
    });
  }
}
