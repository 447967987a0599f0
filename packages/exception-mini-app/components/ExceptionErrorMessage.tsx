import { FontIcon } from '@velmora/ui-components';
import { PrimaryButton } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '../texts';
import { ScaledText, TitleText } from './ScaledText';

interface Props {
  readonly subtitle: string;
  /** With it the block has a button. */
  readonly ctaTitle?: string;
  readonly onPress?: () => void;
  readonly testID?: string;
}

export function ExceptionErrorMessage({ subtitle, ctaTitle, onPress, testID }: Props) {
  const t = useTexts();
  return (
    <View role="alert" style={styles.block} testID={testID}>
      <FontIcon name="warning" size={24} />
      <TitleText>{t('somethingWentWrong')}</TitleText>
      <ScaledText centered>{subtitle}</ScaledText>
      {ctaTitle ? (
        <PrimaryButton style={styles.button} onPress={onPress}>
          {ctaTitle}
        </PrimaryButton>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 8 },
  button: { alignSelf: 'center', minWidth: 160, marginTop: 12 },
});
