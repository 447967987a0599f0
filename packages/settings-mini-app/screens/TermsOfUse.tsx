import { useLanguage } from '@velmora/texts';
import { DocumentView } from '../components/DocumentView';
import { withErrorFallback } from '../components/withErrorFallback';
import { termsOfUseHtml } from '../documents/termsOfUse';
import { useTexts } from '../texts';

function Terms() {
  const t = useTexts();
  const language = useLanguage();
  return (
    <DocumentView
      html={termsOfUseHtml(language)}
      title={t('screenTitle.terms_of_use')}
      testID="web-view-tnc"
      loaderTestID="terms_of_use_loader"
      loadedMessage="terms of use page loaded"
    />
  );
}

export const TermsOfUse = withErrorFallback(Terms, { event: 'terms_of_use_settings_menu_crashed' });
