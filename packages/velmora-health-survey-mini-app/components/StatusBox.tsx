/*
 * Frames a host's header and lines in the colours of a status, and puts fixed quarantine steps
 * below the frame when there is a day of return. The steps depend on `returnDate` alone, so a GOOD
 * box with a date shows them too. An empty string counts as absent for each of these parts.
 */
import { moment } from '@velmora/dates';
import { Body, Subheader2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useFormat } from '../hooks/useFormat';
import type { STATUS } from '../state/status';
import { useTexts } from '../texts';
import { WithLinks } from './links';

/**
 * WARN and EXPIRED share this object, so a change here shows in both.
 */
const DUE = { backgroundColor: '#fff9e9', borderColor: '#ffecbc', borderLeftColor: '#ffc220' };

const FRAMES = {
  GOOD: { backgroundColor: '#eff7ec', borderColor: '#d2e9ca', borderLeftColor: '#5fb446' },
  BAD: { backgroundColor: '#fdf3f4', borderColor: '#f9dddf', borderLeftColor: '#de1c24' },
  WARN: DUE,
  EXPIRED: DUE,
};

/**
 * Reads `returnDate` as UTC, so that the device's zone does not shift the day:
 * '2027-03-05T00:00:00' stays March 5th.
 */
function Quarantine({ returnDate }: { readonly returnDate: string }) {
  const t = useTexts();
  const format = useFormat();
  return (
    <>
      <Subheader2 accessibilityRole="header">{t('patientPortal.statusBox.next_steps')}</Subheader2>
      <Body>{t('patientPortal.statusBox.remain_in_quarantine')}</Body>
      <Body>{t('patientPortal.statusBox.do_not_go_to_facility')}</Body>
      <Subheader2 accessibilityRole="header">
        {t('patientPortal.statusBox.estimated_return_to_work_date')}
      </Subheader2>
      <Body weight="bold">{format(moment.utc(returnDate), 'dddd: MMMM Do YYYY')}</Body>
      <Body>{t('patientPortal.statusBox.to_be_fever_free_requirement')}</Body>
    </>
  );
}

interface StatusBoxProps extends ViewProps {
  readonly type?: STATUS;
  readonly header?: string;
  readonly subHeader?: string;
  readonly subHeaderWithURL?: string;
  readonly returnDate?: string;
}

/** A status in a host's own words, with the next steps when there is a day of return. */
export function StatusBox({
  type = 'GOOD',
  header,
  subHeader,
  subHeaderWithURL,
  returnDate,
  ...outer
}: StatusBoxProps) {
  // The spread comes first so that the merged `style` replaces the one in `outer`; within the
  // array the host's style comes last and wins.
  return (
    <View {...outer} style={[styles.box, outer.style]}>
      <View style={[styles.frame, FRAMES[type]]}>
        {header ? <Body weight="bold">{header}</Body> : null}
        {subHeader ? <Body>{subHeader}</Body> : null}
        {subHeaderWithURL ? (
          <Body>
            <WithLinks text={subHeaderWithURL} />
          </Body>
        ) : null}
      </View>
      {returnDate ? <Quarantine returnDate={returnDate} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 12 },
  frame: { gap: 4, padding: 12, borderWidth: 1, borderLeftWidth: 4, borderRadius: 4 },
});
