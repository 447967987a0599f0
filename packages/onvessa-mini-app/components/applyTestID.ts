/** For a view whose only name is its test id. */
export const applyTestID = (text: string) => ({ testID: text, accessibilityLabel: text });
