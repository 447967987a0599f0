/** Identifies an element to tests. Never as its accessibility label, which a screen reader would speak. */
export function getTestProps(name: string, suffix?: string | number) {
  const id = suffix === undefined ? name : `${name}.${suffix}`;
  return { testID: id.replace(/\s/g, '') };
}
