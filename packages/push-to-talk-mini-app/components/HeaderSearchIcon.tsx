import { navigate } from '@velmora/shared-navigation';
import { getValueForLanguage, useLanguage } from '@velmora/texts';
import { FontIcon } from '@velmora/ui-components';
import { Pressable, StyleSheet } from 'react-native';

const LABEL = { 'en-US': 'Search', 'es-MX': 'Buscar' };

export function HeaderSearchIcon() {
  const label = getValueForLanguage(LABEL, useLanguage());
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={() => navigate('PttSearchScreen')}
      style={styles.target}
    >
      <FontIcon name="search" size={24} color="white" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  target: { padding: 12 },
});
