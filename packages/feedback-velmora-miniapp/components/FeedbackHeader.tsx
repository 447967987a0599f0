/*
 * Passes the stack's header props to the shared mini app header, together with a translated
 * impersonation title.
 */
import type { StackHeaderProps } from '@react-navigation/stack';
import { MiniAppHeader } from '@velmora/ui-components/miniAppHeader';
import { useTexts } from '../texts';

export function FeedbackHeader(props: StackHeaderProps) {
  const t = useTexts();
  return <MiniAppHeader {...props} impersonationTitle={t('common.impersonation')} />;
}
