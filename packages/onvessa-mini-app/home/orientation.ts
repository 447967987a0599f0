import { inLanguage, type Moment, moment } from '@velmora/dates';
import type { CandidateTexts } from '../content/candidateHome';
import type { Candidate } from '../state/candidate';
import type { NotificationData } from '../state/notification';

const SCHEDULED = ['ORIENTATIONSCHEDULED', 'ORIENTATIONRESCHEDULED'];

/** On the device's clock. */
function readTime(text?: string | null) {
  const time = moment(String(text).trim(), moment.ISO_8601);
  return time.isValid() ? time : undefined;
}

/** Where a candidate stands on the day `today` ("YYYY-MM-DD"). */
export function getOrientation({ orientationDate, candidateStatus = '' }: Candidate, today: string) {
  const time = readTime(orientationDate);
  const daysAhead = time?.clone().startOf('day').diff(moment(today), 'days');
  const isScheduled = SCHEDULED.includes(candidateStatus);
  const takesPlace = isScheduled || candidateStatus === 'HIRED';

  function chooseCard() {
    if (takesPlace && daysAhead === 0) return 'orientationDay';
    if (candidateStatus === 'ORIENTATIONRESCHEDULEDLATER') return 'orientationReschedule';
    return isScheduled ? 'readyToStart' : 'orientationPending';
  }

  return {
    time,
    card: chooseCard(),
    isToday: daysAhead === 0,
    isTomorrow: daysAhead === 1,
    /** They are an associate by now, and have to sign in as one. */
    isOver: takesPlace && daysAhead !== undefined && daysAhead < 0,
  } as const;
}

export type Orientation = ReturnType<typeof getOrientation>;

export const dateWords = (time: Moment, language: string) =>
  inLanguage(time, language).format('dddd, MMMM D');

const translateDate = (time: Moment, language: string) =>
  `${dateWords(time, language)} ${language.includes('es') ? 'a las' : 'at'} ${time.format('hh:mma')}`;

export interface Notice {
  readonly header: string;
  readonly desc: string;
  readonly buttonTitle?: string;
}

/** The pop-up for a push about the orientation. The service writes its pushes in English; one whose date cannot be read shows as it came. */
export function noticeFor(
  push: NotificationData,
  texts: CandidateTexts,
  language: string,
): Notice | undefined {
  const alertText = push.alertText ?? '';

  function withTime(popup: Notice, marker: string, write: (time: Moment) => string) {
    const time = readTime(alertText.split(marker)[1]);
    return { ...popup, desc: time ? popup.desc + write(time) : alertText };
  }

  switch (push.alertTitle) {
    case 'Orientation Scheduled':
      return withTime(texts.popup4, 'scheduled:', time => time.format('MM/DD/YYYY hh:mma'));
    case 'New orientation date':
      return withTime(texts.popup5, 'is:', time => ` ${translateDate(time, language)}`);
    case 'Orientation rescheduled':
      return texts.popup6;
    default:
      return undefined;
  }
}
