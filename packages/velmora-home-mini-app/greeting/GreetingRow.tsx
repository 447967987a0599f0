/*
 * Chooses between the birthday, anniversary and plain greetings.
 */
import { UserSelectors, useSelector } from '@velmora/global-store';
import { useTexts } from '../texts';
import { BaseGreeting, type GreetingProps } from './BaseGreeting';
import { AnniversaryGreeting, BirthdayGreeting } from './celebrationGreetings';
import { getAssociateAnniversaryDuration, getIsAssociateBirthday, getIsCelebrationDay } from './selectors';

export function GreetingRow({ style }: Pick<GreetingProps, 'style'>) {
  const t = useTexts();
  const name = useSelector(UserSelectors.getUserFirstName);
  const celebrates = useSelector(getIsCelebrationDay);
  const isBirthday = useSelector(getIsAssociateBirthday);
  const anniversary = useSelector(getAssociateAnniversaryDuration);

  // The birthday is tested first and so wins when both fall on one day. The flag alone is not
  // enough to choose, since it is true for either occasion; it adds the check that greetings are
  // enabled.
  if (celebrates && isBirthday) return <BirthdayGreeting name={name} style={style} />;
  if (celebrates && anniversary) return <AnniversaryGreeting {...anniversary} name={name} style={style} />;
  return <BaseGreeting greeting={t('userGreeting')} name={name} style={style} />;
}
