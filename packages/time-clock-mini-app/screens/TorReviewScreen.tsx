/*
 * Tells what became of each day of a time off request. The outcomes come from the store and are
 * split in two groups: submitted days first, then the rest under a message of their own. Closing
 * the page goes through closeReview.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { RequestCard } from '@velmora/wfm-ui/RequestCard';
import { RequestStatus } from '@velmora/wfm-ui/requestStatus';
import { Headline, Message } from '@velmora/xnr-shared-components';
import { Rule } from '../components/Card';
import { useLastValue } from '../components/useLastValue';
import { TimeSelectors } from '../state/time';
import { type SubmittedTorRecord, TorAppSelectors } from '../state/timeOffRequest';
import { useTexts } from '../texts';
import { TimeOffPage, useExit } from '../timeOff/components/TimeOffPage';
import { transformSubmittedTimeOffRequest, wasSubmitted } from '../timeOff/records/requestCards';
import { closeReview } from '../timeOff/workflows/requestFlow';

/** The last step of a request: what became of each day. */
export function TorReviewScreen() {
  const t = useTexts();
  const dispatch = useDispatch();
  const zone = useSelector(TimeSelectors.getTimeZone);
  const held = useSelector(TorAppSelectors.getSubmittedTors);
  // Keeps the last filled list, so the cards do not vanish if the store is emptied while the page
  // is still visible.
  const outcomes = useLastValue(held, held.length > 0) ?? [];
  useExit({ icon: 'close', testID: 'closeTor', onPress: () => dispatch(closeReview()) });

  // The same test, once plain and once negated, puts each outcome in exactly one group and keeps
  // the order within it.
  const submitted = outcomes.filter(record => wasSubmitted(record.timeoffStatus));
  const left = outcomes.filter(record => !wasSubmitted(record.timeoffStatus));
  // One failed day makes the message an error; other days left over give a warning. With two days
  // submitted and one failed, the page shows two cards, a rule, the error and the third card, and
  // no success message.
  const hasFailed = left.some(record => record.timeoffStatus === RequestStatus.failed);
  // The start date is the key, so no two outcomes in a group may share one.
  const renderCard = (record: SubmittedTorRecord) => (
    <RequestCard key={record.timeoffStartDate} request={transformSubmittedTimeOffRequest(record, zone)} />
  );
  return (
    <TimeOffPage title={t('tor.torReviewScreen.title')}>
      {left.length === 0 && submitted.length > 0 && (
        <Message type="success">{t('tor.torReviewScreen.messageSuccess')}</Message>
      )}
      {submitted.map(renderCard)}
      {left.length > 0 && (
        <>
          {submitted.length > 0 && <Rule />}
          <Message type={hasFailed ? 'error' : 'warning'}>
            {t(`tor.torReviewScreen.${hasFailed ? 'messageError' : 'messageWarning'}`)}
          </Message>
          <Headline role="heading">{t('tor.torReviewScreen.notSubmittedText')}</Headline>
          {left.map(renderCard)}
        </>
      )}
    </TimeOffPage>
  );
}
