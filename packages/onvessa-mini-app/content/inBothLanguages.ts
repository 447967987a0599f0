type Say = (english: string, spanish: string) => string;

/** Content that is written once with both wordings side by side, so that the two always have the same form. */
export function inBothLanguages<Content>(write: (say: Say) => Content) {
  const english = write(text => text);
  const spanish = write((_, text) => text);
  return (language: string) => (language.includes('es') ? spanish : english);
}
