/*
 * Holds the English wording of the health screening as one nested object, which also serves as the
 * model for the type of the Spanish texts. Sentences needed in more than one place are written
 * once in small blocks and spread into the sections that show them. Screens look a text up by its
 * dotted path, such as `patientPortal.summary.done`. Some paths are put together at run time, for
 * example from `start` or `retake`, so a search for the full path does not find each use, and a
 * key that seems unused may still be needed.
 */
import { calendarLocale } from '@velmora/wfm-ui/texts/en-US';

/** For whoever must stay home. */
const quarantine = {
  next_steps: 'Next Steps',
  remain_in_quarantine:
    'Remain in quarantine and do not leave your home, except to get medical care. Do not visit public areas or engage in public activities. We recommend daily monitoring and contacting a health care provider.',
  do_not_go_to_facility:
    'For the health and safety of our associates and customers, and to comply with company guidelines, please do not go to a facility while you are in quarantine.',
  estimated_return_to_work_date: 'Estimated Return-to-Work Date',
  to_be_fever_free_requirement:
    'You are required to be fever free for 3 days without the use of fever reducing medication before returning to work, and you must receive approval from a healthcare provider.',
} as const;

/** What the home card and the summary both tell someone who must stay home. */
const atRisk = {
  ...quarantine,
  screening_at_risk: 'Your screening indicates you need to stay home from work.',
  stay_home_at_risk_part_one:
    'Hourly associates: Report your absence by calling the associate information line at ',
  stay_home_at_risk_part_two: ' or use the report an absence form available on {{address}}.',
  stay_home_at_risk_salary: 'Salaried associates: Report your absence to your manager.',
  covid_testing:
    'In addition, you may meet the criteria for a free test. Your health is very important to us - please visit The {{address}} Testing Page for testing site locations, FAQ’s, and other resources to help protect and keep you safe.',
} as const;

/** Why the questionnaire does not open yet. */
const notYet = {
  assessment_available_15min_before_shift:
    'The Self Assessment is only available 15 minutes prior to the start of your shift.',
  wait_for_your_schedule_before_survey:
    'Please wait for Me@Korvani to receive your schedule prior to taking the Self Assessment.',
} as const;

/**
 * Spread into both `card` and `patientPortal.summary`, so an edit here changes the home card and
 * the summary together. The similar prompts `please_screen_symptoms` and `screen_symptoms` are not
 * shared: they sit in their own sections, differ by a full stop and must be edited one by one.
 * `assessment_expired` speaks of a previous screening, so it does not suit someone who has never
 * taken one.
 */
const outcomes = {
  assessment_expired:
    'Your previous self assessment has expired. Please screen again for any COVID-19 symptoms before reporting to your facility.',
  you_may_complete_your_shift: 'Your screening indicates you may complete your shift as scheduled.',
} as const;

/**
 * `as const` keeps the exact keys and values in the type that the Spanish file builds on, so
 * adding, renaming or removing a key here calls for the same change there. Shared blocks are
 * spread first, so a key written below them with the same name would win. Names in double braces,
 * such as `{{address}}`, are placeholders and must stay as spelled. Some entries are fragments
 * that carry their own spaces: "Please ", "refresh" and " the dashboard." join to "Please refresh
 * the dashboard." Trimming them would run the words together.
 */
