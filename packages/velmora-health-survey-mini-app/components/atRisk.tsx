/*
 * Builds the guidance as fragments without a container, so the host's layout spaces the lines. The
 * address of the testing page is put into the translated text and is also the key in `labels`,
 * which keeps the two matched.
 */
import type { Moment } from '@velmora/dates';
import { Body, Subheader2 } from '@velmora/xnr-shared-components/typography';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { contacts } from '../contacts';
import { useFormat } from '../hooks/useFormat';
import { useTexts } from '../texts';
import { PhoneLink, WithLinks } from './links';

// What someone at risk reads, on the home card and in the summary alike.

const address = contacts.testingPage;

/**
 * The dot is hidden from screen readers, which could otherwise read it out. `flex: 1` on the text
 * makes long lines wrap beside the dot.
 */
export const Bullet = ({ children }: { readonly children: ReactNode }) => (
  <View style={styles.bullet}>
    <Body aria-hidden>•</Body>
    <Body style={styles.text}>{children}</Body>
  </View>
);

export function AbsenceLines() {
  const t = useTexts();
  return (
    <>
      <Bullet>
        {t('card.stay_home_at_risk_part_one')}
        <PhoneLink number={contacts.informationLine} />
        <WithLinks
          text={t('card.stay_home_at_risk_part_two', { address })}
          labels={{ [address]: 'OneKorvani' }}
        />
      </Bullet>
      <Bullet>{t('card.stay_home_at_risk_salary')}</Bullet>
    </>
  );
}

/**
 * Without `returnDate` only the line with the estimate is left out. The moment goes to `format` as
 * it is, so whether it is in UTC or local time is the caller's to settle.
 */
export function NextSteps({ returnDate }: { readonly returnDate?: Moment }) {
  const t = useTexts();
  const format = useFormat();
  return (
    <>
      <Subheader2 accessibilityRole="header">{t('card.next_steps')}</Subheader2>
      <Body>{`${t('card.remain_in_quarantine')} ${t('card.do_not_go_to_facility')}`}</Body>
      <Body>
        <WithLinks text={t('card.covid_testing', { address })} labels={{ [address]: 'One Korvani' }} />
      </Body>
      {returnDate && (
        <Subheader2>{`${t('card.estimated_return_to_work_date')}: ${format(returnDate, 'ddd, MMM D')}`}</Subheader2>
      )}
      <Body>{t('card.to_be_fever_free_requirement')}</Body>
    </>
  );
}

const styles = StyleSheet.create({
  bullet: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
});
