/** Puts the values in place of "{0}", "{1}" and so on. A placeholder without a value is left out. */
export const formatString = (template: string, ...values: readonly (string | number | null | undefined)[]) =>
  template.replace(/\{(\d+)\}/g, (_, position: string) => String(values[Number(position)] ?? ''));
