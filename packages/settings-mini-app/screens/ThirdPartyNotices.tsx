import { useLanguage } from '@velmora/texts';
import { DocumentView } from '../components/DocumentView';
import { withErrorFallback } from '../components/withErrorFallback';
import { thirdPartyNoticesHtml } from '../documents/thirdPartyNotices';
import { useTexts } from '../texts';

function Notices() {
  const t = useTexts();
  const language = useLanguage();
  return (
    <DocumentView
      html={thirdPartyNoticesHtml(t('thirdPartyIntroduction'), language)}
      title={t('screenTitle.3rd_party_notices')}
      testID="web-view-thirdParty"
      loaderTestID="third_party_loader"
      loadedMessage="third party notices page loaded"
    />
  );
}

export const ThirdPartyNotices = withErrorFallback(Notices, {
  event: 'third_party_notices_settings_menu_crashed',
});
