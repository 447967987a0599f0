import { apiInstance, type MetricsApi } from './metricsApi';

export const LAYOUT_AND_DEPARTMENTS = 'metricsConfig';

/** Apart from the cards' entities, which only those download who see the cards. */
export const configApi = {
  apiInstance,
  requestEntities: {
    [LAYOUT_AND_DEPARTMENTS]: {
      path: 'v1/config/employeeStatus/{employeeStatus}',
      queryParams: ['appVersion', 'fields'],
      eventPrefix: 'layout',
      method: 'GET',
      basePathKey: 'multi-instance',
    },
  },
} satisfies MetricsApi;
