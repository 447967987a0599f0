import { Component, type ErrorInfo } from 'react';
import { FallbackMessageCard } from '../cards/notices/RetryCards';
import type { CardProps, ChatMessage } from '../model/messages';
import { logGeneralError } from '../services/reporting';
import { getChatMessageComponent } from './registry';

type Props = CardProps<ChatMessage>;

/** One message. A card that cannot show what the service sent makes way for a notice, and the list goes on. */
export class MessageRow extends Component<Props, { readonly failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  shouldComponentUpdate({ message }: Props, { failed }: this['state']) {
    return message.id !== this.props.message.id || failed !== this.state.failed;
  }

  componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    logGeneralError('Chat message render failure', error, { stackTrace: componentStack ?? undefined });
  }

  render() {
    const { message } = this.props;
    const Card = this.state.failed ? FallbackMessageCard : getChatMessageComponent(message.type);
    return <Card message={message} />;
  }
}
