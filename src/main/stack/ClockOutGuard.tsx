/*
 * Shows a notice in place of a tool while the store says that the user is clocked out.
 * `withClockOutGuard` wraps the tool in a component that passes its props on.
 */
import { getIsClockedOut, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { ClockOutOverlay } from '@velmora/ui-components';
import { WindowsFirst } from '@velmora/xnr-shared-components/WindowsFirst';
import type { ComponentType, ReactElement } from 'react';
import { useTexts } from '../../texts';

function ClockOutGuard({ appName, children }: { readonly appName: string; readonly children: ReactElement }) {
  const t = useTexts();
  // The tool is not rendered while this is true, so clocking out with a tool open unmounts it and
  // drops its local state.
  const isClockedOut = useSelector(getIsClockedOut);
  return (
    <WindowsFirst>
      {isClockedOut ? (
        <ClockOutOverlay
          title={t('clockOutGuard.title')}
          content={`${t('clockOutGuard.content')} ${appName}`}
          buttonTitle={t('clockOutGuard.action')}
          onButtonPress={() => navigate('tabs', { screen: 'home' })}
        />
      ) : (
        children
      )}
    </WindowsFirst>
  );
}

/** Using a store tool is work, and nobody may work off the clock. */
export function withClockOutGuard<Props extends object>(Tool: ComponentType<Props>, appName: string) {
  // Call the wrapper outside rendering: each call makes a new component type, which React would
  // mount afresh.
  return function GuardedTool(props: Props) {
    return (
      <ClockOutGuard appName={appName}>
        <Tool {...props} />
      </ClockOutGuard>
    );
  };
}
