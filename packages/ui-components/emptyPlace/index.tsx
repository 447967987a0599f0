// Stands where a mini app will be. Remove this folder and its door with the last use.
import { useNavigation } from '@react-navigation/native';
import type { StackHeaderProps, StackNavigationOptions } from '@react-navigation/stack';
import { getIsImpersonated, useSelector } from '@velmora/global-store';
import type { TextKey } from '@velmora/texts';
import { Body, ColorScale, Subheader2 } from '@velmora/xnr-shared-components';
import { type ReactNode, useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FontIcon, Header, IndicatorBar } from '../index';
import { type enUS, useTexts } from './texts';

interface Props {
  readonly name: TextKey<typeof enUS.names>;
  /** What already works in this place. */
  readonly children?: ReactNode;
}

/** For a tab, whose header the shell draws. */
export function EmptyPlace({ name, children }: Props) {
  const t = useTexts();
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      {children}
      <View style={styles.notice}>
        <FontIcon name="rectangles" size={40} color={ColorScale.gray['80']} />
        <Subheader2 style={styles.text}>{t(`names.${name}`)}</Subheader2>
        <Body style={styles.text}>{t('notIncluded')}</Body>
      </View>
    </ScrollView>
  );
}

export function ImpersonationStrip() {
  const t = useTexts();
  return useSelector(getIsImpersonated) && <IndicatorBar title={t('impersonationMode')} />;
}

const renderHeader = (props: StackHeaderProps) => (
  <>
    <Header {...props} />
    <ImpersonationStrip />
  </>
);

/** A screen for a route of a stack, to which it adds a header with the way back. */
export function emptyPlace(name: Props['name'], children?: ReactNode) {
  return function EmptyScreen() {
    const navigation = useNavigation();
    const title = useTexts()(`names.${name}`);

    useLayoutEffect(() => {
      const setOptions = (options: StackNavigationOptions) => navigation.setOptions(options);
      setOptions({ title, headerShown: true, header: renderHeader });
      return () => setOptions({ headerShown: false });
    }, [navigation, title]);

    return <EmptyPlace name={name}>{children}</EmptyPlace>;
  };
}

const styles = StyleSheet.create({
  screen: { backgroundColor: ColorScale.gray['5'] },
  content: { flexGrow: 1, padding: 16 },
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  text: { textAlign: 'center' },
});
