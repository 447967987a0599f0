import { errorMessage, logger } from '@velmora/logger';
import { Component, type ReactElement } from 'react';
import { UnavailableScreen } from './UnavailableScreen';

/** Services send what no screen expects. A screen that cannot be rendered says so, and the rest of the app goes on. */
export class ScreenGuard extends Component<{ readonly children: ReactElement }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch(error: unknown) {
    logger.error('A screen could not be rendered', { message: errorMessage(error) });
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    // The home tab itself stays when the notice leads there.
    return <UnavailableScreen reason="broken" onLeave={() => this.setState({ hasFailed: false })} />;
  }
}
