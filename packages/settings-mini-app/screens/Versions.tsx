import { useSelector } from '@velmora/global-store';
import { SpinnerCover } from '@velmora/xnr-shared-components';
import { SectionList } from 'react-native';
import { Separator } from '../components/Separator';
import { VersionRow } from '../components/VersionRow';
import { WarningMessage } from '../components/WarningMessage';
import { withErrorFallback } from '../components/withErrorFallback';
import { useTexts } from '../texts';

function VersionList() {
  const t = useTexts();
  const { loaded, error, data } = useSelector(state => state.versions);

  if (!loaded && !error) return <SpinnerCover testID="indicator" />;
  if (error || !data) return <WarningMessage msg={t('versionWarning')} testID="version_warn" />;

  return (
    <SectionList
      testID="section-list"
      tabIndex={0}
      sections={data}
      keyExtractor={(row, position) => `${row.title}${position}`}
      renderSectionHeader={({ section }) => <VersionRow version={section} header />}
      renderItem={({ item }) => <VersionRow version={item} />}
      renderSectionFooter={() => <Separator />}
      ItemSeparatorComponent={Separator}
      showsVerticalScrollIndicator={false}
    />
  );
}

export const Versions = withErrorFallback(VersionList, { event: 'versions_settings_menu_crashed' });
