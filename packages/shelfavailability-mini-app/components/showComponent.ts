/*
 * Gives the component or the fallback; an omitted condition counts as false.
 */
import type { ReactNode } from 'react';

export const showComponent = (condition = false, component?: ReactNode, fallback: ReactNode = null) =>
  condition ? component : fallback;
