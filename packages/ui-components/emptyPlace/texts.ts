/*
 * Holds the words for places without a mini app, with English in the bundle and Mexican Spanish
 * imported on demand.
 */
import { defineTexts } from '@velmora/texts';

/**
 * The keys under names also form the type of EmptyPlace's name prop, so removing one breaks its
 * callers at compile time.
 */
export const enUS = {
  notIncluded: 'This version of Me@Korvani does not include this part.',
  impersonationMode: 'Impersonation mode',
  names: {
    approvals: 'Manager Approvals',
    celebrations: 'Celebrations',
    dashboard: 'Store dashboard',
    exceptions: 'Vantra',
    feedback: 'Feedback',
    health: 'Health assessment',
    inbox: 'Messages',
    itemInfo: 'Item information',
    onboarding: 'Getting started',
    profile: 'Profile',
    punchLog: 'Punch log',
    schedule: 'Schedule',
    shelfAvailability: 'Shelf Availability',
    survey: 'Survey',
    timeOff: 'Time off',
    walkieTalkie: 'Walkie-talkie',
  },
};

export const { useTexts } = defineTexts('emptyPlace', enUS, { 'es-MX': () => import('./texts.es-MX') });
