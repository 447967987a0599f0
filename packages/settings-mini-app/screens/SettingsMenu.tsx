import { localeActions, useDispatch, useSelector } from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { MenuRow } from '../components/MenuRow';
import { getLanguages } from '../state/languages';
import { getMenuItems } from '../state/menu';
import { useTexts } from '../texts';
import { openMenuItem } from '../workflows/openMenuItem';

export function SettingsMenu() {
  const t = useTexts();
  const dispatch = useDispatch();
  const items = useSelector(getMenuItems);
  const language = useLanguage();
  const languageCode = useSelector(getLanguages).find(({ locale }) => locale === language)?.code;

  useEffect(() => {
    if (languageCode) localeActions.localeConfigSuccess({ language, languageCode });
  }, [language, languageCode]);

  return (
    <ScrollView>
      {items.map(item => (
        <MenuRow
          key={item.id}
          title={t(`mainScreen.${item.id}`)}
          primaryIcon={item.primaryIcon}
          secondaryIcon={item.secondaryIcon}
          onPress={() => dispatch(openMenuItem(item))}
        />
      ))}
    </ScrollView>
  );
}
