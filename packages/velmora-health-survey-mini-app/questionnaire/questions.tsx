/*
 * Draws the two kinds of question, a choice and a date, as controls without an answer of their
 * own: the value comes in from the form and a change goes out through setValue. The date control
 * keeps only whether its picker is open.
 */
import { moment } from '@velmora/dates';
import { entriesOf } from '@velmora/platform/http';
import { useToday } from '@velmora/wfm-ui/dates';
import { CalendarIcon, FieldFrame, RadioItemGroup } from '@velmora/xnr-shared-components';
import { DatePickerModal } from '@velmora/xnr-shared-components/pickers';
import { useState } from 'react';
import { useTexts } from '../texts';
import type { Question } from './rules';

interface QuestionProps {
  readonly question: Question;
  readonly value?: string;
  readonly setValue: (value: string) => void;
  readonly disabled: boolean;
}

export const RadioGroup = ({ question, value, setValue, disabled }: QuestionProps) => (
  <RadioItemGroup
    accessibilityLabel={question.name}
    items={entriesOf(question.options).map(option => ({ id: option.value, label: option.name }))}
    selectedId={value}
    onSelect={setValue}
    disabled={disabled}
  />
);

/**
 * The form in which a date is kept as an answer and sent. The field shows the same date as
 * MM/DD/YYYY.
 */
const DAY = 'YYYY-MM-DD';

export function DatePicker({ question, value, setValue, disabled }: QuestionProps) {
  const t = useTexts();
  const today = moment(useToday(), DAY);
  const [isOpen, setIsOpen] = useState(false);
  const held = value ? moment(value, DAY) : undefined;
  const days = question.requiredMinimumDaysAway;
  // Today counts as one of the days, hence the minus one: with 14 days and today 2027-03-15, the
  // earliest date is 2027-03-02. Without a number, or with 0, there is no lower limit. The clone
  // is needed because subtract changes the moment it is called on, and today also sets the upper
  // limit.
  const earliest = days ? today.clone().subtract(days - 1, 'days') : undefined;

  return (
    <>
      <FieldFrame
        accessibilityLabel={question.name}
        placeholder={t('patientPortal.datePicker.select_date')}
        value={held?.format('MM/DD/YYYY')}
        leadingIcon={<CalendarIcon size={24} />}
        active={isOpen}
        disabled={disabled}
        onPress={() => setIsOpen(true)}
      />
      <DatePickerModal
        visible={isOpen}
        title={t('patientPortal.datePicker.select_date')}
        confirmText={t('patientPortal.datePicker.confirm')}
        cancelText={t('patientPortal.datePicker.cancel')}
        value={held?.toDate()}
        minimumDate={earliest?.startOf('day').toDate()}
        maximumDate={today.clone().endOf('day').toDate()}
        onCancel={() => setIsOpen(false)}
        onSelect={date => {
          setIsOpen(false);
          // Formatted on the device's clock, as it is parsed above, so the day does not shift with
          // the time zone. Cancelling does not come here, and the former answer stays.
          setValue(moment(date).format(DAY));
        }}
      />
    </>
  );
}
