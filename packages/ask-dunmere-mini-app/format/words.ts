export const sentenceCase = (text?: string) =>
  text && text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

export const titleCase = (text?: string) => text?.split(' ').map(sentenceCase).join(' ');
