/**
 * Holds the English texts of the profile tab, whose keys the Spanish ones are typed against. Names
 * in double braces are filled in by the caller.
 */
export const enUS = {
  emptyState: 'Not available',
  meScreen: { qinNumberConfirmation: 'QIN number copied' },
  profile: {
    hiredDate: 'Hired: {{hireDate}}',
    copy: 'Copy',
    fullSchedule: 'Full schedule',
    clockedIn: 'Clocked in',
    clockedOut: 'Clocked out',
  },
  myRole: { title: 'My role', role: '{{role}}' },
  mySite: { title: 'My site', store: 'Store' },
};
