/** Whose walkie-talkie this is. Nobody's from a sign-out until the next person has passed terms and PIN. */
export const holder = {
  /** User and store. */
  id: undefined as string | undefined,
};