export const enUS = {
  calendarLocale,
  card: {
    ...atRisk,
    ...notYet,
    ...outcomes,
    at: 'at',
    cleared_to_work: 'Cleared to work',
    could_not_load_last_assessment: 'Could not load last assessment',
    could_not_load_status: 'Could not load assessment status.',
    current_status: 'Current status',
    dismiss: 'Dismiss',
    last_assessment_taken: 'Last assessment taken',
    learn_more: 'Learn more',
    please: 'Please ',
    please_screen_symptoms: 'Please screen for any COVID-19 symptoms before reporting to your facility',
    refresh: 'refresh',
    retry: 'Retry',
    screen_now: 'Screen now',
    self_assessment: 'Covid-19 self assessment',
    start_assessment: 'Start assessment',
    the_dashboard: ' the dashboard.',
    time_to_self_assess: 'Time to self assess',
    view_results: 'View results',
  },
  covidSummary: {
    error_retrieving_results: 'Error Retrieving Results',
    retry: 'Retry',
  },
  covidQuestionnaire: {
    ...notYet,
    error_submitting_survey: 'Self assessment not submitted.',
    refresh: 'Refresh',
    unable_to_retrieve: 'Unable to retrieve the assessment survey.\nPlease refresh to try retrieving again.',
  },
  navigation: {
    close: 'Close',
    covid_assessment: 'Covid-19 Self Assessment',
  },
  outbox: {
    assessment: 'your self assessment',
  },
  patientPortal: {
    datePicker: {
      cancel: 'Cancel',
      confirm: 'Confirm',
      select_date: 'Select a Date',
    },
    highRiskInfo: {
      avoid_using_public_transport: 'Avoid using public transportation, ridesharing, or taxis.',
      CDC_learn_more_link_risk_assesment: 'Learn More: {{address}}',
      CDC_guidance_definitions: 'CDC Guidance and Definitions',
      CDC_learn_more_link_transmission: 'Learn More: {{address}}',
      call_ahead: 'Call ahead before visiting your doctor',
      clean_hands: 'Clean your hands often',
      clean_surfaces: 'Clean all “high–touch” surfaces every day',
      community_spread: 'Community Spread',
      contact_health_provider:
        'For the health of our associates and customers, and to comply with company guidelines, please go home and consult with a healthcare provider.',
      contact_morvath_part_one: 'Contact {{name}} today at {{address}} or by phone at',
      contact_morvath_part_two: 'to start the leave process and to make sure you get paid.',
      cover_coughs: 'Cover your coughs and sneezes',
      for_positive_cases: 'For High Risk and Positive Covid-19 Cases',
      infected_area_message:
        'People have been infected with the virus in an area, including some who are not sure how or where they became infected.',
      isolation_precautions: 'Precautions for Home Care and Isolation',
      leave_policy: 'COVID-19 Emergency Leave Policy',
      level_three_leave_policy:
        'If you test positive for COVID-19, or your healthcare provider says that you likely have it, call {{name}} and provide documentation for the Level 3 Emergency Leave Policy to take effect.',
      level_two_leave_policy:
        'Since we are sending you home, our Level 2 Emergency Leave Policy will take effect.',
      local_health_care_setting_guidance: 'Local Healthcare Setting Guidance',
      monitor_symptoms: 'Monitor your symptoms',
      report_absence:
        'Please report your absence daily using the Associate Information Line or the Report an Absence webform. Absences will be excused.',
      separate_yourself: 'Separate yourself from other people and animals in your home',
      stay_home: 'Stay home except to get medical care. Do not go to work, school, or public areas.',
      wear_mask: 'Wear a facemask when around others',
    },
    statusBox: quarantine,
    statusChip: {
      go_to_work: 'Go to work',
      stay_at_home: 'Stay at home',
      time_to_self_assess: 'Time to self assess',
    },
    successInstructions: {
      covid_screener:
        'Please present this screen to your store’s COVID-19 screener before beginning your shift',
      get_your_code_scanned: '2. Get your code scanned',
      present_qr_to_a_screener: '1. Present the QR code to a screener',
      verify_as_no_indentifiable:
        'They will verify you as no identifiable risk, as determined by your self assessment.',
      verifies_you_as_no_identifiable_risk:
        'This verifies you as no identifiable risk, as determined by your self assessment.',
      when_you_arrive_at_work: 'When you arrive at work:',
    },
    summary: {
      ...atRisk,
      ...outcomes,
      assessment: 'Assessment',
      at: 'at',
      current_status: 'Current Status',
      done: 'Done',
      hourly: 'Hourly',
      last_assessment_taken: 'Last Assessment Taken',
      name: 'Name',
      no_identifiable_risk: 'No Identifiable Risk',
      position_type: 'Position Type',
      retake: 'Retake',
      salaried: 'Salaried',
      screening_completed: 'Screening completed',
      screen_symptoms: 'Please screen for any COVID-19 symptoms before reporting to your facility.',
      start: 'Start',
      thank_you_for_completing_your_self_assessment: 'Thank you for completing your self assessment',
    },
    survey: {
      at: 'at',
      current_status: 'Current Status',
      error_submitting_survey: 'There was an error submitting your survey.\nPlease try again.',
      screen_for_symptoms:
        'All associates are being asked to routinely screen for COVID-19 symptoms. For the health and safety of everyone, we trust you will be compliant and truthful in your self assessment.',
      self_assessment: 'Self Assessment',
      submit: 'Submit',
    },
    surveyV2: {
      all_questions_required: '*All questions in the assessment are requried.',
      back: 'Back',
      date: 'Date',
      error_submitting_your_assessment: 'There was an error submitting your assessment.',
      next: 'Next',
      no_date: 'No date selected.',
      no_response: 'No response selected.',
      select_all_that_apply: 'Please select all that apply',
      select_date: 'Please select a date',
      select_one: 'Please select one',
    },
  },
} as const;
