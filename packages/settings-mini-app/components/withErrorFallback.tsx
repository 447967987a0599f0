/*
 * Wraps a screen in a React error boundary. When rendering the screen throws, the boundary
 * switches to a translated warning and then reports the error. Boundaries catch what is thrown
 * while rendering and in lifecycle methods and effects, not in event handlers or in promises, so
 * those need handling of their own.
 */
import { errorMessage } from '@velmora/logger';
import { Component, type ComponentType } from 'react';
import { logEvent, logger } from '../services/reporting';
import { useTexts } from '../texts';
import { WarningMessage } from './WarningMessage';

/**
 * A function component of its own because useTexts is a hook, which the class below cannot call.
 */
function ErrorFallback() {
  const t = useTexts();
  return <WarningMessage msg={t('common.errorFallback')} iconSize={24} />;
}

/** A screen that cannot be rendered says so and is reported; the rest of the app goes on. */
export function withErrorFallback(
  Screen: ComponentType,
  report: { readonly event: string; readonly log?: string },
): ComponentType {
  // Each call makes a separate class with its own Screen and report. Call it at module level:
  // within a render it would yield a new component type each time and remount the screen.
  return class extends Component<object, { failed: boolean }> {
    state = { failed: false };

    /**
     * React calls this while rendering, so it must have no side effects; it only chooses the
     * fallback for the next render.
     */
    static getDerivedStateFromError() {
      return { failed: true };
    }

    /**
     * Runs once the fallback is in place, which is why reporting belongs here. The event is sent
     * for each caught error, the log entry only if the caller gave a text for it.
     */
    componentDidCatch(error: unknown) {
      if (report.log) logger.error(report.log, { message: errorMessage(error) });
      logEvent(report.event);
    }

    /**
     * `failed` is not set back, so the warning stays until the component is mounted anew. Screen
     * gets no props, so a wrapped screen must take its data from hooks.
     */
    render() {
      return this.state.failed ? <ErrorFallback /> : <Screen />;
    }
  };
}
