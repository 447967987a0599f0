/*
 * Shows who the user is: avatar, name, hire date and QIN number, with the shortcuts below. All of
 * it comes from the store, and the hire date also depends on the current language. Copying the
 * number is the one action handled here; the parent is told of its success and shows the
 * confirmation.
 */
import { getIsClockedIn, UserSelectors, useSelector } from '@velmora/global-store';
import { clipboard } from '@velmora/platform/clipboard';
import { useLanguage } from '@velmora/texts';
import { Body, ColorScale, SolidCard, Title } from '@velmora/xnr-shared-components';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { logEvent } from '../services/reporting';
import { getHireDate, getQinNumber } from '../state/selectors';
import { useTexts } from '../texts';
import { AVATAR_SIZE, Avatar } from './Avatar';
import { Shortcuts } from './Shortcuts';
import { TextLink } from './TextLink';

interface ProfileCardProps {
  readonly style?: StyleProp<ViewStyle>;
  /**
   * Called only once the clipboard has reported success, so a failed copy brings no confirmation.
   */
  readonly onCopied: () => void;
}

export function ProfileCard({ style, onCopied }: ProfileCardProps) {
  const t = useTexts();
  const language = useLanguage();
  const name = useSelector(UserSelectors.getUserName);
  const initials = useSelector(UserSelectors.getUserInitials);
  const isClockedIn = useSelector(getIsClockedIn);
  // The language is an argument of the selector, so the date is formatted anew when the language
  // changes.
  const hireDate = useSelector(state => getHireDate(state, language));
  // Without a valid number the row still shows, as a bare "QIN#".
  const qin = useSelector(getQinNumber) ?? '';

  // The tap is logged before the check, so it counts even when there is no number to copy.
  async function copy() {
    logEvent('qinNumberCopyBtnTapped');
    if (qin && (await clipboard.setString(qin))) onCopied();
  }

  return (
    <SolidCard color="white" elevation={1} contentInset="none" style={[styles.card, style]}>
      <View style={styles.information}>
        <Avatar initials={initials} isClockedIn={isClockedIn} />
        <Title role="heading" style={styles.centred}>
          {name}
        </Title>
        <View style={styles.bar} />
        <Body style={styles.centred}>
          {hireDate ? t('profile.hiredDate', { hireDate }) : t('emptyState')}
        </Body>
        <View style={styles.number}>
          <Body selectable>{`QIN# ${qin}`}</Body>
          <TextLink testID="copyQin" onPress={copy}>
            {t('profile.copy')}
          </TextLink>
        </View>
      </View>
      <Shortcuts />
    </SolidCard>
  );
}

/**
 * The negative margin raises the avatar 30 above the card's top edge. The card's own top margin of
 * 35 makes room for that and leaves 5 free.
 */
const styles = StyleSheet.create({
  card: { marginTop: 35, borderRadius: 8 },
  information: {
    alignItems: 'center',
    gap: 8,
    marginTop: -AVATAR_SIZE / 2,
    paddingHorizontal: 16,
    paddingBottom: 16,
  },
  centred: { maxWidth: '100%', textAlign: 'center' },
  bar: { width: 32, height: 4, marginBottom: 4, backgroundColor: ColorScale.glimmet[100] },
  number: { flexDirection: 'row', gap: 12 },
});
