/*
 * Assembles the theme that the calendar kit takes, from this app's colours, the kit's colour roles
 * and the shared card style. The fragments at the top are used in several places of the theme, so
 * a change to one shows in all of them. Everything is worked out once, on import.
 */
import type { ScheduleTheme } from '@velmora/wfm-ui';
import { roles } from '@velmora/wfm-ui/palette';
import { getFont } from '@velmora/xnr-shared-components/typography';
import { Accent, Colors, Primary, Selection, tints } from './colors';
import { ApplicationStyles } from './metrics';

/**
 * Two primary colours are replaced here: CharcoalGray is #6d6e71, lighter than the #46474a in
 * `Colors`, and White is written with six digits. The past dots below use this lighter grey, while
 * the week cells use the darker one.
 */
export const KorvaniColorPalette = {
  Primary: { ...Primary, CharcoalGray: '#6d6e71', White: '#FFFFFF' },
  Accent,
  Selection,
  Opacity: Colors.Opacity,
} as const;

/**
 * Shared by the month title, the week's name and its hours.
 */
const heading = { ...getFont('bold'), fontSize: 16, color: Colors.Gray160 };
const white = { backgroundColor: Colors.White };
/**
 * Requested, approved and rejected time off all get this same cell.
 */
const timeOffCell = { background: { backgroundColor: roles.timeOff, borderWidth: 0 } };
/**
 * `as const` keeps "hidden" a literal type; as a plain string it would not fit the style's
 * `overflow`.
 */
const weekCell = { backgroundColor: Colors.Gray10, color: Colors.CharcoalGray, overflow: 'hidden' } as const;

/**
 * Translucent colours are made by adding two hex digits to a six-digit colour: #414042 with 0D
 * becomes #4140420D, an alpha of 13 in 255 or about 5%. A three-digit colour cannot be extended
 * that way. In the column of week numbers, the header rounds the top corners and the last number
 * the bottom ones.
 */
export const CalendarTheme: ScheduleTheme = {
  backgroundColor: Colors.Gray,
  newMonthText: heading,
  showHeader: false,
  dotColor: 'rgb(255,0,0)',
  todayTextColor: 'rgb(0,101,255)',
  todayBackgroundColor: 'rgb(229,239,255)',
  selectedDayBackgroundColor: 'rgb(0,101,255)',
  selectedDayTextColor: '#ffffff',
  selectedDotColor: '#ffffff',
  pastDotColor: KorvaniColorPalette.Primary.CharcoalGray,
  pastInnerDotColor: KorvaniColorPalette.Primary.CharcoalGray,
  pastOuterDotColor: Colors.White,
  pastDurationPillTextColor: Colors.Gray100,
  pastContainerColor: `${Colors.MidnightGray}0D`,
  pastDateTextColor: Colors.NeutralGray,

  calendar: {
    showWeekNumbers: true,
    container: {
      ...white,
      zIndex: 4,
      paddingHorizontal: 8,
      borderBottomLeftRadius: 16,
      borderBottomRightRadius: 16,
      boxShadow: `0 3px 3px -1px ${Colors.Black}${Colors.Opacity(15)}`,
    },
    weekHeader: {
      header: white,
      weekName: heading,
      hoursBackground: { backgroundColor: Colors.Gray10 },
      hoursText: heading,
    },
    weekNumber: {
      header: { ...weekCell, fontSize: 9, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
      number: weekCell,
      numberLast: { borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
    },
    day: {
      scheduled: {
        background: { backgroundColor: roles.shift, borderWidth: 1, borderColor: tints.greenBorder },
        text: { color: Colors.Black },
      },
      disabled: {
        background: { backgroundColor: tints.greenFill, borderColor: tints.paleGreenBorder },
        text: { color: tints.grayBorder },
      },
      tor: { requested: timeOffCell, approved: timeOffCell, rejected: timeOffCell },
      today: { marking: { backgroundColor: 'black' } },
      selected: {
        background: { backgroundColor: Colors.Blue100, borderWidth: 0 },
        text: { ...getFont('bold'), color: 'white' },
        marking: { backgroundColor: 'white' },
      },
    },
  },

  day: {
    hideIndicator: true,
    container: ApplicationStyles.card,
    date: {
      container: { backgroundColor: roles.shift },
      containerTor: { backgroundColor: roles.timeOff },
      containerNotScheduled: white,
      containerPast: white,
      todayLabel: getFont('bold'),
    },
    shift: {},
    tor: {},
  },
};
