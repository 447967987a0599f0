/** The test id of an element: "ActionChip.Storesales". Screen readers get a label in words, never this id. */
export const getTestProps = (identity: string, suffix?: string | number) => ({
  testID: (suffix ? `${identity}.${suffix}` : identity).replace(/\s+/g, ''),
});
