/*
 * Gathers the app's pictures into one table, so that components ask for a picture by name and not
 * by file. Each file has its own static import because the React Native bundler must see every
 * asset path when it builds; a path put together at run time would not be found. Three names,
 * clockGray2x, dismiss and startMealGray2x, are second names for pictures that are also listed
 * under their own, so replacing such a file changes both. A new picture needs its import and its
 * entry in the table.
 */
import arrowLeft from './arrowLeft.png';
import arrowRight from './arrowRight.png';
import calendar from './calendar.png';
import caretDown from './caretDown.png';
import checkMarkOutline from './checkMarkOutline.png';
import checkmark from './checkmark.png';
import chevronDown from './chevronDown.png';
import chevronRight from './chevronRight.png';
import chevronUp from './chevronUp.png';
import circleExclamation from './circleExclamation.png';
import clockGray from './clockGray.png';
import close from './close.png';
import edit from './edit.png';
import exclamation from './exclamation.png';
import glimmet from './glimmet.png';
import group from './group.png';
import heart from './heart.png';
import holiday from './holiday.png';
import hollowCircleExclamation from './hollowCircleExclamation.png';
import house from './house.png';
import illustrationClockOut from './illustrationClockOut.png';
import impersonationMode from './impersonationMode.png';
import inboxIconCheckmark from './inboxIconCheckmark.png';
import inboxIconCross from './inboxIconCross.png';
import info from './info.png';
import legal from './legal.png';
import meal from './meal.png';
import medical from './medical.png';
import more from './more.png';
import other from './other.png';
import plus from './plus.png';
import profile from './profile.png';
import punchLog from './punchLog.png';
import school from './school.png';
import sick from './sick.png';
import startMealBlue from './startMealBlue.png';
import startMealGray from './startMealGray.png';
import timeClock from './timeClock.png';
import timeOffRequest from './timeOffRequest.png';
import vacation from './vacation.png';
import warning from './warning.png';
import welcomeGlimmet from './welcomeGlimmet.png';

/** Each picture is drawn three times as large as it is shown, so whoever shows one gives it a size. */
export const Images = {
  arrowLeft,
  arrowRight,
  calendar,
  caretDown,
  checkMarkOutline,
  checkmark,
  chevronDown,
  chevronRight,
  chevronUp,
  circleExclamation,
  clockGray,
  clockGray2x: clockGray,
  close,
  dismiss: close,
  edit,
  exclamation,
  glimmet,
  group,
  heart,
  holiday,
  hollowCircleExclamation,
  house,
  illustrationClockOut,
  impersonationMode,
  inboxIconCheckmark,
  inboxIconCross,
  info,
  legal,
  meal,
  medical,
  more,
  other,
  plus,
  profile,
  punchLog,
  school,
  sick,
  startMealBlue,
  startMealGray,
  startMealGray2x: startMealGray,
  timeClock,
  timeOffRequest,
  vacation,
  warning,
  welcomeGlimmet,
};

/**
 * Derived from the table, so a new entry can be used at once, and removing or renaming one makes
 * the compiler point out literal uses of the old name.
 */
export type ImageName = keyof typeof Images;
