/*
 * Checks that "today" in the schedule cards follows the time zone of the store and not that of the
 * device.
 */
import { screen } from '@testing-library/react-native';
import { moment } from '@velmora/dates';
import { showAnswer } from '../../testing';

// It is never the same day in both, so at least one of them is not on the device's.
test.each(['Pacific/Kiritimati', 'Pacific/Pago_Pago'])(
  "on any device, today's shift in a store in %s is marked as such and can be swapped",
  async timeZoneId => {
    // Both days are reckoned in the store's zone. The two zones of the table are 25 hours apart,
    // so their dates differ at every moment.
    const [yesterday, today] = [-1, 0].map(days => moment.tz(timeZoneId).add(days, 'days'));
    const shifts = [{ role: 'Stocker', startTime: '9:00AM', endTime: '5:00PM' }];
    const dayOf = (day = moment()) => ({ date: day.format('MM/DD/YYYY'), shifts });
    const single = (day = moment()) => ({
      type: 'SINGLE_DAY_SCHEDULE',
      scheduleDate: day.format('MM/DD/YYYY'),
      shifts,
      isSelf: true,
    });
    await showAnswer(
      [
        { type: 'ASSOC_WEEK_SCHEDULE', days: [dayOf(yesterday), dayOf(today)] },
        single(yesterday),
        single(today),
      ],
      { site: { timeZone: { timeZoneId } } },
    );

    // Exactly one shift may offer options, so yesterday's card must have none. The second lookup
    // throws if the mark for today appears more than once.
    expect(await screen.findAllByLabelText('Shift options')).toHaveLength(1);
    expect(screen.getByText(/\(Today\)/)).toHaveTextContent(`${today?.format('ddd Do')} (Today)`);
  },
);
