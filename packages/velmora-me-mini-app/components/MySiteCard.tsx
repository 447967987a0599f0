/*
 * Shows the user's site number, with its address and a phone number that dials when pressed. The
 * address and phone come from selectors that give nothing when the site's data isn't that of the
 * user shown, and their rows are then left out.
 */
import { useSelector } from '@velmora/global-store';
import { describeError } from '@velmora/logger';
import { links } from '@velmora/platform/links';
import { Body } from '@velmora/xnr-shared-components';
import { Platform, type ViewProps } from 'react-native';
import { logger } from '../services/reporting';
import { getSiteAddressString, getSitePhone, getUserSite } from '../state/selectors';
import { useTexts } from '../texts';
import { TextLink } from './TextLink';
import { TitledCard } from './TitledCard';

/**
 * The press handler doesn't wait for this promise, so a link that can't be opened must be caught
 * here and ends as a warning in the log.
 */
async function dial(number: string) {
  try {
    // Only iOS knows the kind of link that asks first.
    await links.openURL(`${Platform.OS === 'ios' ? 'telprompt' : 'tel'}:${number}`);
  } catch (error) {
    logger.warn('The store could not be dialled', describeError(error));
  }
}

export function MySiteCard(props: ViewProps) {
  const t = useTexts();
  // The site's row shows even without a number, and then reads "Store N/A" in English.
  const site = useSelector(getUserSite) ?? 'N/A';
  const address = useSelector(getSiteAddressString);
  const phone = useSelector(getSitePhone);
  return (
    <TitledCard {...props} title={t('mySite.title')}>
      <Body weight="bold">{`${t('mySite.store')} ${site}`}</Body>
      {address ? <Body>{address}</Body> : null}
      {phone ? (
        <TextLink testID="StorePhoneNumber" role="link" onPress={() => dial(phone)}>
          {phone}
        </TextLink>
      ) : null}
    </TitledCard>
  );
}
