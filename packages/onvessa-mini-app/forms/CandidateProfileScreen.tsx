/*
 * Shows a candidate's own details, the job and the store, and lets the preferred name be edited in
 * a modal. Candidate and store data come from the global store through selectors; local state
 * holds just whether the modal is open and the latest outcome of a save. The modal reports that
 * outcome through `tell`, which puts a snackbar over the page until it hides itself.
 */
import { useSelector } from '@velmora/global-store';
import {
  Caption,
  Display2,
  LinkButton,
  MessageWarning,
  PencilIcon,
  Subheader,
  TransparentIconButton,
  WarningIcon,
} from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedSnackbar } from '../components/AnimatedSnackbar';
import { AccentBar, Band, Block, Heading, Page } from '../components/layout';
import { openLocationOnMap } from '../services/pages';
import { logEvent } from '../services/reporting';
import { displayNameOf, getCandidateData } from '../state/candidate';
import { capitalizeFirstLetter, formatStoreAddress, getStoreInfo } from '../state/storeInfo';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { PreferredNameModal } from './PreferredNameModal';

const Fact = ({ label, value }: { readonly label: string; readonly value: string }) => (
  <View>
    <Caption style={styles.label}>{label}</Caption>
    <Subheader selectable>{value}</Subheader>
  </View>
);

/**
 * Without an address the warning takes the place of the store link, so `openDirections` can be
 * reached only when there is one. The phone number is checked separately and may appear under the
 * warning. The conditions end in `null` instead of using `&&`, which would put an empty string
 * straight into a `View`, where React Native allows no bare text.
 */
function Site() {
  const t = useTexts();
  const { siteId, name, address, location, phone } = useSelector(getStoreInfo);

  function openDirections() {
    openLocationOnMap(location);
    logEvent('profile_location_clicked');
  }

  return (
    <Block>
      <Heading>{t('profileData.siteText')}</Heading>
      {address ? (
        <View style={styles.address}>
          <LinkButton onPress={openDirections}>{`${capitalizeFirstLetter(name)} #${siteId}`}</LinkButton>
          {address.addressLine1 ? <Subheader>{capitalizeFirstLetter(address.addressLine1)}</Subheader> : null}
          <Subheader>{formatStoreAddress(address)}</Subheader>
        </View>
      ) : (
        <MessageWarning icon={<WarningIcon />}>{t('profileData.errorMessage')}</MessageWarning>
      )}
      {phone ? <Fact label={t('profileData.contactNumber')} value={phone} /> : null}
    </Block>
  );
}

/**
 * Missing values show as '-'. `??` replaces only null and undefined, so a first name 'Ana' without
 * a last name reads 'Ana -', and a missing pay reads '$-/ h'. The display name and job title use
 * `||`, because an empty string must become a dash there too.
 */
export function CandidateProfileScreen() {
  const t = useTexts();
  const candidate = useSelector(getCandidateData);
  const { firstName, lastName, emailAddress, jobTitle, totalPay } = candidate;
  const [isEditing, setIsEditing] = useState(false);
  // `undefined` means that no snackbar is shown, and hiding one returns to that state.
  const [outcome, setOutcome] = useState<{ readonly text: string; readonly count: number }>();

  // The count serves as the snackbar's React key. If a second outcome arrives while the first is
  // still shown, it goes from 1 to 2 and a fresh snackbar mounts, even when the text is the same.
  // After hiding, `last` is `undefined` and counting starts again at 1, which is fine as nothing
  // is mounted then. The updater form reads the latest state, not the one from the render in which
  // `tell` was made.
  const tell = (isSaved: boolean) =>
    setOutcome(last => ({
      text: t(isSaved ? 'profileData.save' : 'profileData.apiError'),
      count: (last?.count ?? 0) + 1,
    }));

  return (
    <>
      <Page>
        <Block>
          <View style={styles.nameRow}>
            <Display2 accessibilityRole="header" style={styles.name}>
              {displayNameOf(candidate) || '-'}
            </Display2>
            <TransparentIconButton
              accessibilityLabel={t('common.editName')}
              icon={<PencilIcon size={24} />}
              onPress={() => setIsEditing(true)}
            />
          </View>
          <AccentBar style={styles.accent} />
          <Fact label={t('profileData.name')} value={`${firstName ?? '-'} ${lastName ?? '-'}`} />
        </Block>
        <Band />
        <Block>
          <Heading>{t('profileData.contactInfo')}</Heading>
          <Fact label={t('profileData.email')} value={emailAddress ?? '-'} />
        </Block>
        <Band />
        <Block>
          <Heading>{t('profileData.roleTitle')}</Heading>
          <Subheader>{capitalizeFirstLetter(jobTitle) || '-'}</Subheader>
          <Fact label={t('profileData.paytext')} value={`$${totalPay ?? '-'}/ h`} />
        </Block>
        <Band />
        <Site />
      </Page>
      <PreferredNameModal visible={isEditing} onClose={() => setIsEditing(false)} onOutcome={tell} />
      {/* One for each outcome: otherwise the time of the first would run on for the second. */}
      {outcome && (
        <AnimatedSnackbar key={outcome.count} text={outcome.text} onHide={() => setOutcome(undefined)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1 },
  accent: { alignSelf: 'flex-start', marginTop: -8, marginBottom: 4 },
  label: { color: Colors.charcoalGrey },
  address: { alignItems: 'flex-start', gap: 2 },
});
