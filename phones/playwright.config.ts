import { defineConfig } from '@playwright/test';
import type { PhoneOptions } from './support';

// The stores of the walks are there.
process.env.TZ = 'America/Chicago';

export default defineConfig<PhoneOptions>({
  testMatch: '**/*.walk.ts',
  outputDir: '../test-results/phones',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // Each step has a limit of its own.
  timeout: 300_000,
  expect: { timeout: 30_000 },
  reporter: 'list',
  projects: [
    { name: 'android', use: { system: 'android' } },
    { name: 'ios', use: { system: 'ios' } },
  ],
});
