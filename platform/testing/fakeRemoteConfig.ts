import type { AppConfigManager, ConfigChange, ConfigRequest, ConfigSections } from '../remoteConfig/types';

export { getValue, setDefaults } from '../remoteConfig/remoteValues';

type Answer = ConfigSections | ((request: ConfigRequest) => ConfigSections | Promise<ConfigSections>);

const factorySettings = () => ({
  /** What a fetch gives. A function may also wait or throw. */
  sections: {} as Answer,
  /** What the device kept from an earlier launch. */
  stored: undefined as ConfigSections | undefined,
  requests: [] as ConfigRequest[],
});

/** The remote configuration of a unit test. Its listeners stay from test to test, as workflows do. */
export const fakeRemoteConfig = {
  ...factorySettings(),
  listeners: new Map<string, { request: ConfigRequest; listener(change: ConfigChange<never>): void }>(),

  /** Reports a change to the listener under that key. */
  push(key: string, change: Partial<ConfigChange> = {}) {
    const whole = { configs: {}, changeUpdateTime: Date.now(), ...change };
    fakeRemoteConfig.listeners.get(key)?.listener(whole as ConfigChange<never>);
  },

  reset() {
    Object.assign(fakeRemoteConfig, factorySettings());
  },
};

export const AppConfig: AppConfigManager = {
  async initialize() {},
  async fetchAppConfig(request) {
    const { sections, requests } = fakeRemoteConfig;
    requests.push(request);
    return (typeof sections === 'function' ? await sections(request) : sections) as never;
  },
  recallAppConfig: async () => fakeRemoteConfig.stored as never,
  addAppConfigListener: (key, request, listener) =>
    void fakeRemoteConfig.listeners.set(key, { request, listener }),
  removeAppConfigListener: key => void fakeRemoteConfig.listeners.delete(key),
};
