// Just enough of both languages to read what an Expo module declares: the two declare in nearly the same words.

const PAIRS: Readonly<Record<string, string>> = { '(': ')', '{': '}', '[': ']', '<': '>' };
const TEXT = /"""[\s\S]*?"""|"(?:\\.|[^"\\\n])*"/y;

export const withoutComments = (code: string) =>
  code.replace(/"""[\s\S]*?"""|"(?:\\.|[^"\\\n])*"|\/\*[\s\S]*?\*\/|\/\/[^\n]*/g, part =>
    part.startsWith('/') ? '' : part,
  );

/** What stands between the bracket at this place and its partner. */
export function bracketed(code: string, start: number): string {
  const [opening = '', closing] = [code[start], PAIRS[code[start] ?? '']];
  let depth = 0;
  for (let at = start; at < code.length; at++) {
    TEXT.lastIndex = at;
    if (code[at] === '"' && TEXT.test(code)) at = TEXT.lastIndex - 1;
    else if (code[at] === opening) depth++;
    else if (code[at] === closing && --depth === 0) return code.slice(start + 1, at);
  }
  throw new Error(`No "${closing}" for: ${code.slice(start, start + 80)}`);
}

/** The parts of a list, at the commas that are not inside brackets. */
export function splitList(list: string): string[] {
  const parts = [''];
  let depth = 0;
  for (const [at, char] of [...list].entries()) {
    if ('([{<'.includes(char)) depth++;
    if (')]}'.includes(char) || (char === '>' && list[at - 1] !== '-')) depth--;
    if (char === ',' && depth === 0) parts.push('');
    else parts[parts.length - 1] += char;
  }
  return parts.map(part => part.trim()).filter(Boolean);
}
