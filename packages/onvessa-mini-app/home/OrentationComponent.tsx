/*
 * Shows the orientation card that `getOrientation` chose, using `card` as the key into the texts
 * as well. On the day itself that is a prompt to sign in as an associate. Otherwise the card
 * carries a status badge and, unless the orientation is still pending, the time and the store. The
 * store comes from the global store and not from the orientation, so it has its own loading and
 * error states.
 */
import { getSiteConfig, useSelector } from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import {
  AvailabilityBadge,
  ClockIcon,
  DirectionIcon,
  InformationalBadge,
  PrimaryButton,
  Skeleton,
  Touchable,
  WarningIcon,
} from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Paragraph } from '../components/layout';
import { getCandidateDataJson } from '../content/candidateHome';
import { openLocationOnMap } from '../services/pages';
import { logEvent } from '../services/reporting';
import { formatStoreAddress, getStoreInfo, inTitleCase } from '../state/storeInfo';
import { Card } from './Card';
import { dateWords, type Orientation } from './orientation';
import { signOutFromHome } from './signOutFromHome';

/**
 * The text sits in a growing box, so long lines wrap beside the icon and not beneath it.
 */
const IconLine = ({ icon, children }: { readonly icon: ReactNode; readonly children: ReactNode }) => (
  <View style={styles.line}>
    {icon}
    <View style={styles.grow}>{children}</View>
  </View>
);

function StoreBlock({ errorMessage }: { readonly errorMessage: string }) {
  const { siteId, name, address, location } = useSelector(getStoreInfo);
  const { fetchingSite } = useSelector(getSiteConfig);

  function openDirections() {
    openLocationOnMap(location);
    logEvent('orientation_location_clicked');
  }

  // The order matters: a known address is shown even while the site is being fetched again, the
  // skeleton appears while there is none yet, and the warning is left for when fetching has
  // stopped without one.
  if (!address && fetchingSite) return <Skeleton />;
  if (!address)
    return (
      <IconLine icon={<WarningIcon size={20} />}>
        <Paragraph>{errorMessage}</Paragraph>
      </IconLine>
    );
  return (
    <IconLine icon={<DirectionIcon size={20} />}>
      <Touchable accessibilityRole="link" hitSlop={12} onPress={openDirections}>
        <Paragraph weight="bold" style={styles.link}>{`${inTitleCase(name)} #${siteId}`}</Paragraph>
      </Touchable>
      <Paragraph>{inTitleCase(address.addressLine1)}</Paragraph>
      <Paragraph>{formatStoreAddress(address)}</Paragraph>
    </IconLine>
  );
}

/**
 * `signOutFromHome` resolves whether or not the candidate was signed out, so this event is logged
 * in both cases. After a sign-out it follows 'logout_btn_clicked'.
 */
async function signInAsAssociate() {
  await signOutFromHome();
  logEvent('associate_loginbtn_clicked');
}

/** When and where the orientation is, or why that is not known yet. */
export function OrentationComponent({ orientation: { card, time } }: { readonly orientation: Orientation }) {
  const language = useLanguage();
  const texts = getCandidateDataJson(language);

  if (card === 'orientationDay')
    return (
      <Card caption={texts[card].header} title={texts[card].title}>
        <Paragraph>{texts[card].desc}</Paragraph>
        <PrimaryButton block onPress={signInAsAssociate}>
          {texts[card].buttonTitle}
        </PrimaryButton>
      </Card>
    );

  // The return above rules out 'orientationDay', so TypeScript knows that the texts of the cards
  // left have a `status`.
  const { header, title, status } = texts[card];
  const openDate = card === 'orientationReschedule' && texts[card].desc;
  // A readable time comes first, so 09:05 gives "9:05am" followed by the weekday, month and day.
  // Without one, a rescheduled card falls back on its description, and 'readyToStart' gets false,
  // which leaves out the clock line.
  const when = time ? `${time.format('h:mma')}, ${dateWords(time, language)}` : openDate;
  // The capital letter is needed: JSX takes a lowercase name for a built-in element and not for
  // this variable.
  const Badge = card === 'readyToStart' ? AvailabilityBadge : InformationalBadge;
  return (
    <Card caption={header} title={title} aside={<Badge>{status}</Badge>}>
      {card === 'orientationPending' ? (
        <Paragraph>{texts[card].desc}</Paragraph>
      ) : (
        <>
          {when && (
            <IconLine icon={<ClockIcon size={20} />}>
              <Paragraph weight="bold">{when}</Paragraph>
            </IconLine>
          )}
          <StoreBlock errorMessage={texts.errorMessage} />
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
  grow: { flex: 1 },
  link: { textDecorationLine: 'underline' },
});
